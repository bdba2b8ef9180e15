import type { Point } from '@/engine/geometry';

/** How strongly a detector feels something under the ground. */
export type Detection = 'none' | 'phase1' | 'phase2' | 'phase3';

/**
 * Returns how strongly a detector feels the nearest hidden thing: more the nearer it is, and the straighter the player walks towards it. `direction`:
 * that of the last steps; without one nothing is felt.
 */
export function detect(from: Readonly<Point>, direction: Readonly<Point> | null, hidden: Iterable<Readonly<Point>>, radius: number): Detection {
  const far = ({ x, y }: Readonly<Point>): number => Math.hypot(x - from.x, y - from.y);
  const nearest = [...hidden].filter((place) => far(place) <= radius).sort((a, b) => far(a) - far(b))[0];
  if (!nearest || !direction || (direction.x === 0 && direction.y === 0)) return 'none';
  const turn = Math.abs(Math.atan2(nearest.y - from.y, nearest.x - from.x) - Math.atan2(direction.y, direction.x));
  const angle = far(nearest) === 0 ? 0 : Math.min(turn, 2 * Math.PI - turn);
  const strength = (1 - far(nearest) / radius) * (1 - angle / Math.PI);
  if (strength > 2 / 3) return 'phase3';
  if (strength > 1 / 3) return 'phase2';
  return strength > 0 ? 'phase1' : 'none';
}
