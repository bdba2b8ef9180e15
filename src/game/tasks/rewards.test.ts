import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const GOLD = 2;

it.each([{ bWritten: true }, { bWritten: false }])(
  'pays an achievement once when the page dies right after it (written: $bWritten)',
  async ({ bWritten }) => {
    let play = await newGame({ slot: 1, day: 2, gold: 0 });
    const row = Object.values(play.table('achievement_db')).find(({ rewards }) => rewards.some(([id]) => id === GOLD))!;
    const reward = row.rewards.find(([id]) => id === GOLD)![1];
    play.game.mgrTask.finishBaseTask(row.baseTaskId);
    play.game.mgrRecord.forceRecord();
    expect([play.game.mgrAchievement.obtainAchievement(row.id), play.game.mgrAchievement.obtainAchievement(row.id)]).toEqual([true, false]);
    if (bWritten) play.game.mgrRecord.forceRecord();

    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    expect(play.game.mgrAchievement.obtainAchievement(row.id)).toBe(!bWritten);
    expect(play.gold).toBe(reward);
  },
);

it('knows what the player is called in each trade', async () => {
  const { game } = await newGame({ slot: 1 });
  const titles = game.mgrTask.tellProgress('%brick_l|%diversion_l|%stall_l|%express_l').split('|');
  expect([titles.length, titles.filter((title) => !title || title.startsWith('%'))]).toEqual([4, []]);
});
