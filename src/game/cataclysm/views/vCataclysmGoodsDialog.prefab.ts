import { list } from '@/kit/list';
import { reward } from '@/kit/reward';
import { windowDialog } from '@/kit/screens';
import { area, group, mainButton, say, text } from '@/kit/words';

const keeper = { who: 'Director', says: '一人五样。给别人留一口，给自己也留一口。', face: 'talk' } as const;

export default windowDialog({ title: '今日物资', keeper, width: 760, height: 468, padding: { left: 20, right: 20, top: 42, bottom: 16 } }, [
  area({ width: 720, height: 406 }, [
    list('nodeList', { width: 566, height: 320, x: -72, y: 40, cell: [106, 100], columns: 5, gap: 7 }),
    text('labelChosen', 'title', { x: -250, y: -164 }),
    mainButton('buttonTake', '装进包里', { width: 210, height: 56, x: -20, y: -164 }),
    group('nodeTaken', say('今天的领过了。明天桌上换一批。', 'title'), { x: -20, y: -164, hidden: true }),
    area({ x: 292, y: 12 }, [
      say('每天一份', 'note', { x: 0, y: 180 }),
      reward('subsidy1', {}, { x: 0, y: 84 }),
      reward('subsidy2', {}, { x: 0, y: -92 }),
    ]),
  ]),
]);
