/*
 * Plays through the claiming of achievements in a headless game, with saves and restarts at chosen
 * moments. A restart is a new game on the storage of the old one, so only what forceRecord wrote
 * before it can come back. Each test takes its rows from the tables rather than fixed ids,
 * finishes their base tasks through mgrTask, and then claims, announces or taps.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const GOLD = 2;

it.each([{ bWritten: true }, { bWritten: false }])(
  'an achievement pays its reward once, even if the game closes right afterwards (saved before: $bWritten)',
  async ({ bWritten }) => {
    let play = await newGame({ slot: 1, day: 2, gold: 0 });
    const row = Object.values(play.table('achievement_db')).find(({ rewards }) => rewards.some(([id]) => id === GOLD))!;
    const reward = row.rewards.find(([id]) => id === GOLD)![1];
    play.game.mgrTask.finishBaseTask(row.baseTaskId);
    // Saves the finished task in both cases, so that the two runs differ only in whether the claim
    // itself was saved.
    play.game.mgrRecord.forceRecord();
    expect([play.game.mgrAchievement.obtainAchievement(row.id), play.game.mgrAchievement.obtainAchievement(row.id)]).toEqual([true, false]);
    if (bWritten) play.game.mgrRecord.forceRecord();

    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    // If the claim was saved, the gold was saved with it and a third claim fails. If not, both are
    // lost and the claim works again. Either way the purse holds the reward exactly once.
    expect(play.game.mgrAchievement.obtainAchievement(row.id)).toBe(!bWritten);
    expect(play.gold).toBe(reward);
  },
);

it('the player is told of an achievement once, even if the game closes before that', async () => {
  let play = await newGame({ slot: 1, day: 2 });
  play.game.mgrTask.finishBaseTask(Object.values(play.table('achievement_db'))[0]!.baseTaskId);
  const told: boolean[] = [];
  for (let i = 0; i < 3; i++) {
    play.game.mgrRecord.forceRecord();
    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    // Round 0 only loads the game and closes it untold. Round 1 tells the player, and the save at
    // the start of round 2 keeps that.
    if (i > 0) told.push(play.game.mgrAchievement.tryShowAchievementTip());
  }
  expect(told).toEqual([true, false]);
});

it('the text of a task can show the title of the player in each trade', async () => {
  const { game } = await newGame({ slot: 1 });
  const titles = game.mgrTask.tellProgress('%brick_l|%diversion_l|%stall_l|%express_l').split('|');
  expect([titles.length, titles.filter((title) => !title || title.startsWith('%'))]).toEqual([4, []]);
});

it('rewards of achievements can be claimed one after the other, without a dialog in between', async () => {
  const play = await newGame({ slot: 1, day: 30, gold: 0 });
  const { mgrTask } = play.game;
  const things = play.table('item_template_db');
  const rows = Object.values(play.table('achievement_db')).filter(({ type }) => type !== 'HIDE');
  const waiting = [rows.find(({ rewards }) => rewards[0]![0] === GOLD)!, rows.find(({ rewards }) => rewards[0]![0] !== GOLD)!];
  for (const { baseTaskId } of waiting) mgrTask.finishBaseTask(baseTaskId);
  play.closeAll();
  await play.open('vAchievementSystemDialog');
  await play.tap('vAchievementSystemDialog/领取');
  await play.tap('vAchievementSystemDialog/领取');
  expect(play.dialogs()).toEqual(['vAchievementSystemDialog']);
  const told = waiting.map(({ rewards: [reward] }) => `${things[reward![0]]!.name}+${reward![1]}`);
  expect(play.tips).toEqual(expect.arrayContaining(told));
});
