/*
 * Checks the producer's career and project rules by driving a headless game and reading back the
 * manager's state, the player's gold, the tips and the dialogs. Each test starts on a fresh
 * morning with a newly hired producer. Those about money and effects overwrite fields of the
 * running project and call the manager directly, while those about the stages let game time pass
 * and tap the real dialogs. A project must have been begun before its fields can be set.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';

const [HIRED, FIRED_AFTER] = [100, 3];
let play: Play;
/**
 * Looked up through `play` on each call, because the restart test replaces `play` halfway through
 * and must then see the new game's manager.
 */
const producer = () => play.game.mgrProducer;
const info = () => producer().getInfo()!;

/**
 * Gold starts at 0, so `play.gold` in the tests is exactly what the projects have paid.
 */
const begin = mornings({ slot: 1, day: 40, hour: 9, gold: 0 });
beforeEach(async () => {
  play = await begin();
  producer().hire(HIRED);
});
/** Finishes a project with these costs and this profit. */
function finish(input: number, profit: number): void {
  // The work has to begin first, because the next line overwrites fields of the project that this
  // call sets up.
  producer().doBeginWork();
  Object.assign(info(), { input, profit });
  producer().doGameFinish();
}

it('profits are shared and raise the next budget, and losses lower it', () => {
  finish(1_000_000, 1_020_000);
  expect(play.gold).toBe(440);
  producer().doBeginWork();
  // The gain of 20,000 adds 80,000 to the base of 1,000,000. The later loss of 50,000 takes off
  // just 50,000, which leaves 1,030,000 and costs the player no gold.
  expect(info().budget).toBe(1_080_000);
  producer().doGameFinish();
  finish(500_000, 450_000);
  producer().doBeginWork();
  producer().doBeginWork();
  expect([info().budget, play.gold]).toEqual([1_030_000, 440]);
});

it.each([
  ['three projects with a loss', [1, 1, 1], true],
  ['two of them', [1, 1], false],
  ['all the money of the level', [1_000_000], false],
  ['one 元 more than that', [1_000_001], true],
])('whether the player is fired after %s', (_, losses, bFired) => {
  // With a profit of 0 the whole input is the loss, so three losses of 1 元 test the count and a
  // single large one tests the sum.
  for (const loss of losses) finish(loss, 0);
  expect(losses.length).toBeLessThanOrEqual(FIRED_AFTER);
  expect(producer().getLv()).toBe(bFired ? 0 : 1);
  expect(play.tips.includes('你已被开除，请重新参加考试！')).toBe(bFired);
});

it('effects apply in order, only scores are scaled, and only people who are there can leave', () => {
  producer().doBeginWork();
  Object.assign(info(), { input: 1000, profit: 100 });
  // The order shows in the costs: 1000 + 1000 = 2000, then 10 percent more makes 2200; the other
  // way round it would be 2100. The factor 0.5 halves 10 and -4 but leaves money, people and
  // online income alone. Craft 1 gains two and loses one, and removing two of craft 3 changes
  // nothing, as nobody has it.
  producer().doChangeByParam(
    [
      [1, 10],
      [2, -4],
      [4, 2, 1000],
      [4, 1, 10],
      [5, 1, 50],
      [7, 1, 2],
      [7, 1, -1],
      [7, 3, -2],
      [8, 1],
    ],
    0.5,
  );
  const { score1, score2, input, profit, persons, onlineProfitOffest } = info();
  expect({ score1, score2, input, profit, people: persons.length, onlineProfit: onlineProfitOffest }).toEqual({
    score1: 5,
    score2: -2,
    input: 2200,
    profit: 150,
    people: 1,
    onlineProfit: 1,
  });
});

it('an event that ends the project comes first, then a certain one, then all others', async () => {
  await play.scene('studioDev');
  const disk = 724_011_005;
  // Entries are pairs of event and answer. Answer 2 here makes one particular event follow, and
  // answer 3 to that one the next, so the result is fixed although the method draws at random.
  info().devEvents = [[disk, 2]];
  expect(producer().getRandomEvent()).toBe(disk + 1);
  info().devEvents.push([disk + 1, 3]);
  expect(producer().getRandomEvent()).toBe(disk + 2);
});

it('an event that ends the project still ends it after a restart, and pays nothing', async () => {
  await play.scene('studioDev');
  await play.live({ seconds: 2 });
  await play.closeAll();
  producer().doDevEventHappen(724_011_007);
  await play.live({ seconds: 3 });
  // The new game shares nothing with the old one but the storage, so the ending has to come from
  // the save.
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  await play.closeAll();
  await play.open('vProducerGameDialog');
  await play.appears('vProducerAbortDialog/buttonSure', 10);
  await play.tap('vProducerAbortDialog/buttonSure');
  await play.appears('vProducerSumDialog/buttonSure', 10);
  await play.tap('vProducerSumDialog/buttonSure');
  await play.until('the town', () => play.dialogs().length === 0, 10);
  expect([producer().getInfo(), play.gold]).toEqual([null, 0]);
}, 60_000);

it('a stage that began before nine is finished, then the project waits for the next day', async () => {
  await play.scene('studioDev');
  play.game.mgrGameTimer.setDayAndTime(40, 20.9 * 3600);
  // Gives the stage at most 90 seconds and picks the first answer whenever an event offers some.
  for (let i = 0; i < 90 && play.shows('vProducerGameDialog'); i++) {
    await play.live({ seconds: 1 });
    if (play.shows('vProducerGameDialog/nodeBtns')) await play.tap('vProducerGameDialog/button1');
  }
  expect(play.tips.some((tip) => tip.startsWith('九点了'))).toBe(true);
  expect(info().flow).toBe(80);
  await play.until('the night', () => play.dialogs().some((name) => name !== 'vProducerGameDialog'), 20);
}, 60_000);

it('events of the last two projects do not happen again, and others never run out', () => {
  const seen: number[][] = [];
  for (let project = 0; project < 6; project++) {
    producer().doBeginWork();
    Object.assign(info(), { flow: 50, typeId: 1, themeId: 1, persons: [{ id: 1, uid: 1, score1: 0, score2: 0, score3: 0 }] });
    for (let i = 0; i < 9; i++) {
      const eventId = producer().getRandomEvent();
      expect(eventId).toBeGreaterThan(0);
      producer().doHireEventHappen(eventId);
    }
    const events = info().hireEvents.map(([id]) => id);
    // Runs before this project's events are pushed, so they aren't compared with themselves. The
    // sixth project is checked against the fourth and fifth; the first has nothing to be checked
    // against.
    for (const before of seen.slice(-2)) expect(events.filter((id) => before.includes(id))).toEqual([]);
    seen.push(events);
    producer().doGameFinish();
    // Makes sure that the next round starts with a job, whatever this project's result was.
    producer().hire(HIRED);
  }
});
