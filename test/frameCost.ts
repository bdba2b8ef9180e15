import type { Play } from '@/headless';

/**
 * Returns the milliseconds that a frame takes while the player stands at a place. Only the fastest tenth of the frames counts, because the machine
 * also does other work.
 */
export async function frameCost(play: Play, { x, y }: { x: number; y: number }): Promise<number> {
  play.world.role!.setPosition(x, y);
  await play.step(3);
  const times: number[] = [];
  for (let i = 0; i < 240; i++) {
    const start = performance.now();
    await play.step(1 / 60);
    times.push(performance.now() - start);
  }
  return times.sort((a, b) => a - b)[24]!;
}
