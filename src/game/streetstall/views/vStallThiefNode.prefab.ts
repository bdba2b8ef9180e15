import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, spot, touchable } from '@/kit/words';

/** The node is at the thief's feet. The area to tap is large, because a runner is hard to hit. */
export default area({ width: 0, height: 0 }, [
  spot('nodeSpine', { x: 0, y: 0 }),
  touchable('buttonClick', area({ width: 130, height: 170 }, []), { x: 0, y: 78 }),
  bar('progressBar', { width: 84, height: 13, fill: color.tomato, x: 0, y: 168 }),
]);
