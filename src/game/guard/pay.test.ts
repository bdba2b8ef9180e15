/*
 * Works a shift at the gate at nine o'clock on each of six days within one game, and compares the
 * mean pay with the hourly offer in the option table. The days share one purse, whose named
 * sources are checked at the end.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { guardGate } from '../../../test/GateGuard';

it('two hours at the gate pay a careful guard about 80 元, as the offer at its door says', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 8, gold: 100 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  const earned: number[] = [];
  for (const day of [2, 3, 4, 5, 6, 7]) {
    play.game.mgrGameTimer.setDayAndTime(day, 9 * 3600);
    // The player is rested and fed, and all dialogs are closed.
    for (const state of Object.values(E_PLAYER_STATE)) play.game.mgrPlayerState.addStateByType(state, 100);
    await play.live({ seconds: 2 });
    await play.closeAll();
    earned.push(await guardGate(play));
  }
  const mean = earned.reduce((sum, one) => sum + one, 0) / earned.length;
  console.log(earned, mean);
  const [least, most] = play.game.mgrOptions.hourToday(Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '去站岗'));
  expect(mean).toBeGreaterThan(60);
  // The offer is for one hour and the shift lasts two, so both bounds are doubled: an offer of 35
  // to 45 would demand a mean between 70 and 90.
  expect([2 * least < mean, mean < 2 * most, 2 * most < 105]).toEqual([true, true, true]);
  const sources = play.game.mgrHouseBuy.sourcesOf([3, 4, 5, 6, 7]).map(({ name }) => name);
  expect(sources, 'purse and evening name the gate for all that it has paid').toEqual(['保安']);
}, 120_000);
