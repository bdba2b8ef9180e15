/*
 * Measures the pay of a steady player at four stages of the station and fails when it strays too
 * far from the usual sum.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { keepStation } from '../../../test/StationClerk';

it.each([
  { level: 1, shelves: 1, machine: 0, usual: 52 },
  { level: 4, shelves: 2, machine: 1, usual: 77 },
  { level: 7, shelves: 4, machine: 2, usual: 115 },
  { level: 10, shelves: 5, machine: 3, usual: 170 },
])(
  'a steady player at a station of level $level earns about what the town pays for these hours',
  async ({ level, shelves, machine, usual }) => {
    const play = await newGame({ slot: 1, day: 14, hour: 11, gold: 1000 });
    play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
    const { mgrExpress } = play.game;
    mgrExpress.beginJob();
    mgrExpress.finishJob();
    while (mgrExpress.getCurLv() < level) mgrExpress.addLevel();
    // One shelf needs no upgrade, so the loop starts at 2 and does nothing in the first row.
    for (let id = 2; id <= shelves; id++) mgrExpress.upgradeShelves(id, false, true);
    if (machine > 0) mgrExpress.upgradeMachine(machine, false, true);
    for (const id of [2, 3, 4]) mgrExpress.signArea(id, false, true);
    // The result is a share of the usual sum. At level 4, with 77, earnings between 61.6 and 100.1
    // pass.
    const part = (await keepStation(play)) / usual;
    expect(part).toBeGreaterThan(0.8);
    expect(part).toBeLessThan(1.3);
  },
  60_000,
);
