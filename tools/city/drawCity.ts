import * as city from '#art/gen/city';
import type { Drawing } from '#art/picture';
import { placeArt } from '#art/scenes/places';
import { palm } from '#art/scenes/props';
import * as plan from '#content/city/plan';
import { packSheet } from '../art/packSheet';
import type { AssetOutput } from '../assetOutput';
import { buildMap } from './buildMap';
import { buildMesh } from './buildMesh';
import { drawGround } from './drawGround';
import { drawSmallMap } from './drawSmallMap';

const small: Record<string, Drawing> = {
  ...Object.fromEntries(
    Array.from({ length: 18 }, (_, i) => {
      const n = i + 1;
      const crown = ['#6fbf4f', '#8fcf5a', '#7cc75a'][n % 3]!;
      const svg = n === 13 || n === 14 ? palm() : city.tree(n * 7, crown);
      return [
        `Tree${String(n).padStart(2, '0')}`,
        { width: 110, height: 120, svg: `<g transform="translate(55 120)">${svg}</g>`, bleed: [20, 20, 30, 14] } satisfies Drawing,
      ];
    }),
  ),
  Lamp: { width: 60, height: 190, svg: `<g transform="translate(30 190) scale(1.1)">${city.lamp()}</g>`, bleed: [40, 10, 60, 12] },
  Bench: { width: 76, height: 40, svg: `<g transform="translate(8 40) scale(.8)">${city.bench()}</g>`, bleed: [10, 20, 20, 12] },
  ...Object.fromEntries(
    ['#ff8fa8', '#ffd23f', '#ffffff'].map((flower, i): [string, Drawing] => [
      `Bush${i}`,
      { width: 60, height: 36, svg: `<g transform="translate(30 36)">${city.bush('#7cc75a', flower)}</g>`, bleed: [14, 16, 18, 10] },
    ]),
  ),
  ...Object.fromEntries(
    (['taxi', 'mini', 'bus', 'car'] as const).map((kind): [string, Drawing] => [
      `Car-${kind}`,
      { width: kind === 'bus' ? 210 : 134, height: 90, svg: `<g transform="translate(0 90)">${city.car(kind)}</g>`, bleed: [20, 30, 40, 14] },
    ]),
  ),
};

const under = (drawings: Record<string, Drawing>): Record<string, Drawing> =>
  Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [`map/${name}`, drawing]));

/** The plan of the city as files and pictures. */
export async function drawCity(out: AssetOutput): Promise<void> {
  out.file('cfg/buildingAndNpcData1', 'json', JSON.stringify(buildMap()));
  out.file('cfg/navigationMeshData1', 'json', JSON.stringify(buildMesh()));

  await packSheet(out, 'street', under(small), 1.5, 90);
  let seed = 3;
  for (const [district, places] of Object.entries(plan.places)) {
    const day: Record<string, Drawing> = {};
    const lit: Record<string, Drawing> = {};
    for (const place of places) {
      const art = placeArt(place, seed++);
      if (!art) continue;
      const name = `${place.name}${place.id ? `_${place.id}` : ''}`;
      day[name] = art.day;
      if (art.lit) lit[`${name}@lit`] = art.lit;
    }
    if (Object.keys(day).length > 0) await packSheet(out, `map-${district}`, under(day), 1, 88);
    if (Object.keys(lit).length > 0) await packSheet(out, `map-${district}-lit`, under(lit), 1, 80);
  }

  await drawGround(out);
  await drawSmallMap(out);
}
