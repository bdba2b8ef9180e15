/*
 * Checks that what `mgrNight.tellTonight()` predicts agrees with what then happens. The tests
 * start a headless game, set up a bed and the player's state, and read the forecast before the day
 * ends. Regular expressions take the numbers or hints out of that text, and they are compared with
 * the state after the night, with the hotel cards or with the buttons shown. Arrays of state keep
 * one order throughout: mood, fullness, health and, where money matters, gold.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { numberIn, risen, rising, states } from '../../../test/Promised';
import { answerCall, readStory } from '../../../test/readStory';
import type { vHotelRoomCard } from './views/vHotelRoomCard';

/**
 * These are levels in the morning, not changes. The gaps are full-width spaces, which `\S`
 * excludes, so each group ends at its gap.
 */
const PROMISE = /明早七点：\n心态(\S+)　饱腹(\S+)　健康(\S+)/;
/** 元 that chance may take or give: 口袋−160到+200块. */
const PURSE = /口袋(\S+)块/;
/** 元 that a thief may take. */
const THIEF = /丢(\S+?)块/;
/**
 * Both ends are inclusive.
 */
type Span = [least: number, most: number];
/**
 * Missing text counts as no change, and a single number gives a span with equal ends. With `sign`
 * −1 a loss of 20~50 becomes −20 and −50, which the sorting turns into [−50, −20].
 */
const spanOf = (text = '0', sign = 1): Span => {
  const ends = text.split(/到|~/).map((end) => sign * numberIn(end));
  return [Math.min(...ends), Math.max(...ends)];
};
/** Changes that the dark screen names after a night: 心态+3. */
const GIVEN = /(心态|饱腹|健康) ?([+−-]?\d+)/g;
const hotel =
  (grade: number) =>
  ({ game }: Play) =>
    game.mgrHotel.book(grade);
/**
 * Only the getter is replaced, so no rent is paid and no lease is recorded.
 */
const rented =
  (grade: number) =>
  ({ game }: Play) =>
    Object.assign(game.mgrRentHouse, { getRentHoseId: () => grade });
/**
 * Leaves the player without a bed. It is a named constant because the test below compares `bed`
 * with it by identity.
 */
const bench = () => {};
/**
 * The tent is chosen only while the player has no place of their own, so nothing may be booked
 * along with it.
 */
const tent = ({ game }: Play) => Object.assign(game.mgrCataclysm2, { isAterCataclysm: () => true });
/**
 * The shelter for this night is picked by the area's name alone, so the player needn't be moved.
 */
const sty = ({ game }: Play) => Object.assign(game.mgrGame, { getCurInArea: () => ({ name: 'AreaPigFarm' }) });
const ownHouse = ({ game }: Play) =>
  Object.assign(game.mgrHouseBuy, { isHaveHouseType: (type: number) => type === 1, getHaveHouseIdByType: () => 1 });

