import { g, oval, path } from '../gen/svg';

const glitter = ([x = 0, y = 0, r = 0]: readonly number[]) =>
  path(
    `M${x} ${y - r}L${x + r / 3} ${y}L${x} ${y + r}L${x - r / 3} ${y}Z M${x - r} ${y}L${x} ${y - r / 3}L${x + r} ${y}L${x} ${y + r / 3}Z`,
    '#fff6d8',
  );

/**
 * The star in the street at which the player saves the game, in map units. The origin of `ring` and `light` is the ground below the star, that of
 * `star` its own middle.
 */
export const saveStar = {
  ring: oval(0, 0, 46, 17, '#ffe08a', 'opacity=".5"') + oval(0, 0, 34, 12, 'none', 'stroke="#ffc53a" stroke-width="4"'),
  star: path('M0-27L9-9L28-7L13 6L18 25L0 15L-18 25L-13 6L-28-7L-9-9Z', '#ffc53a') + path('M0-21L6-7L0 11L-6-7Z', '#fff3b0'),
  light:
    '<linearGradient id="saved" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#ffdf7e" stop-opacity=".85"/><stop offset=".5" stop-color="#fff2b8" stop-opacity=".4"/><stop offset="1" stop-color="#fff6d8" stop-opacity="0"/></linearGradient>' +
    path('M-40 0L-54-140H54L40 0C24 12-24 12-40 0Z', 'url(#saved)') +
    path('M-16 4L-24-146H24L16 4Z', 'url(#saved)'),
  glitter: [
    [-34, -76, 7],
    [30, -50, 5],
    [22, -108, 8],
    [-18, -120, 5],
  ]
    .map(glitter)
    .join(''),
};

/** The star as it is drawn on the plan of the city. */
export const lyingStar = saveStar.ring + g(0, -7, saveStar.star, 0, 0.9);
