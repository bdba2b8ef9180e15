/*
 * Draws the player's cars from above in every pairing of shape and paint, and the small pictures
 * that go with them. Cars are drawn facing right and then turned to drive upward, and the beam of
 * light points upward too. The fills `tankGreen` and `tankRed` measure 66 by 12, like the slot in
 * `tank`, so the three sizes must change together.
 */
import { g, line, oval, path, rect } from '../gen/svg';
import { centred, type Drawing } from '../picture';
import { hull } from '../vehicles/carAbove';
import { above, PAINTS, type Paint, SHAPES } from '../vehicles/ownCars';

/** Turns a car so that it drives upward, like the cars of the driving school. */
const upward = (svg: string): Drawing => centred(72, 144, g(0, 0, svg, -90));

/**
 * A paint added to `PAINTS` gets a picture for each shape without a change here, named
 * `shape-paint`.
 */
const paints = Object.keys(PAINTS) as Paint[];
/**
 * The light starts at the origin and fades with distance. The cone's far edge lies about 152 away,
 * inside the gradient's radius of 170, where only about 6 percent opacity is left.
 */
const beam =
  '<radialGradient id="cone" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="170"><stop offset="0" stop-color="#fff3b0" stop-opacity=".75"/><stop offset=".5" stop-color="#ffe9a0" stop-opacity=".3"/><stop offset="1" stop-color="#ffe9a0" stop-opacity="0"/></radialGradient>' +
  path('M-20 0L-74-139C-40-157 40-157 74-139L20 0Z', 'url(#cone)');
const note = oval(-5, 7, 6, 5, '#ffffff') + oval(9, 4, 6, 5, '#ffffff') + line('M0 7V-13L14-16V3', '#ffffff', 3.4);
/**
 * The beak reaches x 19, just inside the half width of 20 that the picture below allows.
 */
const duck =
  oval(0, 3, 10, 7, '#ffd76a') +
  oval(7, -5, 6, 5.5, '#ffd76a') +
  path('M12-6L19-4L12-2Z', '#ff8a2b') +
  oval(9, -6.5, 1.3, 1.6, '#43261f') +
  oval(-3, 3, 5, 3.4, '#ffc53a');

/** The player's own cars in the streets, and things that fly out behind them. */
export default {
  ...Object.fromEntries(SHAPES.flatMap((shape) => paints.map((paint) => [`${shape}-${paint}`, upward(above(shape, paint))]))),
  hull: upward(hull),
  beam: { width: 160, height: 160, svg: g(80, 160, beam) },
  smoke: centred(26, 26, oval(0, 0, 12, 12, '#ffffff', 'opacity=".85"') + oval(-3, -4, 6, 5, '#ffffff')),
  note: centred(36, 36, note),
  duck: centred(40, 28, duck),
  petal: centred(18, 18, path('M0-8C7-5 7 4 0 8C-7 4-7-5 0-8Z', '#ff9fc0') + path('M0-8C4-4 3 3 0 8C1 3 0-4 0-8Z', '#ffd0e0')),
  flame: centred(26, 54, path('M-10-24H10C14-6 6 8 0 24C-6 8-14-6-10-24Z', '#ff8a2b') + path('M-5-24H5C7-10 3 0 0 8C-3 0-7-10-5-24Z', '#ffe27a')),
  rainbow: centred(
    44,
    70,
    ['#ff6f61', '#ffb02e', '#ffe27a', '#6fcf6f', '#5ab4f0', '#b48af0'].map((paint, i) => rect(-21 + i * 7, -34, 7, 68, paint, 3)).join(''),
  ),
  mark: centred(8, 22, rect(-3.5, -11, 7, 22, '#4a4268', 3)),
  tank: centred(
    96,
    24,
    rect(-46, -9, 94, 20, '#3b2a6b', 10, 'opacity=".35"') + rect(-47, -11, 94, 20, '#ffffff', 10) + rect(-23, -7, 66, 12, '#e9d9c0', 6),
  ),
  tankGreen: centred(66, 12, rect(-33, -6, 66, 12, '#4fc07a', 6) + rect(-28, -4, 54, 3, '#ffffff', 1.5, 'opacity=".5"')),
  tankRed: centred(66, 12, rect(-33, -6, 66, 12, '#e8492f', 6) + rect(-28, -4, 54, 3, '#ffffff', 1.5, 'opacity=".5"')),
} satisfies Record<string, Drawing>;
