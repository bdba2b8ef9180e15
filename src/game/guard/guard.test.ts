import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { closePage, reopen } from '../../../test/closedPage';
import { choose, readStory } from '../../../test/readStory';
import { mornings } from '../../../test/sameMorning';
import { onNoScreen, Townsman } from '../../../test/Townsman';

let play: Play;
const guard = () => play.game.mgrSecurityGuard;

const begin = mornings({ slot: 1, day: 26, hour: 10, gold: 100 });
beforeEach(async () => {
  play = await begin();
});

// ——— the examination

const answer = async (letters: string) => {
  for (const [i, letter] of [...letters].entries()) await play.tap(`vSecurityGuardNerverTestDialog/buttonQuestion${i + 1}_answer${letter}`);
};

it('a player who passes both exams becomes a guard and can begin the first shift at once', async () => {
  await new Townsman(onNoScreen(play)).ask('BuildingSecurityCompany', '应聘[50块]');
  await play.tap('buttonSure');
  expect(play.tips.at(-1)).toBe('请选择');
  await play.tap('buttonSelect1');
  await play.tap('buttonSelect3');
  await play.tap('buttonSure');
  await play.appears('vSecurityGuardNerverTestDialog');
  await play.settle();
  await answer('ABBABBAAB');
  expect(play.shows('vSecurityGuardNerverTestDialog/buttonSure')).toBe(false);
  await play.tap('vSecurityGuardNerverTestDialog/buttonQuestion10_answerB');
  await play.step(0.6);
  expect(play.texts()).toContain('胆子够了。剩下的，是别吓着别人。');
  expect(guard().isUnlocked()).toBe(false);
  await play.tap('vSecurityGuardNerverTestDialog/buttonSure');
  expect(guard().isUnlocked()).toBe(true);
  await readStory(play);
  await choose(play, '去站岗');
  await play.appears('vSecurityPostTaskReceiveDialog');
});

it('closing the page during the exam costs no second fee', async () => {
  await new Townsman(onNoScreen(play)).ask('BuildingSecurityCompany', '应聘[50块]');
  await play.appears('vSecurityGuardDetailTestDialog/buttonSure');
  play = await reopen(closePage(play));
  await play.appears('vSecurityGuardDetailTestDialog/buttonSure', 20);
  expect(play.gold).toBe(50);
  guard().submitCarefulTest(0);
  play = await reopen(closePage(play));
  await play.live({ seconds: 4 });
  expect(play.shows('vSecurityGuardDetailTestDialog')).toBe(false);
});

it.each([
  ['looked too quickly', () => guard().submitCarefulTest(0)],
  ['trembles', () => guard().submitCourageTestScore(39)],
])('a player who %s fails the exam and is told why', async (_who, hand) => {
  hand();
  await play.appears('vStoryDialog');
  expect([guard().isUnlocked(), play.shows('vSecurityGuardNerverTestDialog')]).toEqual([false, false]);
});

// ——— a patrol

const PATROL = 1;
const at = (hour: number) => play.game.mgrGameTimer.setDayAndTime(26, hour * 3600);

it.each([
  [7.9, false],
  [8, true],
  [18.9, true],
  [19, false],
])('whether a patrol can begin at %s o’clock: %s', (hour, may) => {
  at(hour);
  expect([guard().acceptJob(PATROL), guard().isWorking()]).toEqual([may, may]);
});

it('a patrol pays once, after two hours, for all that was done in it', () => {
  guard().finishWarnTanfan();
  const before = play.gold;
  guard().acceptJob(PATROL);
  guard().finishWarnTanfan();
  guard().finishPostTicket();
  guard().finisCatchThief();
  at(11.9);
  guard().tryFinishJob();
  expect([guard().isWorking(), play.gold]).toEqual([true, before]);
  at(12.1);
  for (let i = 0; i < 3; i++) guard().tryFinishJob();
  // 50 for the patrol, 10 for each of two cases, 40 for the thief.
  expect({ working: guard().isWorking(), goldGained: play.gold - before, profit: guard().getJobProfit() }).toEqual({
    working: false,
    goldGained: 90,
    profit: 90,
  });
});

it('a patrol that ends early pays for the time walked', () => {
  const before = play.gold;
  guard().acceptJob(PATROL);
  at(11);
  guard().endPatrol();
  at(20);
  guard().tryFinishJob();
  expect([guard().isWorking(), play.gold - before]).toEqual([false, 15]);
});

it.each([
  { hours: 0.1, counts: false },
  { hours: 1, counts: true },
])('whether a patrol without a case counts as a shift after $hours hours: $counts', ({ hours, counts }) => {
  guard().acceptJob(PATROL);
  at(10 + hours);
  guard().endPatrol();
  expect(play.game.mgrJob.hasWorkedToday(E_JOB_ID.securityStaff)).toBe(counts);
});

it('a guard on patrol can begin no other guard job', () => {
  guard().unlockSecurityGuardJob();
  guard().acceptJob(PATROL);
  expect([guard().mayBegin(PATROL), guard().openPost()]).toEqual([false, false]);
});
