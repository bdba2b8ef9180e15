/*
 * Moves the clock over the last midnight of seasonal events and checks what remains. Rewards
 * already earned must still arrive exactly once, whether the player stays in the game or reopens a
 * saved page weeks later. A gift promised in a talk must come even if the event ends during that
 * talk. Screens and modes of an event must close at its end, with a tip.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { closePage, reopen } from './closedPage';
import { readStory } from './readStory';

/**
 * Months are counted from 1 here, while Date counts them from 0. Without an hour the result is
 * midnight at the start of the day, so at(3, 1) is the first moment after the last day of
 * February.
 */
const at = (month: number, day: number, hour = 0, minute = 0): number => new Date(2027, month - 1, day, hour, minute).getTime();
const { ITEM_ID_DRAGON_WOOD: WOOD, ITEM_ID_PADDLE: PADDLE } = Item;
const { ITEM_ID_ANNIVERSARY_2024_TICKET: TICKET, ITEM_ID_SLINGSHOT_BULLET: MARBLE } = Item;

const feasts = [
  { what: 'the skateboard of 新春', done: [19_000_101], over: at(3, 1), brings: { [VEHICLE_ID.WUSHI_HUABAN]: 1, [WOOD]: 30 } },
  { what: 'the paddles of 端午', done: [229_034_010], over: at(6, 21), brings: { [PADDLE]: 10 } },
  { what: 'what two neighbours give for their balloons', done: [19_019_901, 19_019_940], over: at(8, 1), brings: { [TICKET]: 17, [MARBLE]: 7 } },
];

it.each(
  feasts.flatMap((feast) => [
    { ...feast, how: 'plays on over its last midnight', bAway: false },
    { ...feast, how: 'comes back weeks later', bAway: true },
  ]),
)('a player who $how still gets $what, once', async ({ done, over, brings, bAway }) => {
  // The life begins two minutes before the end, while the event is still on.
  const evening = await newGame({ slot: 1, day: 9, hour: 13, now: over - 120_000 });
  const steps = evening.table('plot_main_task_db');
  for (const taskId of done) {
    evening.game.mgrPlot.unlockNewTaskId(taskId);
    // The task is finished but its reward isn't collected, so the gift has to come by itself after
    // the event.
    evening.game.mgrTask.finishBaseTask(steps[taskId]!.baseTaskId!);
  }
  // Object.keys and Object.values list the items in the same order, so the amounts can later be
  // compared place by place.
  const held = ({ game }: Play) => Object.keys(brings).map((itemId) => game.mgrBag.getItemAmount(Number(itemId)));
  const before = held(evening);
  // The second way saves, drops the running game and opens the save twenty days after the end.
  const play = bAway ? await reopen(closePage(evening), over + 20 * 86_400_000) : evening;
  play.machine.setDate(bAway ? play.machine.now() : over + 60_000);
  // Two mornings pass, because a reward that is given again would show up on the second one.
  for (let morning = 0; morning < 2; morning++) {
    for (let i = 0; i < 8; i++) {
      play.closeAll();
      await play.live({ seconds: 2 });
    }
    play.game.mgrDay.startMorning();
  }
  const festive = done.map((taskId) => steps[taskId]!.preTitle);
  // Steps are compared by their title, so a later step of the same event also counts as left open.
  const open = play.game.mgrPlot.getAllNeedShowTaskIds().filter(({ curTaskId }) => festive.includes(steps[curTaskId]!.preTitle));
  expect({ gained: held(play).map((amount, i) => amount - before[i]!), open }).toEqual({ gained: Object.values(brings), open: [] });
});

it('the skateboard of the event 新春 still comes if the event ends during the talk that promises it', async () => {
  const STEP = 19_000_101;
  const play = await newGame({ slot: 1, day: 9, hour: 13, now: at(3, 1) - 120_000 });
  const { mgrPlot, mgrStory, mgrBag } = play.game;
  play.closeAll();
  mgrPlot.unlockNewTaskId(STEP);
  mgrStory.playStory(play.table('plot_main_task_db')[STEP]!.executeTaskStoryId!);
  await play.live({ seconds: 1 });
  // The story is already on screen when the date passes the end, and it is read to its close only
  // afterwards.
  play.machine.setDate(at(3, 1) + 60_000);
  await play.live({ seconds: 4 });
  await readStory(play);
  for (let i = 0; i < 12; i++) {
    await play.live({ seconds: 2 });
    play.closeAll();
  }
  expect(mgrBag.getItemAmount(VEHICLE_ID.WUSHI_HUABAN)).toBe(1);
});

const told = ({ game: { mgrPlot, mgrTask } }: Play): void => {
  mgrPlot.unlockNewTaskId(42_862);
  mgrTask.finishBaseTask(629_021_310);
  mgrPlot.obtainTaskReward(42_862);
};
it.each([
  {
    what: 'the tickets of 永兴节 are sold',
    over: at(8, 8),
    begin: async (play: Play) => {
      told(play);
      await play.open('vAnniversaryBuyTicketDialog');
    },
    isOn: (play: Play) => play.shows('vAnniversaryBuyTicketDialog'),
    word: /^永兴节收摊了/,
  },
  {
    what: 'the slingshot is in his hand',
    over: at(8, 1),
    begin: async ({ game }: Play) => void game.mgrAnniversary2024.enterShoot(),
    isOn: ({ game }: Play) => game.mgrAnniversary2024.isInShoot(),
    word: /^气球都飞走了/,
  },
  {
    what: 'the plans of 七夕 are read',
    over: at(8, 10),
    begin: async (play: Play) => {
      play.game.mgrLove._debugSetLoveStage(18, 5);
      // The clock goes back to noon on 3 August for the choice, and then forward to two minutes
      // before the end, which is where the test had started it.
      play.machine.setDate(at(8, 3, 12));
      play.game.mgrQiXi.doToBeVega(18);
      play.machine.setDate(at(8, 9, 23, 58));
      await play.open('vQiXiMainDialog');
    },
    isOn: (play: Play) => play.shows('vQiXiMainDialog'),
    word: /^七夕过完了/,
  },
])('$what until midnight of the last day, and a tip says that it is over', async ({ over, begin, isOn, word }) => {
  const play = await newGame({ slot: 1, day: 9, hour: 13, now: over - 120_000 });
  play.closeAll();
  await begin(play);
  await play.step(1);
  // The state before midnight is kept for the comparison, because a screen that had never opened
  // would also count as closed afterwards.
  const before = isOn(play);
  play.machine.setDate(over + 1000);
  await play.step(3);
  expect([before, isOn(play), play.tips.some((tip) => word.test(tip))]).toEqual([true, false, true]);
});
