import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { arrive, goUp, rightWord, ring, scene, trip } from '../../../test/HouseMover';
import { PLAYER } from './mgrHouseMoving';

const HOURS = 4;
/** 元 an hour, for a beginner. */
const USUAL = 46;

it('a steady mover earns in his first days what the town pays for his hours', async () => {
  const play = await newGame({ slot: 1, day: 26, hour: 9 });
  await play.closeAll();
  const { mgrGameTimer } = play.game;
  const pays: number[] = [];
  for (const taskId of [1, 2, 3, 4, 5]) {
    const before = play.gold;
    await arrive(play, taskId, [1, PLAYER, 4]);
    await ring(play, rightWord());
    const bLeft = () => !scene().bOver && scene().houseMovingController!.getRestItems().length > 0;
    while (bLeft()) {
      await trip(play, taskId % 2 ? 'stairs' : 'lift');
      // He looks round, as people do.
      await play.live({ seconds: 4 });
      if (bLeft()) await goUp(play);
    }
    await play.appears('vHouseMovingOverDialog', 120);
    await play.live({ seconds: 1 });
    pays.push(play.gold - before);
    await play.closeAll();
    mgrGameTimer.setDayAndTime(26, 9 * 3600);
  }
  const mean = pays.reduce((sum, pay) => sum + pay, 0) / pays.length / HOURS;
  expect(mean / USUAL).toBeGreaterThan(0.8);
  expect(mean / USUAL).toBeLessThan(1.2);
}, 60_000);
