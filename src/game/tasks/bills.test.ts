import { beforeEach, expect, it } from 'vitest';
import { sisterDebts } from '#content/tables/story/sister.story';
import { newGame, type Play } from '@/headless';
import type { TaskRecord } from './taskRecord';

/** 小满's braces: wanted on that evening, and announced three days before. */
const [BRACES, EVENING, SUM] = [606_221_020, 73, 1800];
const [HOME, AFTERWARDS] = [30_000_550, 30_000_600];

let play: Play;
/** She has paid all debts and bought the old house. */
beforeEach(async () => {
  play = await newGame({ slot: 2, day: 60, hour: 9, gold: 2000 });
  const { mgrPlot, mgrTask, mgrGameTimer } = play.game;
  for (const { baseTaskId } of sisterDebts) mgrTask.finishBaseTask(baseTaskId);
  mgrPlot.unlockNewTaskId(HOME);
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = AFTERWARDS;
  mgrPlot.unlockNewTaskId(AFTERWARDS);
  await play.closeAll();
});
/** Wakes up on that day. */
function wake(day: number): void {
  play.game.mgrGameTimer.setDayAndTime(day, 9 * 3600);
  play.game.mgrTask.tryResetRunningState();
}
async function answerCall(...answers: readonly string[]): Promise<void> {
  play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex(), 20.9 * 3600);
  play.game.mgrGameTimer.tryEndToday();
  await play.appears('vMobileDialog/nodeCall', 60);
  await play.live({ seconds: 2 });
  await play.tap('vMobileDialog/nodeCall');
  for (const answer of answers) {
    await play.appears(`vChatDialog/${answer}`, 30);
    await play.tap(`vChatDialog/${answer}`);
  }
  await play.appears('vPromptDialog', 60);
}

it('a bill is announced three days ahead, stands on the card, and is paid on its evening', async () => {
  const { mgrTask } = play.game;
  wake(EVENING - 4);
  expect(mgrTask.getDebts()).toEqual([]);
  wake(EVENING - 3);
  expect(mgrTask.tellDebts()).toBe('第73天晚上牙套1800块，已经够了');
  await play.until('the doctor calls', () => play.dialogs().includes('vMobileDialog'), 30);
  await play.closeAll();
  // The aunt has no part in it, so he is not afraid of the phone.
  expect(play.game.GameProxy.isOffered({ id: 1, name: '', Condition: 'DEBTDAYS>90&&OWES==0', effects: [] })).toBe(true);
  // The necklace has to wait, or be weighed.
  expect(mgrTask.tellProgress('买条项链，%short1600')).toBe('买条项链，1600块够了，第73天会差1400块');
  expect(mgrTask.tellRisk(1600)).toBe('第73天晚上要交1800块，买了就差1400块。求宽限，头一回要多还一成。');
  wake(EVENING - 1);
  expect(mgrTask.tellComing()).toBe('明晚牙套1800块，已经够了');
  wake(EVENING);
  play.gold = 2000;
  await answerCall('这就给', 'buttonSure');
  expect([play.gold, mgrTask.getDebts()]).toEqual([2000 - SUM, []]);
});

it('who has too little pays a week later, and a tenth more; the family goes on meanwhile', async () => {
  const { mgrTask } = play.game;
  wake(EVENING - 3);
  wake(EVENING);
  play.gold = 500;
  await answerCall('等七天，多还一成');
  expect(mgrTask.getDebts()).toMatchObject([{ amount: 1980, day: EVENING + 7 }]);
  expect(mgrTask.getMainTaskRuningState()).toBe(1);
  await play.tap('vPromptDialog/确定');
  await play.until('the morning', () => play.game.mgrGameTimer.getCurDayIndex() === EVENING + 1 && play.dialogs().length === 0, 120);
  wake(EVENING + 7);
  play.gold = 5000;
  await answerCall('这就给', 'buttonSure');
  expect([play.gold, mgrTask.isBaseTaskFinised(BRACES)]).toEqual([5000 - 1980, true]);
});

it.each([
  { who: 'a life that has its evening behind it', day: EVENING, owes: false },
  { who: 'a life that comes back on the day before', day: EVENING - 1, owes: true },
])('$who: asked for $owes', ({ day, owes }) => {
  wake(day);
  expect(play.game.mgrTask.daysUntilBill(BRACES) < 7).toBe(owes);
});

it('a bill waits while a sum of the family is the next step: nobody buys a house with it', async () => {
  const [CALL, HOUSE] = [30_000_540, 606_201_540];
  const { mgrPlot, mgrTask, mgrGameTimer, mgrDay } = play.game;
  wake(EVENING - 3);
  wake(EVENING);
  expect(mgrDay.isQuietDay()).toBe(false);
  mgrTask.resetBaseTaskId(HOUSE);
  mgrPlot.isTaskFinished = (id) => id !== CALL;
  mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = CALL;
  mgrTask.unlockBaskTaskId(HOUSE);
  play.gold = 30_000;
  await answerCall('这就给', 'buttonSure');
  expect([play.gold, mgrTask.isBaseTaskFinised(HOUSE), mgrTask.isBaseTaskFinised(BRACES)]).toEqual([6000, true, false]);
});
