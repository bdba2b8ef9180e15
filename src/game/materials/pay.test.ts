import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { glazeTiles, HALL_HOURS, pourSteel, sawWood } from '../../../test/HallHand';

const hourOf = async (work: (play: Play) => Promise<number>, seed: number): Promise<number> => {
  const play = await newGame({ slot: 1, day: 30, hour: 8, gold: 2000, seed });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  return (await work(play)) / HALL_HOURS;
};

// The saw is played on three afternoons, because luck with the logs makes one bring up to three times as much as another.
it.each([
  { who: 'who follows the marks in the steel hall', work: pourSteel, afternoons: 1, least: 76, most: 95 },
  // The sign at the door promises 50 元 to players who work slowly.
  { who: 'who reads the marks there for ten seconds', work: (play: Play) => pourSteel(play, 10), afternoons: 1, least: 50, most: 76 },
  { who: 'who buys logs, cuts round their knots and pays for each cut', work: sawWood, afternoons: 3, least: 60, most: 130 },
  { who: 'who lets the glaze swing round the mark', work: glazeTiles, afternoons: 1, least: 64, most: 150 },
])(
  'a player $who earns what the town pays for an hour',
  async ({ work, afternoons, least, most }) => {
    let earned = 0;
    for (let seed = 1; seed <= afternoons; seed++) earned += (await hourOf(work, seed)) / afternoons;
    expect(earned).toBeGreaterThan(least);
    expect(earned).toBeLessThan(most);
  },
  60_000,
);
