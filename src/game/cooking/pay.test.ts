/*
 * Measures what cooking earns in an hour by playing two hours on each of two days and dividing the
 * gold gained by four. It does so for a beginner and for a player who has mastered the dishes.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { cookFor } from '../../../test/HomeCook';

const HOURS = 2;
const DAYS = 2;
const MORNING = 9;

it.each([
  { who: 'a beginner', practised: 0, anHour: 22 },
  { who: 'who knows every dish', practised: 20, anHour: 72 },
])('cooking for hours pays the usual wage to a player of this kind: $who', async ({ practised, anHour }) => {
  const play = await newGame({ slot: 1, day: 10, hour: MORNING, gold: 400 });
  const { mgrGameTimer, mgrICook } = play.game;
  const dishes = play.table('i_cook_cookbook_db');
  mgrICook.openExplain();
  for (const { id } of Object.values(dishes)) mgrICook.addProficiency(id, practised);
  const before = play.gold;
  for (let day = 0; day < DAYS; day++) {
    // Sets the clock back to nine on days 10 and 11, so both shifts start alike.
    mgrGameTimer.setDayAndTime(10 + day, MORNING * 3600);
    await cookFor(play, HOURS);
  }
  const earned = (play.gold - before) / (DAYS * HOURS);
  // Allows a fifth either way: a beginner's 22 may come out between 17.6 and 26.4.
  expect(earned / anHour).toBeGreaterThan(0.8);
  expect(earned / anHour).toBeLessThan(1.2);
});
