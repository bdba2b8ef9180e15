/*
 * Plays the opening of a new game twice, once just watching and once tapping, and compares how
 * long the first call takes.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { readStory } from '../../../test/readStory';

it('tapping on the way into town brings the first call sooner', async () => {
  const seconds = async (bTaps: boolean): Promise<number> => {
    const play = await newGame();
    await play.tap('vGameRoleSelectDialog/buttonNewGame1');
    await play.appears('vStoryDialog', 30);
    await readStory(play);
    for (let waited = 0; ; waited++) {
      if (play.dialogs().includes('vMobileDialog')) return waited;
      if (waited > 60) throw new Error(`nobody calls: ${play.dialogs()}`);
      if (bTaps) await play.tap({ x: 512, y: 60 });
      // Either kind of round counts as one second; the shorter step leaves 0.35 of it for the tap.
      await play.step(bTaps ? 0.65 : 1);
    }
  };
  const [watches, taps] = [await seconds(false), await seconds(true)];
  expect(watches - taps, `${watches} and ${taps} seconds`).toBeGreaterThan(2);
});
