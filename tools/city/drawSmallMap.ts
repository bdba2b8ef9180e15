import { text } from '#art/gen/svg';
import type { Drawing } from '#art/picture';
import * as plan from '#content/city/plan';
import { overlaps, type Rect } from '@/engine/geometry';
import { packSheet } from '../art/packSheet';
import type { AssetOutput } from '../assetOutput';
import { paintEvening, paintTown } from './paintTown';

/** Small-map units for one map unit. */
const SMALL = 0.2;
const LETTER = 15;

const { mapWidth, mapHeight } = plan.size;

/** The town from afar, its two halves side by side, with the names of its places; by day and in the evening. */
export async function drawSmallMap(out: AssetOutput): Promise<void> {
  const half = (side: 0 | 1, evening: boolean): Drawing => {
    const left = (side - 1) * (mapWidth / 2);
    const view = [left, -mapHeight / 2, left + mapWidth / 2, mapHeight / 2] as const;
    // Signs are too small to read here.
    const town = (paintTown(view, false) + (evening ? paintEvening(view) : '')).replace(/<text.*?<\/text>/g, '');
    return {
      width: (mapWidth / 2) * SMALL,
      height: mapHeight * SMALL,
      svg: `<g transform="translate(${-left * SMALL} ${(mapHeight / 2) * SMALL})"><g transform="scale(${SMALL})">${town}</g>${names()}</g>`,
    };
  };
  await Promise.all(
    ([0, 1] as const).flatMap((side) => [
      packSheet(out, `map-small-${side + 1}`, { [`game/_mapBg/mapSmall${side + 1}/map`]: half(side, false) }, 1, 84),
      packSheet(out, `map-small-${side + 1}-evening`, { [`game/_mapBg/mapSmall${side + 1}/evening`]: half(side, true) }, 1, 84),
    ]),
  );
}

/** At a place's door, or on the pavement before it. A name without room is left out; the places that features ask for come first. */
function names(): string {
  const taken: Rect[] = [];
  const places = Object.values(plan.places)
    .flat()
    .filter(({ sign, body, name, x }) => sign && body !== 'over' && !name.startsWith('House') && Math.abs(x) < mapWidth / 2);
  return places
    .sort((a, b) => Number(a.ours ?? false) - Number(b.ours ?? false))
    .map(({ sign = '', x, y, width, height, anchor = [0.5, 0] }) => {
      const middle = (x + width * (0.5 - anchor[0])) * SMALL;
      const foot = -(y - height * anchor[1]) * SMALL;
      const boxes = [foot - 8, foot + 13].map(
        (line): Rect => ({ x: middle - (sign.length * LETTER) / 2 - 1, y: line - LETTER, width: sign.length * LETTER + 2, height: LETTER + 3 }),
      );
      const box = boxes.find((one) => !taken.some((other) => overlaps(other, one)));
      if (!box) return '';
      taken.push(box);
      const at = box.y + LETTER;
      return (
        text(middle, at, sign, LETTER, '#fffaf0', 'stroke="#fffaf0" stroke-width="4" stroke-linejoin="round"') +
        text(middle, at, sign, LETTER, '#4a3346')
      );
    })
    .join('');
}
