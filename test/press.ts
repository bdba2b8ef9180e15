import type { Point } from '@/engine/geometry';
import type { Play } from '@/headless';

/** Taps a place or presses a key, both at the same pace. */
export async function press(play: Play, by: string | Point): Promise<void> {
  if (typeof by !== 'string') return play.tap(by);
  await play.key(by, 0.05);
  await play.step(0.3);
}
