import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { glazeTiles, HALL_HOURS, pourSteel, sawWood } from '../../../test/HallHand';

it.each([
  { who: 'who pours steel through both furnaces', work: pourSteel, least: 55, most: 90 },
  { who: 'who buys logs, cuts round their knots and pays for each cut', work: sawWood, least: 60, most: 240 },
  { who: 'who lets the glaze swing round the mark', work: glazeTiles, least: 64, most: 150 },
])(
  '$who earns what the town pays for an hour',
  async ({ work, least, most }) => {
    const play = await newGame({ slot: 1, day: 30, hour: 8, gold: 2000 });
    play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
    const earned = (await work(play)) / HALL_HOURS;
    expect(earned).toBeGreaterThan(least);
    expect(earned).toBeLessThan(most);
  },
  60_000,
);
