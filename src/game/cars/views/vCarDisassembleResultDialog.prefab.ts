import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, picture, richText } from '@/kit/words';

const rays = { width: 148, height: 148 } as const;

export default windowDialog({ title: '到手了', keeper: { who: 'NPCRepair', says: '拆开一听，都没哑。' }, width: 660, gap: 10 }, [
  bubble('toast', [richText('richTextDesc', 'title', { width: 560 })], { width: 600, height: 48, padding: 8 }),
  area({ width: 620, height: 150 }, [
    group('nodeLightNormal', picture('2d/ui/kit/rays', rays), { x: 0, y: 0 }),
    group('nodeLightRare', picture('2d/ui/kit/rays', rays), { x: 0, y: 0 }),
    list('nodeList', { width: 610, height: 112, cell: [116, 106], rows: 1, gap: 5, padding: 5, x: 0, y: 0 }),
  ]),
]);
