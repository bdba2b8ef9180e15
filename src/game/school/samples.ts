/*
 * Sets up school scenes, and the arguments with which its dialogs and list cells can be shown on
 * their own. Both scenes drive the running `game`, so each waits for `prepareScene` before it
 * touches a manager. Numbers such as course 2 or lesson 11 are ids of rows in the learn tables.
 */
import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

/** Some evenings at school: one course is done, one is waiting for its test, one has begun. */
async function evenings(): Promise<void> {
  await prepareScene('town');
  const { mgrLearn, mgrPlayerAttribute } = game;
  for (const [lessonId, count] of [
    [1, 4],
    [2, 4],
    [3, 2],
  ] as const) {
    // The next lesson is asked for again in each round, because finishing one moves the course on.
    for (let i = 0; i < count; i++) mgrLearn.doFinishLearnClass(lessonId, mgrLearn.getNextClassId(lessonId), 2);
  }
  mgrLearn.doFinishTest(1, 9);
  mgrLearn.doTakeReward(1);
  // This comes after the reward of course 1, so the total is 2 whatever that reward added.
  mgrPlayerAttribute.setAttri(mgrPlayerAttribute.PLAYER_ATTRI.skill, 2);
}
async function lesson(): Promise<void> {
  await prepareScene('town');
  // The clock takes seconds: 17.5 * 3600 is 63,000, or 17:30.
  game.mgrGameTimer.setDayAndTime(19, 17.5 * 3600);
  game.mgrDirector.openDialog('vLearnClassDialog', { classId: 11, bImmediately: true });
}

export default {
  scenes: { evenings, lesson },
  views: {
    vLearnClassDialog: () => ({ classId: 11 }),
    vLearnStartClassDialog: () => ({ lessonId: 3 }),
    vLearnStartTestDialog: () => ({ lessonId: 6 }),
    vLearnJudgeAnswerDialog: () => ({ bRight: true, playFlyingMoney: () => {} }),
    vLearnRacedDialog: () => ({ dummyId: 1, optionId: 3, function: () => {} }),
    vLearnClassEndDialog: () => ({ classId: 11, rightNum: 3 }),
    vLearnNoticeTestDialog: () => ({ lessonId: 1 }),
    vLearnTestDialog: () => ({ lessonId: 2 }),
    vLearnTestEndDialog: () => ({ lessonId: 2, rightNum: 5, undoNum: 1 }),
    vLearnMaterialDialog: () => ({ lessonId: 2 }),
  },
  fills: {
    // Without finished lessons in course 2 there would be no notes to show.
    vLearnMaterialDialog: () => {
      for (let i = 0; i < 2; i++) game.mgrLearn.doFinishLearnClass(2, game.mgrLearn.getNextClassId(2), 2);
    },
  },
  cells: {
    vLearnItem: () => [Number(Object.keys(cfg.get_learn_db_map())[0])],
    vLearnClassItem: () => [11],
    vLearnTestItem: () => [1, 2, false, 1],
    vLearnMaterialItem: () => [0],
  },
} satisfies Samples;
