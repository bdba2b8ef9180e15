/*
 * Plays five moves in one game, holds each wage against the range quoted on the phone, and then
 * compares the mean hourly wage with the usual one.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { moveHouse } from '../../../test/HouseMover';

const HOURS = 4;
/** 元 that a beginner should earn in an hour. */
const USUAL = 46;

it('a steady mover earns the usual wage for a beginner', async () => {
  const play = await newGame({ slot: 1, day: 26, hour: 9 });
  await play.closeAll();
  const { mgrGameTimer, mgrHouseMoving } = play.game;
  const pays: number[] = [];
  for (const taskId of [1, 2, 3, 4, 5]) {
    const pay = await moveHouse(play, taskId);
    pays.push(pay);
    // The quote must be for the family just moved, whatever the current task holds.
    const [least, most] = mgrHouseMoving
      .tellShare({ ...mgrHouseMoving.getCurTaskInfo()!, taskId })
      .match(/\d+/g)!
      .map(Number);
    expect(pay, 'as his phone has said').toBeGreaterThanOrEqual(least!);
    expect(pay, 'as his phone has said').toBeLessThanOrEqual(most!);
    mgrGameTimer.setDayAndTime(26, 9 * 3600);
  }
  const mean = pays.reduce((sum, pay) => sum + pay, 0) / pays.length / HOURS;
  // With 46 as the usual wage, the mean must lie between 36.8 and 55.2.
  expect(mean / USUAL).toBeGreaterThan(0.8);
  expect(mean / USUAL).toBeLessThan(1.2);
}, 60_000);
