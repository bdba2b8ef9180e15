import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, row, say, text } from '@/kit/words';

/** Somebody's life in chapters, and he stands beside it. */
export default windowDialog({ title: '他的事', width: 860, height: 460 }, [
  row([
    column(
      [
        area({ width: 234, height: 180 }, [group('nodeSpine', figure('figureFighter', 0.6), { x: 0, y: -76 })]),
        list('nodeList', { width: 240, height: 204, cell: [234, 44], gap: 5, padding: 2 }),
      ],
      { gap: 8 },
    ),
    area({ width: 560, height: 380 }, [
      column([group('nodetitile', text('labelName', 'name', { size: 28, lineHeight: 36 })), text('labelContent', 'story', { width: 500 })], {
        gap: 16,
        x: 0,
        y: 0,
      }),
      group('nodeLock', column([icon('locked', 64), say('再练练兵，他就肯说了。', 'label')], { gap: 10 }), { x: 0, y: 0, hidden: true }),
    ]),
  ]),
]);
