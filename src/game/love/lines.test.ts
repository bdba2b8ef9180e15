/*
 * Lives through weeks of the three love stories by calling the managers directly, without dialogs,
 * and checks which stage each heroine reaches. `live` sets the clock, lets `mgrLove` choose
 * events, tells the stories of their tasks and takes the rewards, while a manner decides the
 * answers. It works on the state of the running game, so a second call goes on where the first one
 * ended. The other tests check config tables for places, people and talk of the weather, and the
 * conditions under which a task can go on.
 */
import { expect, it, vi } from 'vitest';
import type { Tables } from '@/cfg';
import { newGame, type Play } from '@/headless';
import type { StoryRow } from '../story/rows';

const YUYAN = 18;
const [QIYUE, TINGER] = [4, 11];
const FORTNIGHT = 14;
const EXECUTING = 2;

/**
 * A lookup without an id goes to row 0 and gives undefined as long as the table has no such row.
 * The loops in `live` rely on that to end.
 */
const row = <T extends keyof Tables>(play: Play, table: T, id: number | undefined) => play.table(table)[id ?? 0];

/** Ways to answer: the answer with the best effect, always the first one, or the last one, which is the rudest. */
const manners = {
  attentive: ({ optionJumpId }: StoryRow, play: Play) => {
    // The worth of an answer is read from the turn it jumps to, and a turn without a value counts
    // as 0. For [0, 2, 2] the maximum is 2 and `indexOf` gives 1, so the first of equally good
    // answers wins.
    const favours = optionJumpId!.map((id) => row(play, 'story_db', id)?.addFavority ?? 0);
    return favours.indexOf(Math.max(...favours));
  },
  careless: () => 0,
  rude: ({ textOptions }: StoryRow) => textOptions!.length - 1,
};

/**
 * Lives for `days` days and does all that the three heroines ask for. `told`: the days on which each story was told. `question`: for each day, the
 * heroine with the question whether they are a couple.
 */
function live(play: Play, manner: keyof typeof manners, days: number): { told: Map<number, number[]>; question: number[] } {
  const { mgrLove, mgrPlot, mgrTask, mgrGameTimer, mgrBag, GameProxy } = play.game;
  const told = new Map<number, number[]>();
  const question: number[] = [];
  const tell = (start: number | undefined, day: number): void => {
    // A task may have no story at all; then nothing is told or noted.
    if (!start) return;
    told.set(start, [...(told.get(start) ?? []), day]);
    for (let turn = row(play, 'story_db', start); turn; ) {
      if (turn.npcId) mgrPlot.addFavorability(turn.npcId, turn.addFavority ?? 0);
      let next = turn.continueJumpId;
      if (turn.textOptions) {
        const chosen = manners[manner](turn, play);
        GameProxy.useOption(row(play, 'fix_NPC_option_db', turn.optionEffects?.[chosen]));
        // The jump of the chosen answer goes before `continueJumpId`, which is used when that jump
        // is 0 or absent. An id without a row ends the story.
        next = turn.optionJumpId?.[chosen] || next;
      }
      turn = row(play, 'story_db', next);
    }
  };
  const first = mgrGameTimer.getCurDayIndex();
  // From day 14 on, 110 days are the days 14 to 123. Each is set to 18 × 3600 = 64,800 seconds,
  // which is 18:00.
  for (let day = first; day < first + days; day++) {
    mgrGameTimer.setDayAndTime(day, 18 * 3600);
    mgrBag.addItemAmount(2, 100, '');
    // `live` never waits, so the one-second timer that `mgrLove` starts on loading can't fire
    // between the days. This call takes its place.
    mgrLove.tryUpdate();
    for (const npcId of [QIYUE, TINGER, YUYAN]) {
      const event = row(play, 'love_event_db', mgrLove.getCurLoveEvent(npcId));
      // An event can have several tasks, and the next may open on the same day once a reward is
      // taken. The limit of 4 keeps a series that makes no progress from looping forever.
      for (let steps = 0; event && steps < 4; steps++) {
        const taskId = mgrPlot.getSeriesExecutingTaskId(event.plotTaskId);
        const task = row(play, 'plot_main_task_db', taskId);
        // A task that still has to wait isn't executing; the heroine's turn ends here, and the
        // next day tries again.
        if (!task || mgrPlot.getTaskState(taskId) !== EXECUTING) break;
        tell(task.executeTaskStoryId ?? task.finisTaskStoryId, day);
        mgrTask.finishBaseTask(task.baseTaskId!);
        mgrPlot.obtainTaskReward(taskId);
      }
    }
    // Noted after the day's tasks, so 0 means that no question is left open in the evening.
    question.push(mgrLove.getUniqueNpcId());
  }
  return { told, question };
}
const stageOf = (play: Play, npcId: number) => play.game.mgrLove.getLoveStage(npcId);

