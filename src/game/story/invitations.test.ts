/*
 * Checks when neighbours, guests and a festival may stop the player with a question, which shows
 * up as vSeriesTaskReceiveDialog. The tests start a headless game, put the clock at an hour when a
 * question can come, and then keep the player busy or leave them in peace. Where a test expects
 * silence, it often goes on to show that the question does come once the reason for the silence is
 * gone. Game hours are set directly through setDayAndTime, while live and step let the running
 * game react.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { DialogBase } from '@/zvframework/view/DialogBase';

const SEDAN = 10_000_851;

it('one neighbour asks the player each morning and one each evening, at their own hours', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 7, gold: 200 });
  const { mgrGameTimer } = play.game;
  // Jumps to an hour of day 30 and gives the game three seconds to react. The calls share one
  // game, so they go forward in time: 17.5 becomes 63,000 seconds, which is 17:30.
  const asked = async (hour: number): Promise<boolean> => {
    mgrGameTimer.setDayAndTime(30, hour * 3600);
    await play.live({ seconds: 3 });
    return play.shows('vSeriesTaskReceiveDialog');
  };
  expect(await asked(7)).toBe(false);
  expect(await asked(8)).toBe(true);
  expect(play.texts()).toContain('替肩膀说句话');
  await play.tap('改天吧');
  expect(await asked(9)).toBe(false);
  expect(await asked(17.5)).toBe(true);
  expect(play.texts()).toContain('炭缺个听众');
  await play.tap('改天吧');
  expect(await asked(18)).toBe(false);
  // After a refusal the same neighbour doesn't ask for some days, also after a restart. Another neighbour asks, who has waited longer.
  play.game.mgrGameRole.loadRoleManagers();
  // The same hour as the refused evening question, one day later, so only the refusal can change
  // who asks.
  mgrGameTimer.setDayAndTime(31, 17.5 * 3600);
  await play.live({ seconds: 3 });
  expect([play.shows('vSeriesTaskReceiveDialog'), play.texts().includes('炭缺个听众')]).toEqual([true, false]);
}, 30_000);

it('no neighbour asks the player something while they tap one button after the other', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 8, gold: 200 });
  const asks = () => play.shows('vSeriesTaskReceiveDialog');
  // Eight pauses of 0.8 seconds make 6.4 seconds, more than the 5 in which the question has to
  // come below. The silence therefore comes from the taps and not from too short a wait.
  for (let i = 0; i < 8; i++) {
    await play.tap('vHud/buttonBag');
    play.closeAll();
    await play.step(0.8);
    expect(asks(), `after tap ${i}`).toBe(false);
  }
  await play.until('he has come to rest', asks, 5);
}, 30_000);

it('a person whom the player has just greeted speaks before anybody else', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 7, gold: 200 });
  const { world } = play;
  await play.tap('vHud/buttonBag');
  play.closeAll();
  await play.live({ seconds: 2 });
  play.game.mgrGameTimer.setDayAndTime(30, 8 * 3600);
  world.greet([...world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCHotel')!);
  // Runs one update by hand straight after the greeting. The question must not open in that same
  // moment, but within the next five seconds.
  play.game.mgrPlot.tryUpdate(1);
  expect(play.shows('vSeriesTaskReceiveDialog')).toBe(false);
  await play.appears('vSeriesTaskReceiveDialog', 5);
});

it.each([
  ['his phone', 'buttonPhone'],
  ['the debt on his card', 'nodeOwed'],
] as const)('a tap on %s while the phone begins to ring opens only the call', async (_, part) => {
  const play = await newGame({ slot: 2, day: 3, hour: 13, gold: 900 });
  // Keeps neighbours' questions out, because the list of dialogs at the end must hold the call and
  // nothing else.
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  await play.live({ seconds: 3 });
  await play.closeAll();
  await play.step(1);
  // One of the two parts is a node itself and the other holds its node in a field, hence the check
  // before the bounds are read.
  const on = play.view('vHud')[part];
  const { x, y, width, height } = ('node' in on ? on.node : on).worldBounds;
  expect(x).toBeGreaterThan(0);
  play.game.mgrPhone.takeCall(120_001);
  await play.appears('vMobileDialog', 5);
  await play.step(0.2);
  // Taps a point measured before the call came, so the tap lands on whatever lies there now, as a
  // finger already on its way would.
  await play.tap({ x: x + width / 2, y: y + height / 2 });
  await play.step(1);
  expect(play.dialogs()).toEqual(['vMobileDialog']);
});

it('a reward that is tapped while the phone begins to ring is given after the call', async () => {
  const [BUILDING, CALL] = [3201, 120_001];
  const play = await newGame({ slot: 1, day: 3, hour: 9, gold: 300 });
  const { mgrPhone, mgrPlot, mgrTask } = play.game;
  // Accepts the task and finishes it at once, so that only the reward is left to collect.
  mgrPlot.accept(BUILDING);
  mgrTask.finishBaseTask(play.table('plot_main_task_db')[BUILDING]!.baseTaskId!);
  await play.until('the reward', () => play.shows('vHud/领取'), 10);
  // No call comes while a finger may be on its way to the new reward.
  await play.step(10);
  const { x, y, width, height } = play.view('vHud').nodeMainTask1.worldBounds;
  mgrPhone.takeCall(CALL);
  await play.step(0.1);
  await play.tap({ x: x + width / 2, y: y + height / 2 });
  await play.step(3);
  // The tap must not open the reward over the call. It has to be kept, though, since
  // vGotItemDialog is expected once the call is over.
  expect(play.dialogs()).toEqual(['vMobileDialog']);
  await play.tap('vMobileDialog/nodeCall');
  await play.appears('vChatDialog', 5);
  play.closeAll();
  await play.appears('vGotItemDialog', 5);
});

it.each([
  ['buttonPhone', 'vPhoneDialog'],
  ['buttonBag', 'vBagDialog'],
  ['buttonMap', 'vSmallMapDialog'],
] as const)('a tap on %s while a neighbour comes up opens it, and the question follows afterwards', async (button, opens) => {
  const play = await newGame({ slot: 1, day: 30, hour: 8, gold: 200 });
  // Measured before the neighbour comes up, because the tap is aimed at the button's place and not
  // at the dialog that opens meanwhile.
  const { x, y, width, height } = play.view('vHud')[button].node.worldBounds;
  await play.appears('vSeriesTaskReceiveDialog', 40);
  await play.tap({ x: x + width / 2, y: y + height / 2 });
  await play.step(1);
  const both = play.dialogs();
  // Closes just the dialog that the button opened. closeAll would take the question away too, and
  // it has to be still there.
  (play.view(opens) as DialogBase).closeDialog();
  await play.step(1);
  expect([both, play.dialogs()]).toEqual([['vSeriesTaskReceiveDialog', opens], ['vSeriesTaskReceiveDialog']]);
});

it('a question that disappears when the phone opens is asked again the next day, and no other today', async () => {
  const play = await newGame({ slot: 1, day: 31, hour: 8, gold: 200 });
  const { mgrGameTimer } = play.game;
  // Looks for the text as well as the dialog, so that the last check proves the same question has
  // come back.
  const asks = () => play.dialogs().includes('vSeriesTaskReceiveDialog') && play.texts().includes('会叫的行李');
  await play.until('a guest', asks, 40);
  await play.open('vPhoneDialog');
  play.view('vPhoneDialog').onTouchButtonPageHomeEarn();
  play.world.role!.stopWalk();
  // Collects three answers: right after the phone opened, three minutes later, and on the morning
  // of day 32. They are compared together at the end.
  const seen = [asks()];
  // The player stopped walking long ago, so that isn't why nobody asks.
  await play.live({ minutes: 3 });
  seen.push(asks());
  mgrGameTimer.setDayAndTime(32, 8 * 3600);
  await play.live({ seconds: 5 });
  seen.push(asks());
  expect(seen).toEqual([false, false, true]);
}, 30_000);

it.each([
  { how: 'runs', begin: async () => {} },
  {
    how: 'drives',
    // Puts a car in the bag, calls it and waits until it stands ready. Dialogs are closed before
    // the tap on the button for getting in.
    begin: async (play: Play) => {
      const { mgrCar, mgrBag } = play.game;
      mgrBag.addItemAmount(SEDAN, 1, '', true);
      mgrCar.doCallCar({ itemId: SEDAN, amount: 1 });
      await play.until('the car', () => mgrCar.getCurCar()!.isCarWaitOn(), 15);
      play.closeAll();
      await play.tap('上车');
    },
  },
])('nobody stops a player who $how', async ({ begin }) => {
  const play = await newGame({ slot: 1, day: 71, hour: 10, gold: 500 });
  play.game.mgrPerform.isSeenToday = () => true;
  await begin(play);
  play.game.mgrGameTimer.setDayAndTime(72, 10 * 3600);
  play.closeAll();
  // Holds the key for moving while a new day's question could come. Only after the player has
  // stopped and left the car may it appear.
  await play.key('d', 4);
  expect(play.dialogs()).toEqual([]);
  play.game.mgrCar.doGetOffCar();
  await play.appears('vSeriesTaskReceiveDialog', 5);
});

it('a festival invites the player on a quiet morning, and only once', async () => {
  // Months count from zero here, so 0 is January. The festival goes by this real date, not by the
  // day in the game.
  const play = await newGame({ slot: 1, day: 30, hour: 7, gold: 200, now: new Date(2027, 0, 25, 12).getTime() });
  const { mgrGameTimer, mgrTask, mgrPlot } = play.game;
  const steps = play.table('plot_main_task_db');
  const { title } = steps[19_000_101]!;
  // Refuses the festival if it asks and closes everything else, so that the next call starts
  // without open dialogs.
  const askedAt = async (day: number, hour: number): Promise<boolean> => {
    mgrGameTimer.setDayAndTime(day, hour * 3600);
    await play.live({ seconds: 3 });
    const asked = play.texts().includes(title);
    if (asked) await play.tap('改天吧');
    play.closeAll();
    return asked;
  };
  // A debt of 300 元 is due this evening, so the morning isn't a quiet one.
  const present = mgrTask.getMainTaskPoltTaskId;
  // Pretends that the main story stands at the step with the debt. The real method is put back
  // before the other mornings are tried.
  mgrTask.getMainTaskPoltTaskId = () => Object.values(steps).find(({ baseTaskId }) => baseTaskId === 606_101_140)!.id;
  expect(await askedAt(30, 9)).toBe(false);
  mgrTask.getMainTaskPoltTaskId = present;
  // The fields are evaluated in the order they are written, so the clock runs through days 31, 32
  // and 33. Sorting them differently would change the test.
  expect({ atNoon: await askedAt(31, 12.5), quietMorning: await askedAt(32, 9), nextMorning: await askedAt(33, 9) }).toEqual({
    atNoon: false,
    quietMorning: true,
    nextMorning: false,
  });
  // Somebody did ask on day 33, so the festival's silence that morning isn't just a day without
  // questions.
  expect(mgrPlot.wasAskedToday()).toBe(true);
}, 30_000);

it('no neighbour asks a player who reads between two taps, because the next tap would hit the question', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 11 });
  play.closeAll();
  await play.tap('vHud/buttonHideMainTask');
  await play.live({ seconds: 7 });
  play.closeAll();
  play.game.mgrGameTimer.setDayAndTime(61, 11 * 3600);
  // With the 7 seconds above, the player has been still for about 17, yet nobody may ask. After
  // the second tap, 5 seconds are enough.
  await play.live({ seconds: 10 });
  const asked = play.shows('vSeriesTaskReceiveDialog');
  await play.tap('vHud/buttonShowMainTask');
  await play.live({ seconds: 5 });
  expect([asked, play.shows('vSeriesTaskReceiveDialog')]).toEqual([false, true]);
});

it.each([
  { after: 'was moved to tears', face: 'cry', leaves: true },
  { after: 'has chatted', face: 'happy', leaves: false },
])('after the player $after, neighbours leave them alone for a while: $leaves', async ({ face, leaves }) => {
  const TALK = 399_999_999;
  const play = await newGame({ slot: 1, day: 30, hour: 8, gold: 200 });
  const asks = () => play.shows('vSeriesTaskReceiveDialog');
  // Adds a talk of one line whose portrait is the only difference between the two cases, so the
  // face alone decides how long neighbours stay away.
  play.changeRow('story_db', TALK, { id: TALK, talker: '宋姐', iconHead: `portrait/xiaolan/${face}`, conversation: '找着了。' });
  play.game.mgrStory.playStory(TALK);
  while (play.shows('vStoryDialog')) await play.tap('vStoryDialog');
  await play.live({ seconds: 5 });
  const soon = asks();
  await play.live({ seconds: 50 });
  // After 5 seconds only the player who chatted is asked. After 55 both have been, so the tears
  // delay the question but don't cancel it.
  expect([soon, asks()]).toEqual([!leaves, true]);
});

it('no neighbour asks something while the player sows one field after the other', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 8, gold: 200 });
  const asks = () => play.shows('vSeriesTaskReceiveDialog');
  // Copied, so that the place in the street stays known even if the role's position object changes
  // on the way to the field.
  const street = { ...play.world.role!.position };
  const { x, y } = play.game.mgrFarm.getGridPos(1, 1)!.pos;
  play.world.transmitToPos(x, y);
  for (let bed = 0; bed < 4; bed++) {
    await play.tap('vHudFarm/种子');
    // The pauses grow from 5 to 15, 25 and 35 seconds, so even slow sowing must count as being
    // busy.
    await play.live({ seconds: 10 * bed + 5 });
    expect(asks(), `after bed ${bed}`).toBe(false);
  }
  play.world.transmitToPos(street.x, street.y);
  await play.tap('vHud/buttonHideMainTask');
  await play.until('he is free again', asks, 6);
});

it('while one neighbour calls out to the player, no other asks them something', async () => {
  const CALLS = 206_001_110;
  const play = await newGame({ slot: 1, day: 30, hour: 7, gold: 200 });
  play.changeRow('task_trigger_condition_db', CALLS, { Condition: '' });
  const { x, y } = play.game.mgrGame.getNpcPos('NPCBaomihua');
  play.world.transmitToPos(x + 100, y);
  await play.tap('vHud/buttonHideMainTask');
  await play.until('he is called', () => play.texts().some((text) => text.includes('好像在喊谁')), 5);
  // At this hour of day 30 a neighbour would otherwise ask, as the first test shows. The call
  // itself is only text on the screen, so the list of dialogs has to stay empty.
  play.game.mgrGameTimer.setDayAndTime(30, 8 * 3600);
  await play.live({ seconds: 3 });
  expect(play.dialogs()).toEqual([]);
});
