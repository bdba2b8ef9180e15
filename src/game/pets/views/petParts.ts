import { figure } from '@/kit/figure';
import { area, bubble, flat, group, icon, row } from '@/kit/words';

const [SKY, GRASS] = [0xcdeaf6, 0xa4d86e];
const GROUND = 0.36;
/** A pet on a piece of grass, like a photograph. */
export function meadow<const N extends string>(field: N, width: number, height: number) {
  const photo = { width: width - 24, height: height - 24 };
  const ground = photo.height * GROUND;
  return bubble(
    'insetLight',
    [
      area(photo, [
        flat(SKY, { ...photo, x: 0, y: 0 }),
        flat(GRASS, { width: photo.width, height: ground, x: 0, y: (ground - photo.height) / 2 }),
        figure(field, 0.95, { x: 4, y: 26 - photo.height / 2 }),
      ]),
    ],
    { width, height },
  );
}

const LEVELS = 5;
/** A heart for each level; the view hides those not reached yet. */
export const hearts = group(
  'nodeLevel',
  row(
    Array.from({ length: LEVELS }, () => icon('red-heart', 22)),
    { gap: 3 },
  ),
);
