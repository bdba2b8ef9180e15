/*
 * Compares a town built at once with one built in a scene change, watching actor count and clock
 * in every frame until the HUD shows.
 */
import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';

/** Most actors that may appear in one frame; the town has 2,800. */
const A_FRAME = 200;

it('fills the town bit by bit behind the curtain, and time stands still until it is complete', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrDirector, mgrGameTimer } = play.game;
  const everybody = () => [...play.world.actorsMap.values()].map(({ name, id }) => `${name} ${id}`).sort();
  const atOnce = everybody();
  vi.spyOn(play.machine, 'isBrowser', 'get').mockReturnValue(true as never);
  mgrDirector.enterScene('vHubScene');
  await play.settle();
  const time = mgrGameTimer.getTodayTime();

  mgrDirector.warpSceneWithEffect('vGameScene');
  await play.appears('vGameScene');
  for (let there = 0; !play.shows('vHud'); await play.step(1 / 60)) {
    // Before the scene has a controller the count is 0, so the first batch of actors is measured
    // against the limit too.
    const now = play.view('vGameScene').gameController?.actorsMap.size ?? 0;
    expect(now - there).toBeLessThan(A_FRAME);
    expect(mgrGameTimer.getTodayTime()).toBe(time);
    there = now;
  }
  await play.until('the street', () => !play.shows('vWarpSceneNode'));
  expect(everybody()).toEqual(atOnce);
});
