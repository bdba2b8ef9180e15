/*
 * Builds farm props as SVG strings, with the floor at y = 0 and heights running into negative y.
 * Each prop joins its shapes with +, and what is joined later lies on top, so shadows come first.
 * The scarecrow and the wheelbarrow have a fixed size, while the sunflowers fill the width they
 * are given.
 */
import { person } from '../gen/person';
import { dark, g, line, oval, path, rect } from '../gen/svg';
import { cast } from '../people/cast';
import { drawnThings } from '../things/drawn';
import { emoji } from '../things/emoji';
import type { Prop } from './props';

const WOOD = '#9a6a4c';
const shade = (width: number) => oval(4, 0, width, 8, '#3b2a6b', 'opacity=".2"');
/** Draws an icon of 32 × 32 as a thing, with its middle at x, y. */
const thing = (name: string, x: number, y: number, size: number, turn = 0): string => {
  // Ids and the url(#…) links to them get the same prefix, so a gradient stays linked and does not
  // clash with the same icon elsewhere on a page: id a in pumpkin becomes yardpumpkina. The name
  // must be known to one of the two sources.
  const own = (drawnThings[name] ?? emoji(name)!).replace(/id="([^"]+)"/g, `id="yard${name}$1"`).replace(/url\(#/g, `url(#yard${name}`);
  return g(x, y, g(-size / 2, -size / 2, own, 0, size / 32), turn);
};

const sunflower = (x: number, y: number, turn: number): string =>
  g(
    x,
    y,
    line('M0 0V-44', '#4b8a3d', 5) +
      oval(-9, -20, 10, 5, '#6fbf4f') +
      oval(9, -28, 10, 5, '#57a34a') +
      [0, 45, 90, 135, 180, 225, 270, 315].map((a) => g(0, -54, oval(0, -13, 6, 9, a % 90 ? '#ffb52e' : '#ffc53a'), a)).join('') +
      oval(0, -54, 10, 10, '#8a5a3c') +
      oval(-2, -56, 5, 4, '#a9764a'),
    turn,
  );

/** Things that stand on a farm. */
export const farmyard: Record<string, Prop> = {
  // A scarecrow: an old jacket on a pole, with a surprised face
  scarecrow: () =>
    shade(34) +
    rect(-4, -66, 9, 66, WOOD, 3) +
    g(
      0,
      24,
      `<clipPath id="noLegs">${rect(-160, -300, 320, 236, '#000')}</clipPath><g clip-path="url(#noLegs)">${person(
        {
          ...cast.farmhand1!,
          skin: '#f2dca0',
          hair: '#d9a84a',
          topStyle: 'shirt',
          top: '#5f9a8a',
          gloves: '#e8c878',
          hat: 'straw',
          hatColor: '#e8b858',
        },
        { armF: [-84, 0], armB: [84, 0] },
        'wow',
      )}</g>`,
      -4,
      0.42,
    ),
  // The vegetables come before the tray, whose front hides their lower parts, so they seem to lie
  // in it.
  wheelbarrow: () =>
    oval(2, 2, 62, 10, '#3b2a6b', 'opacity=".2"') +
    thing('pumpkin', -18, -52, 46) +
    thing('ear-of-corn', 14, -56, 42, 20) +
    thing('cabbage', 32, -46, 38) +
    thing('tomato', -2, -42, 30) +
    path('M-52-44H56L38-14H-34Z', '#c8422f') +
    path('M30-44H56L38-14H24Z', dark('#c8422f', 0.2)) +
    line('M-52-40L-92-56M-34-14L-44 0', WOOD, 7) +
    oval(30, -10, 14, 14, '#45405f') +
    oval(30, -10, 6, 6, '#dcdbe6'),
  // One flower for each full 26 of width: 130 gives five, at x = -52, -26, 0, 26 and 52. Every
  // second one stands 7 higher, and the lean of -4 to 4 comes from the index, so it is the same on
  // each drawing.
  sunflowers: (w) =>
    oval(4, 2, w / 2, 8, '#3b2a6b', 'opacity=".16"') +
    Array.from({ length: Math.floor(w / 26) }, (_, i) => sunflower(13 - w / 2 + i * 26, -(i % 2) * 7, ((i * 7) % 9) - 4)).join(''),
};