it.each(['attentive', 'careless'] as const)(
  'a player with %s answers gets from the first leaflet to an engagement with one heroine',
  async (manner) => {
    const play = await newGame({ slot: 1, day: 14, hour: 9 });
    // `live` doesn't play the purchase of a house, so the phase of the parents is fixed here.
    vi.spyOn(play.game.mgrHouseBuy, 'getParentsPhase').mockReturnValue(2);
    const { mgrLove, mgrPlot } = play.game;
    const { told } = live(play, manner, 110);
    // The test doesn't prescribe which heroine wins: it sorts by stage and takes the leading one
    // as `his`. The other two must have stopped at 4.
    const [his, ...others] = [QIYUE, TINGER, YUYAN].sort((a, b) => stageOf(play, b) - stageOf(play, a)) as [number, number, number];
    expect([stageOf(play, his), ...others.map((npcId) => stageOf(play, npcId))]).toEqual([5, 4, 4]);
    expect({ inLove: mgrLove.isInLoveWithNpc(his), sweetheart: mgrLove.getHeartGirlNpcId(), engaged: mgrLove.isEngagementReached(his) }).toEqual({
      inLove: true,
      sweetheart: his,
      engaged: true,
    });
    expect(mgrPlot.getFavorite(his)).toBeGreaterThanOrEqual(60);
    // The engagement opens the last stage.
    mgrLove.setEngagementConfirmState(his, 2);
    live(play, manner, 8);
    expect([stageOf(play, his), mgrLove.getFinalLoverId()]).toEqual([6, his]);
    // Compares each telling with the one before it: days 20 and 30 are only 10 apart and put the
    // story on the list, days 20 and 34 don't. The first telling has none before it, hence `i >
    // 0`.
    const soon = [...told].filter(([, days]) => days.some((day, i) => i > 0 && day - days[i - 1]! < FORTNIGHT));
    expect(soon).toEqual([]);
  },
  60_000,
);

it('a player who says no to a heroine keeps her as a friend, is asked only once, and may say yes later', async () => {
  const play = await newGame({ slot: 1, day: 14, hour: 9 });
  const { mgrLove } = play.game;
  const { told, question } = live(play, 'rude', 100);
  expect([QIYUE, TINGER, YUYAN].map((npcId) => [stageOf(play, npcId), mgrLove.getAnswer(npcId)])).toEqual([
    [4, 2],
    [4, 2],
    [4, 2],
  ]);
  expect(question.at(-1)).toBe(0);
  // 100 × 18 + 14 = 1814 is the event in which 雨烟 asks. Its story may be told only once in the 100
  // days, although the answer was no.
  const asked = row(play, 'plot_main_task_db', row(play, 'love_event_db', 100 * YUYAN + 14)!.plotTaskId)!.executeTaskStoryId!;
  expect(told.get(asked)?.length).toBe(1);
  // Runs the verb through an option, as an answer in a story would. Her stage goes from 4 to 5 at
  // once, without another day.
  play.game.GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'act', verb: 'love.decide', npc: YUYAN }] });
  expect([mgrLove.getLoveStage(YUYAN), mgrLove.getLoverNpcId()]).toEqual([5, YUYAN]);
}, 60_000);

it("in the sister's life all three heroines become friends, and none asks for more", async () => {
  const play = await newGame({ slot: 2, day: 15, hour: 9 });
  const { mgrLove } = play.game;
  // Even the best answers on 60 days mustn't lead past stage 3, so the limit can't come from a
  // lack of favour.
  live(play, 'attentive', 60);
  expect([QIYUE, TINGER, YUYAN].map((npcId) => [stageOf(play, npcId), mgrLove.isInLoveWithNpc(npcId)])).toEqual([
    [3, false],
    [3, false],
    [3, false],
  ]);
}, 60_000);

