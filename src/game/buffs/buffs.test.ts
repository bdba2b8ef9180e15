/*
 * Plays a headless game to check how long buffs last, what they add to wages and speed, where they
 * come from and which umbrella the player holds. The tests before the umbrella one share a single
 * game, whose clock and buffs carry over from case to case. So a case sets the clock itself and
 * leaves its buff removed.
 */
import { beforeAll, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { readStory } from '../../../test/readStory';
import { readTables } from '../../../tools/tables/readTables';

/**
 * Ids of rows in `buff_db`, while the next line holds kinds of buff, the `type` of such a row.
 */
const [COFFEE, CAT, TIDY, STRONG_HANDS] = [704002001, 6, 704002202, 704002108];
const [SPEED, BRICKS] = [1, 8];

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 3, hour: 18 });
});

// `now` is the game hours left at 18:00 on day 3; `soon` and `over` are pairs of day and hour.
// Coffee's two hours end at exactly 20:00, where 0 is left and the buff already counts as over.
it.each([
  { buff: COFFEE, lasts: 'its two hours', now: 2, soon: [3, 19.9], over: [3, 20] },
  { buff: CAT, lasts: 'into the next morning', now: 12, soon: [4, 5.9], over: [4, 7] },
  { buff: STRONG_HANDS, lasts: 'until midnight, however late it began', now: 6, soon: [3, 20.9], over: [4, 7] },
  { buff: TIDY, lasts: 'as long as it is worn', now: 7500 / HOUR, soon: [40, 12], over: null },
] as const)('a buff lasts $lasts', ({ buff, now, soon, over }) => {
  const { mgrBuff, mgrGameTimer } = play.game;
  // Moves the clock, then asks for the active buffs, which also deletes the entries that are over.
  const at = ([day, hour]: readonly [number, number]) => {
    mgrGameTimer.setDayAndTime(day, hour * HOUR);
    return mgrBuff.getBuffsByType().includes(buff);
  };
  // The clock must be set before `addBuff`, which takes the current time as the start.
  at([3, 18]);
  mgrBuff.addBuff(buff);
  expect(mgrBuff.getBuffLeftTime(buff).left / HOUR).toBeCloseTo(now);
  expect(at(soon)).toBe(true);
  if (over) expect(at(over)).toBe(false);
  else mgrBuff.removeBuff(buff);
  // Max 1000 belongs to a buff without an entry. One that is over but not yet deleted would still
  // report its own length.
  expect(mgrBuff.getBuffLeftTime(buff)).toEqual({ left: 0, max: 1000 });
});

it('buffs for one job raise only its wage, add up with buffs for all jobs, and last through a restart', () => {
  const { mgrBuff, mgrGameTimer, mgrGameRole } = play.game;
  mgrGameTimer.setDayAndTime(3, 8 * HOUR);
  for (const buff of [STRONG_HANDS, TIDY, COFFEE]) mgrBuff.addBuff(buff);
  mgrGameRole.loadRoleManagers();
  // On bricks 8% for that job and 2% for all jobs make 110; other work gets just the 2%.
  expect({
    bricks: mgrBuff.getSalaryAfaterBuff(BRICKS, 100),
    otherWork: mgrBuff.getSalaryAfaterBuff(9, 100),
    speed: mgrBuff.calcBuffValue(100, [SPEED]),
  }).toEqual({ bricks: 110, otherWork: 102, speed: 110 });
});

it('every buff is given by something in the game', async () => {
  const { mgrBuff } = play.game;
  const BIG_FISH = 704_002_003;
  // These ids are exempt from the search through the tables below.
  const forVideosOrSupper = [mgrBuff.adSpeedBuffId, mgrBuff.deliveryBuffId, mgrBuff.umbrellaBuffId, BIG_FISH];
  const sources = await readTables();
  // An id counts as given if it stands as a whole run of digits anywhere in another table, even
  // inside a text.
  const given = new Set(JSON.stringify(sources.filter(({ name }) => name !== 'buff_db').map(({ rows }) => rows)).match(/\d+/g));
  const buffs = sources.flatMap(({ name, rows }) => (name === 'buff_db' ? (rows as { id: number; name: string }[]) : []));
  expect(buffs.filter(({ id }) => !given.has(String(id)) && !forVideosOrSupper.includes(id)).map(({ name }) => name)).toEqual([]);
});

it.each([
  { who: '婷儿', storyId: 314_033_012, umbrella: 'umbrellaTinger' },
  { who: '雨烟', storyId: 314_013_012, umbrella: 'umbrellaRain' },
])('a player who walks with $who in the rain holds her umbrella', async ({ storyId, umbrella }) => {
  const rainy = await newGame({ slot: 1, day: 16, hour: 10 });
  // Rain is forced, so the result doesn't depend on the weather of that day.
  rainy.game.mgrWeather.isRain = () => true;
  await rainy.open('vStoryDialog', { storyId });
  await readStory(rainy);
  await rainy.live({ seconds: 1 });
  expect(rainy.world.role!.spine!.getCurAnimation()).toBe(umbrella);
});
