import { person } from '../gen/person';
import { g, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import type { Drawing } from '../picture';

/** The cart in which the player rides along the curve of a fund's price. Its wheels stand at the middle of the picture's lower edge. */
const cart = (player: 'role' | 'role2'): Drawing => ({
  width: 68,
  height: 96,
  svg: g(
    34,
    96,
    `<clipPath id="seat">${rect(-140, -340, 280, 272, '#000')}</clipPath><g clip-path="url(#seat)">${g(
      4,
      34,
      person(cast[player]!, { armF: [168, 8], armB: [158, -8], head: -4 }, 'happy'),
    )}</g>` +
      path('M-66-72H70L56-14H-52Z', '#5b6c9c') +
      path('M44-72H70L56-14H38Z', '#45527c') +
      rect(-72, -80, 148, 14, '#8fa0c4', 6) +
      rect(-44, -52, 92, 18, C.sun, 5) +
      [-34, 38].map((x) => oval(x, -14, 14, 14, '#35305a') + oval(x, -14, 6, 6, '#dcdbe6')).join(''),
    0,
    0.38,
  ),
});

export default { cart: cart('role'), cart2: cart('role2') };
