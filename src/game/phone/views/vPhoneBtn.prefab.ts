/*
 * Lays out an app button: a touchable icon with its name below, and an empty spot over the icon
 * for the progress view.
 */
import { color } from '@/kit/style';
import { area, image, spot, text, touchable } from '@/kit/words';

export default area({ width: 72, height: 88 }, [
  touchable(
    'buttonItem',
    area({ width: 72, height: 84 }, [
      image('spriteIcon', 56, { x: 0, y: 12 }),
      text('labelName', 'label', { first: '名字', size: 15, color: color.ink, x: 0, y: -31 }),
    ]),
  ),
  spot('nodeProgress', { x: 0, y: 12 }),
]);
