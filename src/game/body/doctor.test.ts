/*
 * Plays whole scenes in a headless game to pin down what happens when fullness or health runs out:
 * a doctor's visit, a stay in the hospital, the bill, and how both fit in with shifts, sleep and a
 * page that is closed midway. A scene starts with `newGame`, forces the body values it needs, lets
 * time run until a dialog or a state appears, and compares money and body values with worked
 * results. Several scenes replace `sendDoctor` with an empty function before the collapse, so that
 * it leads to the hospital instead.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { closePage, reopen } from '../../../test/closedPage';
import { choose, skipTalk } from '../../../test/readStory';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const { full: FULL, feel, healthy } = E_PLAYER_STATE;

// The fee is at most 40 in these rows, and it spares the money for tonight's debts only while they
// can be met: 920 − 900 leaves 20 to take, but 890 can't cover 900, so the full 40 goes and 850
// stay. A player with 30 pays 30.
it.each([
  { gold: 30, owes: 0, left: 0 },
  { gold: 109, owes: 0, left: 69 },
  { gold: 920, owes: 900, left: 900 },
  { gold: 890, owes: 900, left: 850 },
])('a doctor treats the first collapse in a life, the hospital the next ($gold 元 in hand, $owes 元 due tonight)', async ({ gold, owes, left }) => {
  const play = await newGame({ slot: 1, day: 2, hour: 9, gold });
  const { mgrPlayerState: body, mgrTask } = play.game;
  // Replaces the real debts by one that is due on day 2, the day of this scene, since only what is
  // due tonight lowers the fee.
  if (owes) Object.assign(mgrTask, { getDebts: () => [{ day: 2, amount: owes, called: '还老乡' }] });
  body.setStateByType(FULL, 0);
  await play.live({ seconds: 28 });
  // After 28 seconds the emergency still runs and nothing has been paid: the fee must not be taken
  // while the doctor is on his way.
  expect([body.bInEmergency, play.gold, body.emergencyDuration > 25], 'his minutes are his own').toEqual([true, gold, true]);
  await play.until('the doctor', () => !body.bInEmergency, 25);
  await play.appears('vPromptDialog/确定', 10);
  // Read before the tap, which answers the prompt that names the fee.
  const says = play.texts().join();
  await play.tap('vPromptDialog/确定');
  expect({ fed: play.body.full >= 59, gold: play.gold, saysFee: says.includes(`出诊费${gold - left}块`) }).toEqual({
    fed: true,
    gold: left,
    saysFee: true,
  });
  // Goes on in the same game, since the second collapse only leads to the hospital if the first
  // visit is remembered.
  body.setStateByType(FULL, 0);
  await play.appears('vCureDialog', 40);
});

// The two hours at the clinic lower fullness, and hunger lowers health.
it.each([
  { how: 'buttonSelf', gold: 45, left: 5, body: [48, 34, 79] },
  { how: 'buttonSelf', gold: 25, left: 5, body: [48, 4, 75] },
  { how: 'buttonAd', gold: 45, left: 45, body: [58, 44, 99] },
])('the hospital charges a player with $gold 元 no more than they can pay, and nothing after a video ($how)', async ({ how, gold, left, body }) => {
  const play = await newGame({ slot: 1, day: 2, hour: 9, gold });
  const { mgrPlayerState, mgrDay } = play.game;
  const states = [feel, FULL, healthy];
  // The order is mood, fullness, health, here and in the `body` rows. From 10, 0 and 80, a
  // treatment for 40 ends at 48, 34 and 79, one for 20 at 48, 4 and 75.
  for (const [i, type] of states.entries()) mgrPlayerState.setStateByType(type, [10, 0, 80][i]!);
  // Not awaited, because the taps below have to answer the dialog that it opens.
  void mgrDay.cure();
  await play.appears('vCureDialog/buttonSelf');
  await play.step(1);
  await play.tap(`vCureDialog/${how}`);
  await play.appears('vCureDialog/buttonClose', 40);
  await play.tap('vCureDialog/buttonClose');
  await play.step(1);
  // 45 − 40 and 25 − 20 both leave 5, so the poorer player pays less but keeps a little; the video
  // leaves all 45.
  expect([play.gold, states.map((type) => mgrPlayerState.getStateNumByType(type))]).toEqual([left, body]);
});

it('the doctor is paid at the moment of the treatment, also if the page closes right after it', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 9, gold: 109 });
  play.game.mgrPlayerState.setStateByType(FULL, 0);
  // Stops at the first sign of food, so that the page closes before anything later could save the
  // payment. 109 − 40 leaves 69.
  await play.until('the doctor', () => play.body.full > 0, 60);
  expect((await reopen(closePage(play))).gold).toBe(69);
});

it("a message that announces the doctor isn't shown any more after the doctor has come", async () => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  const things = Array.from({ length: 30 }, (_, i) => `第${i}样`);
  // These thirty messages go in first, so that an announcement of the doctor would come up only
  // after he has been.
  for (const thing of things) play.game.mgrTip.showMsgTip(thing);
  play.body.full = 0;
  play.game.mgrPlayerState.addEmergencyDuration(30);
  await play.until('the doctor', () => play.body.full > 0, 25);
  await play.until('the last thing', () => play.texts().includes(things.at(-1)!), 40);
  const after = new Set<string>();
  // Ten steps of half a second gather the texts of five seconds, so that one seen in a single step
  // counts too.
  for (let i = 0; i < 10; i++) {
    await play.step(0.5);
    for (const text of play.texts()) after.add(text);
  }
  // The pattern matches the announcement as well as the advice; only the advice may be left.
  expect([...after].filter((text) => /撑住|再拼命/.test(text))).toEqual(['下回先吃饭，再拼命!']);
});

it.each([
  { lacks: 'food', type: FULL, says: '下回先吃饭，再拼命!' },
  { lacks: 'health', type: healthy, says: '下回先看病，再拼命!' },
])('the doctor names what the player lacked: $lacks', async ({ type, says }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 10 });
  play.game.mgrPlayerState.setStateByType(type, 0);
  // Sends him directly instead of waiting for a collapse to do it, since only his words are tested
  // here.
  play.game.mgrPlayerState.sendDoctor();
  await play.until('his words', () => play.tips.some((tip) => tip.startsWith('下回')), 40);
  expect(play.tips).toContain(says);
});

it('a player with debts and no food can work after the hospital', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 9, gold: 10 });
  const body = play.game.mgrPlayerState;
  body.sendDoctor = () => {};
  // Money below zero stands for the debt. The hospital must not push it further down, so −60 is
  // also the expected result.
  play.gold = -60;
  for (const type of [FULL, feel]) body.setStateByType(type, 0);
  body.addEmergencyDuration(3600);
  await play.appears('vCureDialog', 20);
  // Closes the dialog without choosing a way to pay; the treatment must still come to its end and
  // clear `bCuring`.
  play.view('vCureDialog').closeDialog();
  await play.until('he is treated', () => !play.game.mgrDay.bCuring, 10);
  // An empty `jobTip` means that nothing in his body keeps him from working.
  expect([play.gold, body.getStateAnimationData().jobTip]).toEqual([-60, '']);
});

it('the hospital charges once, also if the page is closed while its bill is open', async () => {
  let play = await newGame({ slot: 1, day: 5, hour: 9, gold: 100 });
  const { mgrPlayerState } = play.game;
  // Prevents the visit of the doctor at the first collapse, so that the player is taken to the hospital.
  mgrPlayerState.sendDoctor = () => {};
  mgrPlayerState.setStateByType(FULL, 0);
  mgrPlayerState.addEmergencyDuration(3600);
  await play.appears('vCureDialog', 20);
  // The page closes before any button is tapped, so the reopened game has to bring back the
  // unfinished bill by itself.
  play = await reopen(closePage(play));
  await play.appears('vCureDialog/buttonClose', 20);
  // Gives a second dialog time to open before the bills are counted.
  await play.live({ seconds: 5 });
  const bills = play.dialogs().filter((name) => name === 'vCureDialog').length;
  await play.tap('vCureDialog/buttonClose');
  await play.live({ seconds: 5 });
  // One charge of 20 turns 100 into 80; a second one would give 60.
  expect({ bills, clinicOpen: play.shows('vCureDialog'), gold: play.gold }).toEqual({ bills: 1, clinicOpen: false, gold: 80 });
});

it('a treatment paid with a video stays free when the page is closed, and the next one costs money', async () => {
  let play = await newGame({ slot: 1, day: 5, hour: 9, gold: 100 });
  const faint = async () => {
    // Taken from `play` at each call, since reopening replaces the game and the manager whose
    // `sendDoctor` was replaced.
    const { mgrPlayerState } = play.game;
    mgrPlayerState.sendDoctor = () => {};
    mgrPlayerState.setStateByType(FULL, 0);
    mgrPlayerState.addEmergencyDuration(3600);
    await play.appears('vCureDialog', 20);
    await play.step(1);
  };
  const leave = async () => {
    await play.appears('vCureDialog/buttonClose', 20);
    await play.tap('vCureDialog/buttonClose');
    await play.live({ seconds: 5 });
    return play.gold;
  };
  await faint();
  await play.tap('vCureDialog/buttonAd');
  // Waits until the video has earned the treatment; if the page closed earlier, there would be
  // nothing to keep free.
  await play.appears('vCureDialog/buttonClose', 40);
  play = await reopen(closePage(play));
  const afterVideo = await leave();
  await faint();
  // `afterVideo` was read before the second collapse. That time no way to pay is tapped, and the
  // treatment costs 20, so 100 becomes 80.
  expect([afterVideo, await leave()]).toEqual([100, 80]);
});

it('the doctor comes in the morning if the player went to sleep on a bench before he arrived', async () => {
  const play = await newGame({ slot: 1, day: 5, hour: 20.9 });
  const body = play.game.mgrPlayerState;
  // Far from the clinic, so that the doctor is still on the way when the night begins.
  const { x, y } = play.game.mgrGame.getWayTo('BuildingArcade')!;
  play.world.role!.setPosition(x, y);
  body.setStateByType(FULL, 0);
  body.addEmergencyDuration(30);
  await play.live({ seconds: 0.5 });
  // Lifts him above zero but well below the 60 of a treatment, so that the two can be told apart
  // in the morning.
  body.setStateByType(FULL, 20);
  // 20.9 + 0.1 makes 21, the hour at which the night begins.
  await play.pass({ hours: 0.1 });
  await play.appears('vPromptDialog/确定', 30);
  await play.settle();
  await play.tap('vPromptDialog/确定');
  await play.until('the morning', () => play.game.mgrGameTimer.getCurDayIndex() === 6, 90);
  // More than 20 would mean that he was treated during the night already.
  expect(play.body.full).toBeLessThanOrEqual(20);
  const isWell = () => {
    // Closes an invitation that may appear this morning.
    if (play.shows('vSeriesTaskReceiveDialog')) void play.closeAll();
    return play.body.full === 60;
  };
  await play.until('the doctor', isWell, 25);
}, 60_000);

it.each([
  { who: 'has ended the day himself', hour: 19, full: 0.2, bEnds: true, bAtOnce: true },
  { who: 'has ended it just before nine', hour: 20.9, full: 0.2, bEnds: true, bAtOnce: true },
  { who: 'was broken down already when an hour went by', hour: 20.5, full: 0, bEnds: false, bAtOnce: true },
  { who: 'has broken down just before nine', hour: 20.95, full: 0, bEnds: false, bAtOnce: false },
])('a player who $who is treated in the hospital before the night (at once: $bAtOnce)', async ({ hour, full, bEnds, bAtOnce }) => {
  const play = await newGame({ slot: 1, day: 3, hour, gold: 60 });
  play.closeAll();
  play.game.mgrHotel.setTodaySelectType(1);
  // 0.2 is not a collapse yet, so the first two players go to bed while still on their feet; 0
  // starts the collapse before the hour passes.
  play.body.full = full;
  // One hour carries the other two past nine: 20.5 becomes 21.5, and 20.95 becomes 21.95.
  if (bEnds) play.game.mgrDay.goToBed();
  else await play.pass({ hours: 1 });
  await play.live({ seconds: 4 });
  // The day is over in every row. The last player broke down only 0.05 hours, three minutes,
  // before nine, so his dialog must not be open yet and comes during the next wait.
  expect([play.game.mgrGameTimer.isDayOver(), play.shows('vCureDialog')]).toEqual([true, bAtOnce]);
  await play.appears('vCureDialog/buttonSelf', 40);
  await play.tap('vCureDialog/buttonSelf');
  await play.tap('vCureDialog/buttonClose');
  await play.until('the night', () => play.game.mgrDay.bInLight, 10);
  expect(play.gold).toBe(40);
});

it.each([
  {
    work: 'on patrol',
    // The rows take their manager from the game passed in, because no game exists yet when the
    // table is built.
    begin: ({ mgrSecurityGuard }: Play['game']) => mgrSecurityGuard.acceptJob(1),
    isOn: ({ mgrSecurityGuard }: Play['game']) => mgrSecurityGuard.isWorking(),
  },
  {
    work: 'in the wash truck',
    begin: ({ mgrCataclysm2 }: Play['game']) => mgrCataclysm2.enterClean(),
    isOn: ({ mgrCataclysm2 }: Play['game']) => mgrCataclysm2.isInClean(),
  },
])('a player who faints $work has no shift any more after the hospital', async ({ begin, isOn }) => {
  const play = await newGame({ slot: 1, day: 26, hour: 9, gold: 100 });
  begin(play.game);
  // Read before the cure, so that the test fails if the shift never began.
  const before = isOn(play.game);
  void play.game.mgrDay.cure();
  await play.appears('vCureDialog');
  play.view('vCureDialog').closeDialog();
  await play.until('he is treated', () => !play.game.mgrDay.bCuring, 10);
  expect([before, isOn(play.game)]).toEqual([true, false]);
});

it('a player who is treated until nine reads the result of the last shift before the night begins', async () => {
  const play = await newGame({ slot: 1, day: 26, hour: 20, gold: 100 });
  play.game.mgrCataclysm2.enterClean();
  void play.game.mgrDay.cure();
  await play.appears('vCureDialog');
  play.view('vCureDialog').closeDialog();
  await play.until('he is treated', () => !play.game.mgrDay.bCuring, 10);
  await play.live({ seconds: 2 });
  // Two hours at the clinic from 20 o'clock reach past nine. The result has to be the only dialog,
  // since the question where to sleep may come only after it is closed.
  expect([play.game.mgrGameTimer.isDayOver(), play.dialogs()]).toEqual([true, ['vWorkEndDialog']]);
  await play.tap('vWorkEndDialog/buttonOk');
  await play.appears('vPromptDialog/睡长椅');
  await play.tap('vPromptDialog/睡长椅');
  await play.until('the night', () => play.game.mgrDay.bInLight, 10);
});

it.each([1, 2] as const)('in life %i the hospital sends a player who is too weak to work to the clinic for medicine', async (slot) => {
  const [HOSPITAL, CLINIC] = ['BuildingHospital', 'Buildinglinic'];
  const play = await newGame({ slot, day: 20, hour: 10, gold: 50 });
  // Keeps a series task from starting and getting in the way of the talk at the hospital.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  play.body.healthy = 12;
  expect(play.game.mgrPlayerState.getStateAnimationData().jobTip).toContain('街坊诊所');
  const patient = new Townsman(onNoScreen(play));
  await play.standBeside(HOSPITAL);
  await patient.ask(HOSPITAL, '看病');
  await skipTalk(play);
  await choose(play, '这就去');
  await play.until('the way there', () => play.world.role!.target !== null, 10);
  // The walk must end at the very spot that `getWayTo` gives for the clinic, where the medicine is
  // sold.
  expect(play.world.role!.target).toEqual(play.game.mgrGame.getWayTo(CLINIC));
  await play.standBeside(CLINIC);
  await patient.ask(CLINIC, '买点药');
  await play.appears('vGeneralShopDialog', 10);
});

// The hospital takes 40 and the bed 18: 90 − 40 leaves 50, and 50 − 18 leaves 32. From 50 only 10
// remain, too little for the bed, so that row has no `answer`.
it.each([
  { gold: 90, answer: '住下', left: 32, bBed: true },
  { gold: 90, answer: '睡长椅', left: 50, bBed: false },
  { gold: 50, left: 10, bBed: false },
])('a player who leaves the hospital at night with $gold 元 is offered a bed if they can pay for it: $answer', async (one) => {
  const play = await newGame({ slot: 2, day: 2, hour: 19.2, gold: one.gold });
  const { mgrPlayerState: body, mgrDay, mgrNight, mgrHotel } = play.game;
  body.sendDoctor = () => {};
  for (const type of [FULL, healthy]) body.setStateByType(type, 0);
  await play.live({ seconds: 1 });
  mgrDay.goToBed();
  await play.appears('vCureDialog/buttonSelf', 20);
  await play.step(1);
  await play.tap('vCureDialog/buttonSelf');
  await play.appears('vCureDialog/buttonClose', 40);
  await play.tap('vCureDialog/buttonClose');
  await play.until('he is treated', () => !mgrDay.bCuring, 10);
  await play.step(1);
  // An offer holds the night back until it is answered; without one the night has begun by now.
  expect([play.shows('vPromptDialog/住下'), mgrDay.bInLight]).toEqual([one.answer !== undefined, one.answer === undefined]);
  if (one.answer) await play.tap(`vPromptDialog/${one.answer}`);
  await play.until('the night', () => mgrDay.bInLight, 10);
  // The selected type is 1 with a bed and 0 without, hence `Number(one.bBed)`.
  expect([play.gold, mgrNight.hasBed(), mgrHotel.getTodaySelectType()]).toEqual([one.left, one.bBed, Number(one.bBed)]);
});
