import { overlaps, type Rect } from '@/engine/geometry';

/** Between two signs, one over the other. */
const GAP = 4;
/** Over so many others a sign rises at most: in a crowd some lie on each other all the same. */
const HIGHEST = 5;

/** How far each sign has to rise to lie on none of those before it, nor on what is `taken`. Rectangles by their lower left corner. */
export function spread(signs: readonly Rect[], taken: readonly Rect[] = []): number[] {
  const placed = [...taken];
  return signs.map((sign) => {
    const box = { ...sign };
    for (let tries = 0; tries < HIGHEST; tries++) {
      const under = placed.find((other) => overlaps(other, box));
      if (!under) break;
      box.y = under.y + under.height + GAP;
    }
    placed.push(box);
    return box.y - sign.y;
  });
}