it('each step of a love story leads to a place or person in the town', async () => {
  const play = await newGame({ slot: 1, day: 14, hour: 9 });
  const { mgrGame } = play.game;
  const tasks = Object.values(play.table('plot_main_task_db')).filter(({ id }) => id >= 214_010_000 && id < 214_040_000);
  // Tasks without a place or person put an empty value into these sets, which the filters below
  // drop.
  const places = new Set(tasks.flatMap((task) => [task.receiveTaskPathPointId, task.finishTaskPathPoint]));
  const people = new Set(tasks.flatMap((task) => [task.executeTaskNpcTag, task.finisTaskNpcTag]));
  // Litter and the player's bed have no fixed place.
  const lost = [...places].filter((place) => place && !['litter', 'ownBed'].includes(place) && !mgrGame.getWayTo(place));
  const strangers = [...people].filter((tag) => tag && !mgrGame.getNpcFeedbackConfig(tag));
  expect([lost, strangers]).toEqual([[], []]);
});

it('the player can ask for the result of an exam only on the next day, at the school', async () => {
  const play = await newGame({ slot: 1, day: 40, hour: 11 });
  const { mgrPlot, mgrGameTimer, mgrTask } = play.game;
  const { id } = Object.values(play.table('plot_main_task_db')).find(({ title }) => title === '最后一道题')!;
  const asked = () => mgrPlot.getNeedNpcFinishedTasks('BuildingSchool').includes(id);
  mgrPlot.unlockNewTaskId(id);
  // The task is already unlocked, but on the same day it has neither place nor person, and the
  // school doesn't offer it.
  expect([mgrPlot.wayOf(id), asked()]).toEqual([[undefined, undefined], false]);
  mgrGameTimer.tryOpenNewDay();
  await play.step(1);
  expect([mgrPlot.wayOf(id), asked(), mgrTask.tellStep(id)]).toEqual([['school', 'BuildingSchool'], true, '日子到了，去永兴学校']);
});

it('only meetings in the rain speak of the weather of the day', async () => {
  const play = await newGame({ slot: 1 });
  const stories = play.table('story_db');
  const wrong = Object.values(play.table('love_meet_event_db'))
    .filter(({ type }) => type !== 'RAIN_UMBRELLA')
    .flatMap(({ storyId }) => {
      const says: string[] = [];
      // Counts the ids up instead of following the jumps, so it also reads lines that only some
      // answers lead to. It stops at the first id with neither conversation nor narrator; a row
      // with only a narrator adds an empty string.
      for (let id = storyId; stories[id]?.conversation !== undefined || stories[id]?.narrator !== undefined; id++)
        says.push(stories[id]!.conversation ?? '');
      // Only words about the present weather count: 今天下雨 and 又下雨 match, 明天下雨 doesn't.
      return says.filter((words) => /(今天|现在|又)(不|没|在)?下雨|下雨啦/.test(words));
    });
  expect(wrong).toEqual([]);
});

it('an event that needs dry weather begins when the rain is over', async () => {
  const play = await newGame({ slot: 1, day: 15, hour: 10 });
  const { mgrLove, mgrPlot, mgrWeather } = play.game;
  const [RACE, STEP] = [1863, 214_010_630];
  const isRain = vi.spyOn(mgrWeather, 'isRain').mockReturnValue(true);
  // Drops her current event and resets its refresh time, so that `tryUpdate` picks a new one; the
  // spy below makes that one the race.
  mgrLove._debugSetLoveStage(YUYAN, 3);
  vi.spyOn(mgrLove, 'randomeOneEventFromPool').mockReturnValue(RACE);
  mgrLove.tryUpdate();
  // Rain doesn't keep the event from being chosen, only its first task from being given.
  expect([mgrLove.getCurLoveEvent(YUYAN), mgrPlot.isTaskObtain(STEP)]).toEqual([RACE, false]);
  isRain.mockReturnValue(false);
  mgrLove.tryUpdate();
  expect(mgrPlot.isTaskObtain(STEP)).toBe(true);
  // If rain returns after the task was given, the player is told to wait.
  isRain.mockReturnValue(true);
  expect(mgrPlot.whyTaskWaits(STEP)).toBe('等雨停了再来');
});
