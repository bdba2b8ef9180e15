/*
 * Lays out the controls for shooting at balloons: a button to go back, and a group with the two
 * turning buttons, the round shoot button and the number of marbles left. The places inside
 * `nodeShoot` are measured from that group, so moving the group moves all its controls together.
 */
import { here } from '@/kit/here';
import { hex } from '@/kit/style';
import { area, bubble, deco, group, icon, row, say, text, touchable } from '@/kit/words';

/**
 * Builds one turning button. The literal type of `field` is kept, so that the view class can reach
 * the button by that name.
 */
const turner = <const N extends string>(field: N, which: string, place: { x: number; y: number }) =>
  touchable(
    field,
    area({ width: 76, height: 70 }, [bubble('button-blue', [], { width: 76, height: 70, ...here }), say(which, 'heading', { size: 30, x: 0, y: 3 })]),
    place,
  );

export default area({ width: 1024, height: 576 }, [
  touchable(
    'buttonBack',
    area({ width: 104, height: 50 }, [
      bubble('button-plain', [], { width: 104, height: 50, ...here }),
      say('返回', 'name', { size: 20, x: 0, y: 2 }),
    ]),
    { x: 436, y: 178, anchor: 'LRT' },
  ),
  group(
    'nodeShoot',
    area({ width: 10, height: 10 }, [
      turner('buttonUp', '▲', { x: -136, y: 54 }),
      turner('buttonDown', '▼', { x: -136, y: -26 }),
      touchable(
        'buttonShoot',
        area({ width: 112, height: 112 }, [
          deco('round104-main', here),
          icon('crystal-ball', 50, { x: 0, y: 16 }),
          say('发射', 'name', { size: 21, x: 0, y: -26, color: hex('#5c3510') }),
        ]),
        here,
      ),
      bubble('pill', [row([icon('crystal-ball', 22), text('labelAmount', 'number')], { gap: 4 })], {
        height: 32,
        padding: { left: 8, right: 12 },
        x: 34,
        y: 62,
      }),
    ]),
    { x: 430, y: -206, anchor: 'LRB' },
  ),
]);
