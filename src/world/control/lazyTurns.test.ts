import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import { Actor } from '@/world/actors/Actor';

class Somebody extends Actor {
  turns = 0;
  override updateLazy(): void {
    this.turns++;
  }
}

// Updating all actors out of sight in one frame would make the game stutter three times a second.
it.each([60, 10])('actors out of sight get equally many turns, spread over the frames, at %i frames a second', async (frames) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const play = await newGame({ slot: 1 });
  const { world } = play;
  const hidden = Array.from({ length: 200 }, (_, id) => {
    const somebody = new Somebody('somebody', id, world.node);
    somebody.x = world.role!.x + 1800;
    somebody.y = world.role!.y;
    return world.addActor(somebody) as Somebody;
  });
  world.tryUpdate(0.4);
  for (const one of hidden) one.turns = 0;
  let most = 0;
  for (let i = 0; i < 3 * frames; i++) {
    world.tryUpdate(1 / frames);
    most = Math.max(most, world.upLazyCount);
  }
  expect(Math.min(...hidden.map(({ turns }) => turns))).toBeGreaterThanOrEqual(8);
  expect(Math.max(...hidden.map(({ turns }) => turns))).toBeLessThanOrEqual(9);
  // The 100 are for actors that are updated wherever they are.
  expect(most).toBeLessThan(((hidden.length + 100) * 6) / frames);
});
