import { color } from '@/kit/style';
import { area, group, icon, image, picture, text, touchable } from '@/kit/words';

const size = { width: 113, height: 95 };

/** A place on the store's shelf. */
export default touchable(
  'buttonGood',
  area(size, [
    picture('game/farm/shelf', { x: 0, y: 0 }),
    group('nodeSelect', picture('game/farm/shelfOn'), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 50, { x: 0, y: 13 }),
    text('labelName', 'note', { width: 96, textAlign: 'center', overflow: 'shrink', color: color.ink, x: 0, y: -29 }),
    image('spriteSeason', 24, { x: -40, y: 30 }),
    group('nodeLock', icon('locked', 28), { x: 36, y: 28, hidden: true }),
    group('nodeAd', icon('video', 28), { x: 38, y: 30, hidden: true }),
  ]),
);
