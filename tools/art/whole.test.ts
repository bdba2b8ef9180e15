import { readdirSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { expect, it } from 'vitest';
import { outlineText } from '#art/gen/outline';
import type { Drawing } from '#art/picture';

const folder = new URL('../../art/games/', import.meta.url);

/** Drawings that may be cut off: the edge is hidden by another drawing, or is that of the screen. */
const meant = [
  /^breakfast\/(arm|counter)$/,
  /^driving\/arm$/,
  // Guests stand behind the counter, and are seen down to the chest.
  /^cooking\/guest\d$/,
  /^doudizhu\/hatless$/,
  /^(love|streams)\/thumb$/,
  /^dinner\/round$/,
  /^felling\/fence$/,
  /^flood\/(near|wave|stain\d|platform)$/,
  /^sandhub\/table$/,
  /^sea\/foam$/,
  /^wedding\/photographer$/,
];

/** Units round a drawing in which lost parts are looked for, and pixels for each unit. */
const [AROUND, SCALE] = [12, 0.5];
/** Units that lines and shadows may lose. */
const LEAST = 3;
const SOLID = 200;

/** Returns the sides at which more than a line of a drawing is cut off. A background has none, because it fills most of its rim. */
function lostSides({ width, height, svg, bleed: [left, top, right, bottom] = [0, 0, 0, 0] }: Drawing): string[] {
  const room = { width: width + left + right, height: height + top + bottom };
  const [w, h] = [room.width + 2 * AROUND, room.height + 2 * AROUND];
  const text = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-left - AROUND} ${-top - AROUND} ${w} ${h}" width="${w}" height="${h}">${outlineText(svg)}</svg>`;
  const drawn = new Resvg(text, { fitTo: { mode: 'zoom', value: SCALE }, font: { loadSystemFonts: false } });
  const box = drawn.getBBox();
  if (!box || (box.x >= -left && box.y >= -top && box.x + box.width <= width + right && box.y + box.height <= height + bottom)) return [];
  const image = drawn.render();
  const { pixels } = image;
  const isSolid = (x: number, y: number): boolean => pixels[(y * image.width + x) * 4 + 3]! > SOLID;
  const [rim, across, down] = [AROUND, room.width, room.height].map((size) => Math.round(size * SCALE)) as [number, number, number];
  /** Whether there is ink `out` pixels beyond a side, `along` pixels from its beginning. */
  const sides: Record<string, { length: number; at: (along: number, out: number) => boolean }> = {
    left: { length: down, at: (along, out) => isSolid(rim - 1 - out, rim + along) },
    top: { length: across, at: (along, out) => isSolid(rim + along, rim - 1 - out) },
    right: { length: down, at: (along, out) => isSolid(rim + across + out, rim + along) },
    bottom: { length: across, at: (along, out) => isSolid(rim + along, rim + down + out) },
  };
  const places = Object.values(sides).flatMap(({ length, at }) => Array.from({ length }, (_, i) => at(i, -1)));
  if (places.filter(Boolean).length > places.length / 2) return [];
  const isLost = ({ length, at }: (typeof sides)[string]) =>
    Array.from({ length }, (_, i) => i).some((i) =>
      Array.from({ length: Math.ceil(LEAST * SCALE) + 1 }, (_, out) => out - 1).every((out) => at(i, out)),
    );
  return Object.keys(sides).filter((side) => isLost(sides[side]!));
}

// A drawing that needs more room than its square says so with `bleed`, which moves nothing else.
it('no drawing of a game is cut off', async () => {
  const cut: Record<string, string[]> = {};
  let looked = 0;
  for (const file of readdirSync(folder)) {
    const { default: drawings, apart = {} } = (await import(new URL(file, folder).href)) as {
      default: Record<string, Drawing>;
      apart?: Record<string, Record<string, Drawing>>;
    };
    for (const [name, drawing] of Object.entries(Object.assign({}, drawings, ...Object.values(apart)) as Record<string, Drawing>)) {
      const path = `${file.replace('.ts', '')}/${name}`;
      looked++;
      if (meant.some((one) => one.test(path))) continue;
      const sides = lostSides(drawing);
      if (sides.length) cut[path] = sides;
    }
  }
  expect(looked).toBeGreaterThan(1000);
  expect(cut).toEqual({});
}, 60_000);
