import { figure } from '@/kit/figure';
import { area, bubble, group, mainButton, picture, say, spot, text } from '@/kit/words';

/** A leaf of the town's book, before and behind the one that turns. */
const leaf = { width: 380, height: 250 } as const;

/** The town's book lies open, and its last page is turned. */
export default area({ width: 1024, height: 576 }, [
  picture('game/chronicle/timeChangeBg', { x: 0, y: 0 }),
  group('nodeNew', area(leaf, [text('labelEra', 'heading', { size: 30, x: 0, y: 40 }), say('从今天起，翻新篇。', 'body', { x: 0, y: -14 })]), {
    x: 196,
    y: 66,
  }),
  group('nodeLeaf', area(leaf, [picture('game/chronicle/leaf', { x: 190, y: 0 }), text('labelOld', 'heading', { size: 26, x: 190, y: 20 })]), {
    x: 4,
    y: 36,
  }),
  group(
    'nodeSpine',
    area({ width: 10, height: 10 }, [figure('figureKeeper', 0.9, { x: -130, y: 0, right: true }), spot('nodeRole', { x: 150, y: 0 })]),
    {
      x: 0,
      y: -250,
    },
  ),
  group(
    'nodeSays',
    bubble('speech', [say('本子用完了，换一本。', 'label')], { speaker: 'below', aside: 60, padding: { left: 14, right: 14, top: 8, bottom: 10 } }),
    {
      x: -230,
      y: 70,
      hidden: true,
    },
  ),
  mainButton('buttonOk', '翻开', { width: 160, x: 330, y: -226, hidden: true }),
]);
