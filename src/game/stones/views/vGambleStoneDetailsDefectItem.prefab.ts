/*
 * Lays out a touchable mark with a check sign and three price signs, all hidden until the view's
 * code switches them.
 */
import { here } from '@/kit/here';
import { area, group, image, picture, touchable } from '@/kit/words';

const corner = { x: 24, y: -20, width: 22, height: 22 } as const;
/**
 * The three signs share one corner, so no more than one should be visible at a time.
 */
const change = <const N extends string>(field: N, which: string) =>
  group(field, picture(`game/stonehall/${which}`, corner), { ...here, hidden: true });

export default touchable(
  'buttonMark',
  area({ width: 62, height: 56 }, [
    image('spriteMark', { width: 56, height: 50 }, here),
    group('nodeCheck', picture('game/stonehall/chosen', here), { ...here, hidden: true }),
    change('nodeSame', 'same'),
    change('nodeDown', 'down'),
    change('nodeUp', 'up'),
  ]),
);
