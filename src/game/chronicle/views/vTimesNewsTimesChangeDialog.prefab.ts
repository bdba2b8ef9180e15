import { figure } from '@/kit/figure';
import { piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { area, group, mainButton, picture, say, spot, text } from '@/kit/words';

/** Size of a page in the town's book. */
const leaf = { width: 380, height: 250 } as const;
/** Colour of the speech bubble, so that it stands out from the page. */
const ON_PAPER = 0xffe08a;

/** The town's open book, whose last page turns. */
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
    piece(() => speech(say('本子用完了，换一本。', 'label'), ON_PAPER)),
    { x: -142, y: 18, hidden: true },
  ),
  mainButton('buttonOk', '翻开', { width: 160, x: 330, y: -226, hidden: true }),
]);
