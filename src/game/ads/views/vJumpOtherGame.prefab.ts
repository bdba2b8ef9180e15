/*
 * Lays out a round button with a default game picture.
 */
import { area, deco, image, touchable } from '@/kit/words';

export default touchable(
  'buttonIcon',
  area({ width: 76, height: 76 }, [deco('round76-plain', { x: 0, y: 0 }), image('spriteIcon', 48, { x: 0, y: 2, path: 'icon/video-game' })]),
);
