/*
 * Plays the quarrel dialog in a headless game, from the first reproach to the result and the
 * closing of the page. Some tests open the dialog directly with a stage id and answer by kind of
 * option; another goes through `findQuarrel` and `coax` to check when a quarrel comes at all.
 * Results are read from three sides: the result node on the page, the task events sent, and the
 * dialogs still open. Internal fields such as the remaining time are reached through the open
 * view.
 */
import { expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';

const view = 'vLoversQuarrelDialog';
const YUYAN = 18;
const [FORTY_MINUTES, HALF_BUN, THIRSTY, UMBRELLA] = [1, 4, 6, 7];
/**
 * The same numbers as `type` in the table of options. They are also the last digit of an option's
 * id, which `answer` relies on.
 */
const [GOOD, BAD, NEUTRAL] = [1, 2, 3];

async function quarrel(context = { stageId: HALF_BUN }) {
  const play = await newGame({ slot: 1, day: 50, hour: 12 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  const events: string[] = [];
  // The spy replaces `commitData`, so events are only noted down and no task moves on because of
  // them.
  vi.spyOn(play.game.mgrTask, 'commitData').mockImplementation((event) => void events.push(event));
  await play.open(view, context);
  return { play, events: () => events.filter((event) => /QUARREL|COAXED/.test(event)) };
}
/** Taps the answer of the kind `type`. The buttons are in a different order each time. */
async function answer(play: Play, type: number): Promise<void> {
  // The options must be read after the buttons are there, since each round brings new ones. If the
  // ids end in 3, 1 and 2, a bad answer is at index 2 and the tap goes to `buttonOption3`.
  await play.appears(`${view}/buttonOption1`, 20);
  const { curOptionIds } = Reflect.get(globalThis, view) as { curOptionIds: number[] };
  await play.tap(`${view}/buttonOption${1 + curOptionIds.findIndex((id) => id % 10 === type)}`);
}

// Three answers of one kind decide the quarrel, and they needn't be in a row: the good one in the
// second case doesn't reset the bad ones. With two good, two bad and one neutral, neither side
// gets to three, and the fifth round ends it. Only a win sends the coaxing event as well.
it.each([
  { what: 'three good answers', answers: [GOOD, GOOD, GOOD], mark: 'nodeResult1', sent: ['MSG_FINISH_LOVE_QUARREL', 'MSG_COAXED_GOOD_OPPOSITE'] },
  { what: 'three bad ones', answers: [BAD, GOOD, BAD, BAD], mark: 'nodeResult2', sent: ['MSG_FINISH_LOVE_QUARREL'] },
  { what: 'five rounds', answers: [GOOD, BAD, NEUTRAL, BAD, GOOD], mark: 'nodeResult3', sent: ['MSG_FINISH_LOVE_QUARREL'] },
])('a quarrel ends after $what, and closes', async ({ answers, mark, sent }) => {
  const { play, events } = await quarrel();
  for (const type of answers) await answer(play, type);
  await play.appears(`${view}/${mark}`, 20);
  await play.live({ seconds: 4 });
  expect([events(), play.dialogs()]).toEqual([sent, []]);
});

it('a quarrel is lost when its time runs out, even if the last good answer has yet to take effect', async () => {
  const { play, events } = await quarrel();
  for (const type of [GOOD, GOOD, GOOD]) await answer(play, type);
  const dialog = Reflect.get(globalThis, view) as { restTime: number; herHPHurtCount: number };
  await play.live({ seconds: 4 });
  // The third good answer is given, but its effect is still on the way. Cutting the time to 0.2
  // ends the quarrel first: the count stays at 2, and no coaxing event follows.
  dialog.restTime = 0.2;
  await play.appears(`${view}/nodeResult2`, 2);
  await play.live({ seconds: 1.5 });
  expect([dialog.herHPHurtCount, play.texts().includes('0')]).toEqual([2, true]);
  await play.live({ seconds: 4 });
  expect([events(), play.dialogs()]).toEqual([['MSG_FINISH_LOVE_QUARREL'], []]);
});

it('a quarrel comes only to a couple, when the heroine is angry, and never the same twice within a fortnight', async () => {
  const play = await newGame({ slot: 1, day: 50, hour: 12 });
  const { mgrLove, mgrGameTimer } = play.game;
  const [ANGRY, HAPPY] = [1, 2] as const;
  const stands = () => mgrLove.findQuarrel(YUYAN)?.id;
  // The tests write the mood into this object, so it must be the live record and not a copy.
  const info = mgrLove.getLoverInfo(YUYAN)!;
  info.mood = ANGRY;
  mgrLove._debugSetLoveStage(YUYAN, 3);
  expect(stands()).toBeUndefined();
  // At stage 3 an angry heroine had no quarrel. Only the stage has changed here, so it alone makes
  // the difference.
  mgrLove._debugSetLoveStage(YUYAN, 5);
  expect(stands()).toBe(HALF_BUN);
  mgrLove.coax(YUYAN);
  await play.settle();
  // Closing the page now would not use up the quarrel.
  expect([play.dialogs(), stands()]).toEqual([[view], HALF_BUN]);
  for (const type of [GOOD, GOOD, GOOD]) await answer(play, type);
  await play.appears(`${view}/nodeResult1`, 20);
  expect(info.mood).toBe(HAPPY);
  await play.until('the end', () => !play.dialogs().includes(view), 20);
  info.mood = ANGRY;
  // The first quarrel was used up on day 50, so the next one stands at once, on the same day.
  expect(stands()).toBe(UMBRELLA);
  mgrGameTimer.setDayAndTime(52, 43_200);
  mgrLove.coax(YUYAN);
  await play.settle();
  // Leaves the second quarrel without an answer. It counts as used all the same, and nothing is
  // left for day 52.
  play.view(view).closeDialog(true);
  expect(stands()).toBeUndefined();
  // 17 days after the first quarrel and 15 after the second, so both are out of the fortnight and
  // the first one stands again.
  mgrGameTimer.setDayAndTime(67, 43_200);
  expect(stands()).toBe(HALF_BUN);
});

it.each([
  { where: 'at home', bOnHill: false, rounds: [5, 5] },
  { where: 'on the hill', bOnHill: true, rounds: [4, 4] },
])("a quarrel mentions the player's mother only while she is in town: $where", async ({ bOnHill, rounds }) => {
  const play = await newGame({ slot: 1, day: 95, hour: 12 });
  const { mgrCataclysm, mgrHouseBuy, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrHouseBuy.enterFirstPhase();
  mgrCataclysm.isParentsLeave = () => bOnHill;
  const asked: number[] = [];
  const said: string[] = [];
  for (const stageId of [FORTY_MINUTES, THIRSTY]) {
    await play.open(view, { stageId });
    const { questionIds } = play.view(view) as unknown as { questionIds: number[] };
    // These are the questions left after their conditions were checked: one fewer in each quarrel
    // while the parents are away.
    asked.push(questionIds.length);
    said.push(...questionIds.map((id) => play.table('love_quarrel_question_db')[id]!.questionDesc));
    play.closeAll();
  }
  // `some` looks at both quarrels together: in town one mention is enough, on the hill there must
  // be none.
  expect([asked, said.some((line) => /阿姨/.test(line))]).toEqual([rounds, !bOnHill]);
});
