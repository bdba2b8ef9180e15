import type { Place } from '#content/city/plan';
import { trims, walls } from '#content/city/plan';
import * as city from '../gen/city';
import { dark, g, line, oval, rect, text } from '../gen/svg';
import type { Drawing } from '../picture';
import { countryside } from './countryside';
import { farmyard } from './farmyard';
import { festival, festivalLit } from './festival';
import { harbour } from './harbour';
import { peach, peachShine } from './peach';
import { cart, props } from './props';

/** Scale of houses on the map. Above 1, so that a door is as high as a person. */
export const SCALE = 1.16;

/** Pictures of a place: by day, its lights at night, and its parts that shine at every hour. */
export interface PlaceArt {
  day: Drawing;
  lit?: Drawing;
  shine?: Drawing;
}

/** Puts a drawing into the rectangle that the city's plan gives the place, with space around it for roofs, shadows and cranes. */
const frame = (place: Pick<Place, 'width' | 'height'>, svg: string, more = { side: 50, top: 130, below: 24 }): Drawing => ({
  width: place.width,
  height: place.height,
  svg: g(place.width / 2, place.height, svg),
  bleed: [more.side, more.top, more.side, more.below],
});

/** Returns only the parts of a drawing that shine at night. The other parts stand in groups with the `light` filter, and are cut out. */
export function shining(svg: string): string {
  let out = '';
  let at = 0;
  for (;;) {
    const start = svg.indexOf('<g filter="url(#light)">', at);
    if (start < 0) return out + svg.slice(at);
    out += svg.slice(at, start);
    let depth = 0;
    let end = start;
    do {
      const open = svg.indexOf('<g', end + 1);
      const close = svg.indexOf('</g>', end + 1);
      if (depth === 0 && end === start) depth = 1;
      if (open >= 0 && open < close) {
        depth++;
        end = open;
      } else {
        depth--;
        end = close;
      }
    } while (depth > 0);
    at = end + 4;
  }
}

/** Distance between two characters of a sign, as a share of their size. */
const ADVANCE = 0.92;
/** Returns a sign on which one character is dark, as if its lamp were broken. */
const withBrokenLamp = (svg: string, sign: string, unlit: string): string =>
  svg.replace(new RegExp(`<text x="([^"]+)"([^>]* font-size="([^"]+)"[^>]*)>${sign}</text>`), (_, middle: string, attributes: string, size: string) =>
    [...sign]
      .map((character, i) => {
        const x = Number(middle) + (i - (sign.length - 1) / 2) * Number(size) * ADVANCE;
        return `<text x="${x}"${attributes}${character === unlit ? ' opacity=".25"' : ''}>${character}</text>`;
      })
      .join(''),
  );

function house(place: Place, seed: number): PlaceArt {
  const look = place.look ?? '';
  const [, wallName = 'cream', trimName = 'red'] = /(\w+)\/(\w+)/.exec(look) ?? [];
  const trim = trims[trimName as keyof typeof trims] ?? trims.red;
  city.KINDS.plan = {
    sign: place.sign ?? '出租',
    wall: walls[wallName as keyof typeof walls] ?? walls.cream,
    trim,
    signBg: dark(trim, 0.12),
    floors: Number(look[0]) || 1,
    w: place.width / SCALE,
    win: look.includes('glass') ? 'glass' : /flat|school/.test(look) ? 'flat' : 'balcony',
    tile: look.includes('tile'),
    formal: /formal|school/.test(look),
    cross: look.includes('cross'),
    bDoorInMiddle: true,
  };
  const stand = (lit: boolean) => g(-place.width / 2, 0, city.building('plan', seed, lit), 0, SCALE);
  const lit = shining(stand(true));
  return { day: frame(place, stand(false)), lit: frame(place, place.unlit ? withBrokenLamp(lit, place.sign!, place.unlit) : lit) };
}

const site = (place: Place): PlaceArt => ({
  day: frame(
    place,
    g(-place.width / 2 + 20, -46, city.site(place.width * 0.52, 4, 0.6)) +
      g(place.width * 0.3, -46, city.crane(370, 170)) +
      g(-place.width / 2, 0, city.fence(place.width * 0.62, '安全施工') + g(place.width * 0.62 + 60, 0, city.fence(place.width * 0.38 - 60, ''))),
    { side: 140, top: 160, below: 20 },
  ),
});

/** Draws a market: several stalls under one string of lamps, each with its seller. */
function market(place: Place): PlaceArt {
  const stalls = [
    ['奶茶', 'rose/pink'],
    ['烧烤', 'cream/red'],
    ['海鲜', 'sky/blue'],
    ['面条', 'peach/brick'],
    ['糖葫芦', 'lemon/orange'],
  ] as const;
  const room = (place.width - 20) / stalls.length;
  const row = stalls.map(([sign, look], i) => g(-place.width / 2 + 10 + room * (i + 0.5), 0, cart(room - 24, 150, { sign, look }))).join('');
  const board =
    line(`M${-place.width / 2}-180H${place.width / 2}`, '#c8422f', 6) +
    rect(-110, -236, 220, 50, dark('#c8422f', 0.35), 8) +
    rect(-110, -240, 220, 50, '#c8422f', 8) +
    text(0, -204, place.sign ?? '', 34, '#fff');
  const lamps = Array.from({ length: 12 }, (_, i) => oval(-place.width / 2 + 20 + (i * (place.width - 40)) / 11, -168, 7, 9, '#ffd45e')).join('');
  const lanterns = Array.from({ length: 12 }, (_, i) => {
    const x = -place.width / 2 + 20 + (i * (place.width - 40)) / 11;
    return line(`M${x}-180V-174M${x}-160V-154`, '#ffc53a', 2) + oval(x, -167, 9, 8, '#e8492f') + oval(x - 3, -169, 2.5, 4, '#ff9a80');
  }).join('');
  return { day: frame(place, row + lanterns + board), lit: frame(place, lamps + board) };
}

const things = { ...props, ...countryside, ...farmyard, ...harbour, ...festival, ...peach };

/** Returns the pictures of a place. Null if the map draws it in another way: grounds, outlines, and places that aren't always there. */
export function placeArt(place: Place, seed: number): PlaceArt | null {
  const look = place.look ?? '';
  if (place.body === 'flat') return null;
  if (look.startsWith('cart')) return { day: frame(place, cart(place.width, place.height, place)) };
  const prop = things[look];
  const lamps = festivalLit[look];
  const shine = peachShine[look];
  if (prop)
    return {
      day: frame(place, prop(place.width, place.height, place)),
      ...(lamps && { lit: frame(place, lamps(place.width, place.height, place)) }),
      ...(shine && { shine: frame(place, shine(place.width, place.height, place), { side: 130, top: 130, below: 150 }) }),
    };
  if (/^\d site/.test(look)) return site(place);
  if (/^\d/.test(look)) return /(\w+)\/(\w+)/.test(look) ? house(place, seed) : market(place);
  return null;
}