// `chance` is the value forced on the random draws: 0 brings the sleepless, robbed and eventful
// nights, higher values the quiet ones.
it.each([
  { slot: 1, hour: 17.2, bed: hotel(1), night: 'quiet', chance: 0.99 },
  { slot: 1, hour: 20.5, bed: hotel(3), night: 'sleepless', chance: 0 },
  { slot: 2, hour: 20.5, bed: hotel(1), night: 'sleepless', chance: 0 },
  { slot: 2, hour: 20.5, bed: rented(1), night: 'sleepless', chance: 0 },
  { slot: 2, hour: 18, bed: rented(3), night: 'quiet', chance: 0.99 },
  { slot: 2, hour: 18, bed: hotel(2), night: 'quiet', chance: 0.99 },
  { slot: 2, hour: 19, bed: bench, night: 'quiet', chance: 0.99 },
  { slot: 1, hour: 19, bed: bench, night: 'robbed', chance: 0 },
  { slot: 1, hour: 20, bed: tent, night: 'quiet', chance: 0.5 },
  { slot: 1, hour: 20, bed: sty, night: 'quiet', chance: 0.5 },
  { slot: 1, hour: 20, bed: ownHouse, night: 'eventful', chance: 0 },
] as const)(
  'in life $slot a player who ends the day at $hour wakes up after a $night night as predicted',
  async ({ slot, hour, bed, night, chance }) => {
    const play = await newGame({ slot, day: 5, hour, gold: 400 });
    const { mgrNight, mgrGameTimer, mgrPlot } = play.game;
    mgrPlot.isSeriesTaskCanStart = () => false;
    play.closeAll();
    bed(play);
    const read = () => [play.body.feel, play.body.full, play.body.healthy, play.gold];
    // Read after the bed is arranged, so that whatever the bed cost is not counted as a change of
    // the night.
    const before = read();
    const told = mgrNight.tellTonight();
    // Turns the three predicted levels into changes: a mood of 58到61 from 50 becomes [8, 11]. The
    // purse text already names a change, and without it the span is [0, 0].
    const promised = [
      ...PROMISE.exec(told)!
        .slice(1)
        .map((text, i) => spanOf(text).map((level) => level - before[i]!) as Span),
      spanOf(PURSE.exec(told)?.[1]),
    ];
    // A thief may also stay away, so the span runs from the greatest loss up to 0: 丢20~50块 gives
    // [−50, 0].
    const [, stolen] = THIEF.exec(told) ?? [];
    if (stolen) promised[3] = [spanOf(stolen, -1)[0], 0];
    mgrGameTimer.tryEndToday();
    // The evening's hours are already taken off here, while the night has given nothing yet. The
    // difference to the morning is thus the bed's share.
    const atNine = read();
    let words = '';
    await play.until(
      'the next morning',
      () => {
        // Repeated on each pass, because the night draws at moments that the test doesn't know.
        play.machine.force(chance, chance, chance, chance);
        // Only a player who watches the night can have a bad one.
        const ways = night === 'quiet' ? ['vPromptDialog/确定', 'buttonSkip'] : ['vPromptDialog/确定'];
        const way = ways.find((button) => play.shows(button));
        if (way) void play.tap(way);
        // Keeps the first matching text, since the dark screen is gone by the time the morning is
        // checked.
        words ||= play.texts().find((text) => /养回来|心态 .*健康 /.test(text)) ?? '';
        return mgrGameTimer.getCurDayIndex() === 6;
      },
      120,
    );
    const changes = read().map((now, i) => now - before[i]!);
    expect(
      changes.every((change, i) => promised[i]![0] <= change && change <= promised[i]![1]),
      `${changes} of ${promised.join(' ')}: ${told}`,
    ).toBe(true);
    // A night awake is the worst that the forecast allows for, so here the lower ends must be met
    // exactly, not just kept within.
    if (night === 'sleepless') expect(changes.slice(0, 3)).toEqual(promised.slice(0, 3).map(([least]) => least));
    if (night === 'robbed') expect(changes[3]).toBeLessThan(0);
    play.closeAll();
    const given = read().map((now, i) => now - atNine[i]!);
    expect(words !== '', 'the dark tells of it').toBe(night === 'sleepless' || (night === 'quiet' && bed === bench));
    // `states` has the same order as `read`, so the position of a name finds its change.
    for (const [, state, change] of words.matchAll(GIVEN)) expect(numberIn(change!), words).toBe(given[states.indexOf(state as '心态')]);
    expect(await rising(play), 'what the bed has given rises over his head in the morning').toEqual(risen(given));
  },
);

it.each([
  { gold: 700, says: /还清了，(心态\+\d+)。/ },
  { gold: 40, says: /接完电话，(心态\+\d+)。/ },
])("a player with $gold 元 reads what the aunt's call does to the mood, and the night gives what was predicted", async ({ gold, says }) => {
  // The plot task that brings the aunt's call. It is both unlocked and reported as the current
  // main task below.
  const FIRST_SUM = 30_000_120;
  const play = await newGame({ slot: 2, day: 6, hour: 20, gold });
  const { mgrHotel, mgrDay, mgrNight, mgrGameTimer, mgrPlot, mgrTask } = play.game;
  mgrHotel.book(3);
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPlot.unlockNewTaskId(FIRST_SUM);
  mgrTask.getMainTaskPoltTaskId = () => FIRST_SUM;
  play.body.feel = 40;
  const told = mgrNight.tellTonight();
  // The forecast leaves out what the call does to the mood, so that amount is subtracted before
  // the comparison with the predicted span.
  expect(told).toContain('接完电话，心情另算。');
  mgrDay.goToBed();
  await answerCall(play);
  await readStory(play);
  await play.appears('vPromptDialog/确定');
  const [, named = ''] = says.exec(play.texts().join()) ?? [];
  // Taken after the call but before the night is confirmed, to keep the call's effect apart from
  // the bed's.
  const atBedtime = play.body.feel;
  await play.tap('vPromptDialog/确定');
  await play.until('the next morning', () => mgrGameTimer.getCurDayIndex() === 7, 120);
  const { feel } = play.body;
  const [least, most] = spanOf(PROMISE.exec(told)![1]);
  expect(feel - numberIn(named)).toBeGreaterThanOrEqual(least);
  expect(feel - numberIn(named)).toBeLessThanOrEqual(most);
  // Only mood is compared, because `risen` gets just the one value below.
  const morning = [...(await rising(play))].filter((text) => text.startsWith(states[0]));
  expect(morning, 'what rises in the morning is of the bed alone').toEqual([...risen([feel - atBedtime])]);
});

