/*
 * Plays twelve shifts at each of three levels of experience and compares the mean pay with twice
 * the job's base reward. Experience and clock are set back before each shift, so that all twelve
 * begin under equal conditions.
 */
import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { sortParcels } from '../../../test/SteadySorter';

const SHIFTS = 12;

it.each([
  { title: 1, exp: 0 },
  { title: 5, exp: 2000 },
  { title: 10, exp: 12_000 },
])(
  'a steady sorter with title $title earns the usual wage of the town',
  async ({ title, exp }) => {
    const play = await newGame({ slot: 1, day: 10, hour: 8 });
    const { mgrAd, mgrJob, mgrGuide, mgrDiversion } = play.game;
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    mgrJob.setJobUsed(E_JOB_ID.diversion);
    mgrGuide.forceFinishGuide(GUIDE.sorting);
    let earned = 0;
    for (let i = 0; i < SHIFTS; i++) {
      // Undoes what the last shift changed, which could otherwise move the player to another
      // title.
      mgrDiversion.setCurExp(exp);
      expect(mgrDiversion.level).toBe(title);
      play.game.mgrGameTimer.setDayAndTime(10, 8 * 3600);
      earned += await sortParcels(play);
    }
    const usual = 2 * mgrJob.getJobConfig(E_JOB_ID.diversion, title)!.baseRewardAmount;
    // Luck still changes the result of twelve shifts by a tenth.
    expect(earned / SHIFTS / usual).toBeGreaterThan(0.7);
    // With a base reward of 50, the usual wage is 100 and the mean must lie between 70 and 120.
    expect(earned / SHIFTS / usual).toBeLessThan(1.2);
  },
  60_000,
);
