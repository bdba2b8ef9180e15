import { expect, it, vi } from 'vitest';
import { overlaps } from '@/engine/geometry';
import { newGame } from '@/headless';
import type { GameController } from './GameController';

// All at once they would make the picture stumble three times a second.
it.each([60, 10])('gives everybody out of sight the same number of turns, a few in each frame, at %i frames a second', async (frames) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const play = await newGame({ slot: 1 });
  const { gameController: world } = play.game.mgrDirector.getCurScene() as unknown as { gameController: GameController };
  // Nobody comes into sight or leaves.
  const hidden = [...world.actorsMap.values()].filter(
    (actor) => actor.bLively && !actor.bGlobalUpdate && !actor.active && overlaps(actor.rect, world.lazyUpdateRect),
  );
  const turns = hidden.map((actor) => vi.spyOn(actor, 'updateLazy').mockImplementation(() => {}));
  let most = 0;
  for (let i = 0; i < 3 * frames; i++) {
    world.tryUpdate(1 / frames);
    most = Math.max(most, world.upLazyCount);
  }
  const counts = turns.map(({ mock }) => mock.calls.length);
  expect(Math.min(...counts)).toBeGreaterThanOrEqual(8);
  expect(Math.max(...counts)).toBeLessThanOrEqual(9);
  // Those who are updated wherever they are have theirs, too.
  expect(most).toBeLessThan(((hidden.length + 60) * 6) / frames);
});
