/*
 * Turns the plan of the city into data files and picture sheets. `drawCity` first writes four JSON
 * files one after the other, then starts all drawing at once and waits for it. `drawPlaces` gives
 * back promises already under way, so the sheets of the districts are packed beside the street,
 * the small map and the ground. If one of them fails, the whole call fails.
 */
import type { Drawing } from '#art/picture';
import { placeArt } from '#art/scenes/places';
import { street, streetLights } from '#art/scenes/street';
import * as plan from '#content/city/plan';
import { packSheet } from '../art/packSheet';
import type { AssetOutput } from '../assetOutput';
import { buildMap } from './buildMap';
import { drawGround } from './drawGround';
import { drawSmallMap } from './drawSmallMap';
import { buildOutlines } from './outlines';
import { cutGround } from './walkable';

const onMap = (drawings: Record<string, Drawing>): Record<string, Drawing> =>
  Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [`map/${name}`, drawing]));

/** Rounds numbers to tenths: nobody walks by hundredths, and long fractions fill the file. */
const rounded = (_key: string, value: unknown): unknown => (typeof value === 'number' ? Math.round(value * 10) / 10 : value);

/** Writes the plan of the city as files and pictures. */
export async function drawCity(out: AssetOutput): Promise<void> {
  out.file('cfg/buildingAndNpcData1', 'json', JSON.stringify(buildMap()));
  // Only the ground goes through `rounded`: 12.345 is written as 12.3, while whole numbers stay as
  // they are.
  out.file('cfg/ground1', 'json', JSON.stringify(cutGround(), rounded));
  out.file('cfg/prefabJsons1', 'json', JSON.stringify(plan.elements));
  out.file('cfg/outlines1', 'json', JSON.stringify(buildOutlines()));
  await Promise.all([
    drawSmallMap(out),
    packSheet(out, 'street', onMap(street), 1.5, 90, 4),
    packSheet(out, 'street-lit', onMap(streetLights), 1.5, 90),
    ...drawPlaces(out),
    drawGround(out),
  ]);
}

/** Draws a sheet for each district, and one with what shines there at night. */
function drawPlaces(out: AssetOutput): Promise<void>[] {
  // Counts on across districts and also for places without art, so the place at index i gets i +
  // 3. `paintTown` works out the same seed, which keeps a house alike on both maps.
  let seed = 3;
  return Object.entries(plan.places).flatMap(([district, places]) => {
    const day: Record<string, Drawing> = {};
    const lit: Record<string, Drawing> = {};
    for (const place of places) {
      const art = placeArt(place, seed++);
      if (!art) continue;
      const name = place.id ? `${place.name}_${place.id}` : place.name;
      day[name] = art.day;
      if (art.lit) lit[`${name}@lit`] = art.lit;
      if (art.shine) lit[`${name}@shine`] = art.shine;
    }
    // A district without drawings, or with nothing that shines, gets no sheet of that kind.
    return [
      ...(Object.keys(day).length > 0 ? [packSheet(out, `map-${district}`, onMap(day), 1, 88)] : []),
      ...(Object.keys(lit).length > 0 ? [packSheet(out, `map-${district}-lit`, onMap(lit), 1, 80)] : []),
    ];
  });
}
