/*
 * Lays out one 282 by 92 list row: a card with three alternative contents at the same place, for
 * an anchor, the player's own stream and a free place. The last two start hidden. The view that
 * fills the row switches between them by the node names given here, so a renamed node has to be
 * renamed there too.
 */
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, row, say, text } from '@/kit/words';

const size = { width: 282, height: 92 } as const;

/**
 * nodeMan and nodewoMan share one position, because the view shows at most one of them.
 */
export default area(size, [
  bubble('card', [], { ...size, ...here }),
  group(
    'nodeAnchor',
    area(size, [
      image('spriteIcon', 64, { x: -100, y: 4 }),
      group('nodeMan', icon('male-sign', 18), { x: -72, y: -22 }),
      group('nodewoMan', icon('female-sign', 18), { x: -72, y: -22 }),
      group('nodeStrar', icon('star', 22), { x: -126, y: 28 }),
      column(
        [
          row([text('labelName', 'title'), text('labelLevel', 'note', { size: 14 })], { gap: 6 }),
          text('labelMotto', 'note', { width: 132, size: 14, overflow: 'shrink' }),
          text('labelTime', 'label', { size: 15 }),
        ],
        { gap: 0, items: 'start', x: 4, y: 0 },
      ),
    ]),
    here,
  ),
  group(
    'nodeMyLive',
    area(size, [
      icon('selfie', 58, { x: -100, y: 2 }),
      column([say('我自己播', 'title'), say('永兴在看你', 'note')], { gap: 2, items: 'start', x: -8, y: 0 }),
    ]),
    {
      ...here,
      hidden: true,
    },
  ),
  group('nodeFree', say('这里还空着', 'note', { color: color.line }), { ...here, hidden: true }),
  mainButton('buttonInto', '进', { x: 106, y: 2, width: 56, height: 50 }),
]);