it('the hotel and the end of the day name the same numbers for the same bed', async () => {
  const play = await newGame({ slot: 1, day: 5, hour: 18, gold: 400 });
  await play.open('vHotelDialog');
  const { labelFeel, labelFull, labelHealth } = play.view('vHotelDialog').nodeRooms.children[0] as vHotelRoomCard;
  const inn = [labelFeel, labelFull, labelHealth].map(({ string }) => spanOf(string));
  // Grade 1 matches the first card read above, as the dialog adds its cards in order of grade.
  play.game.mgrHotel.book(1);
  Object.assign(play.body, { feel: 50, full: 50, healthy: 50 });
  // The three hours until nine cost the same fullness wherever the player sleeps.
  const evening = play.game.mgrPlayerState.foreseeRest(21 - play.game.mgrGameTimer.getHour());
  const told = play.game.mgrNight.tellTonight();
  // `evening[1]` is negative, while the text prints its own minus sign, hence the negation.
  expect(told).toContain(`歇到晚上九点，饱腹−${-evening[1]!}`);
  const morning = PROMISE.exec(told)!
    .slice(1)
    .map((text) => spanOf(text));
  // The cards name the gains of the night alone, so the evening's change is added to them: 50 +
  // evening + gain.
  expect(morning).toEqual(inn.map((span, i) => span.map((gain) => 50 + evening[i]! + gain)));
});

it('a player who would go to bed hungry is told of the food in the bag', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 18, gold: 400 });
  const [BUN, NOODLES] = [104_001_001, 104_001_014];
  const { mgrNight, mgrBag } = play.game;
  const told = () => /包里有(.*?)，/.exec(mgrNight.tellTonight())?.[1];
  // Takes all food out of the bag first, so that only the two items added below can be named.
  for (const id of Object.keys(play.table('food_db')).map(Number)) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), '');
  play.body.full = 20;
  const empty = told();
  for (const id of [BUN, NOODLES]) mgrBag.addItemAmount(id, 1, '');
  const hungry = told();
  // After three more hours, at nine, the player is hungry.
  play.body.full = 53;
  // The forecast must look at the hunger at nine: 53 is enough now, but not by then.
  const later = told();
  play.body.full = 70;
  // With both foods in the bag only the noodles are named. `undefined` means that the text has no
  // such hint.
  expect({ empty, hungry, later, afterwards: told() }).toEqual({ empty: undefined, hungry: '汤面', later: '汤面', afterwards: undefined });
});

it('a player who lies down hungry at home is told of the supper that waits', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 18, gold: 700 });
  const { mgrAtHome, mgrNight, mgrPlot, mgrRentHouse } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrRentHouse.rentHose(1);
  const told = (full: number) => {
    play.body.full = full;
    return mgrNight.tellTonight().includes('晚饭还没吃，吃了再睡');
  };
  // Read before the room is opened, because the supper is mentioned only to a player who is at
  // home.
  const inTheStreet = told(20);
  await play.open('vOwnRoomDialog');
  const atHome = [0, 20, 90].map(told);
  mgrAtHome.eat(mgrAtHome.getCourses([])[0]!);
  // The last reading is hungry again at 20, so it is the eaten meal, not fullness, that silences
  // the hint.
  expect({ inTheStreet, atHome, afterwards: told(20) }).toEqual({ inTheStreet: false, atHome: [true, true, false], afterwards: false });
});

it('a player who would go to bed hungry without food is led to a stall, if they can pay', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 17, gold: 20 });
  const { mgrHud, mgrHotel } = play.game;
  mgrHotel.setTodaySelectType(1);
  const ways = [];
  // Too poor, not hungry, then both hungry and able to pay. The last case must stay last, because
  // its dialog is left open for the tap after the loop.
  for (const [gold, full] of [
    [1, 20],
    [20, 90],
    [20, 20],
  ] as const) {
    play.gold = gold;
    play.body.full = full;
    mgrHud.endToday();
    await play.step(1);
    ways.push(play.shows('vPromptDialog/去买个包子'));
    if (!ways.at(-1)) play.closeAll();
  }
  await play.tap('vPromptDialog/去买个包子');
  await play.appears('vStoryDialog/买包子', 60);
  expect(ways).toEqual([false, false, true]);
});

it.each([
  { full: 4, faints: true },
  { full: 40, faints: false },
])('a player who goes to bed with fullness $full is told about the hospital if they will faint: $faints', async ({ full, faints }) => {
  const play = await newGame({ slot: 1, day: 30, hour: 17.5, gold: 400 });
  const { mgrDay, mgrHotel, mgrNight, mgrPlayerState } = play.game;
  mgrHotel.book(1);
  play.body.full = full;
  const told = mgrNight.tellTonight();
  // The two texts exclude each other: a forecast with the hospital names no levels for the
  // morning.
  expect([told.includes('得先去医院，治一样20块'), told.includes('明早七点')]).toEqual([faints, !faints]);
  mgrDay.goToBed();
  expect(mgrPlayerState.bInEmergency).toBe(faints);
});
