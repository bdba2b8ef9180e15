import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { inPlace } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, row, say, text } from '@/kit/words';

/** The life of a fighter in chapters, with the fighter above them. */
export default windowDialog({ title: '他的事', width: 860, gap: 12 }, [
  inPlace('arcade', area({ width: 200, height: 160 }, [group('nodeSpine', figure('figureFighter', 0.54), { x: 0, y: -76 })]), {
    width: 812,
    height: 176,
  }),
  row(
    [
      list('nodeList', { width: 240, height: 204, cell: [234, 44], gap: 5, padding: 2 }),
      area({ width: 556, height: 204 }, [
        column([group('nodetitile', text('labelName', 'name', { size: 28, lineHeight: 36 })), text('labelContent', 'story', { width: 520 })], {
          gap: 12,
          x: 0,
          y: 0,
        }),
        group('nodeLock', column([icon('locked', 64), say('再练练兵，他就肯说了。', 'label')], { gap: 10 }), { x: 0, y: 0, hidden: true }),
      ]),
    ],
    { gap: 16 },
  ),
]);
