/*
 * Paints the town four times, as a west and an east half by day and in the evening, and packs each
 * picture into a sheet of its own.
 */
import type { Drawing } from '#art/picture';
import * as plan from '#content/city/plan';
import { packSheet } from '../art/packSheet';
import type { AssetOutput } from '../assetOutput';
import { paintEvening, paintTown } from './paintTown';
import { SMALL } from './placeNames';

const { mapWidth, mapHeight } = plan.size;

/** Draws the small map in two halves, by day and in the evening. */
export async function drawSmallMap(out: AssetOutput): Promise<void> {
  const half = (side: 0 | 1, evening: boolean): Drawing => {
    // Side 0 begins at the left edge and side 1 at the middle: with a width of 4000, at -2000 and
    // at 0.
    const left = (side - 1) * (mapWidth / 2);
    const view = [left, -mapHeight / 2, left + mapWidth / 2, mapHeight / 2] as const;
    // Signs are too small to read here.
    const town = (paintTown(view, false) + (evening ? paintEvening(view) : '')).replace(/<text.*?<\/text>/g, '');
    // The shift stands outside the scaling, so it is in small-map units. It brings the upper left
    // corner of the view to 0, 0.
    return {
      width: (mapWidth / 2) * SMALL,
      height: mapHeight * SMALL,
      svg: `<g transform="translate(${-left * SMALL} ${(mapHeight / 2) * SMALL})"><g transform="scale(${SMALL})">${town}</g></g>`,
    };
  };
  await Promise.all(
    ([0, 1] as const).flatMap((side) => [
      packSheet(out, `map-small-${side + 1}`, { [`game/_mapBg/mapSmall${side + 1}/map`]: half(side, false) }, 1, 84),
      packSheet(out, `map-small-${side + 1}-evening`, { [`game/_mapBg/mapSmall${side + 1}/evening`]: half(side, true) }, 1, 84),
    ]),
  );
}
