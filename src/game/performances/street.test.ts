/*
 * Meets scenes in a headless game as a player would, and checks how they begin and what they leave
 * behind. Some tests walk into the purse scene with comeBy; others start a script directly or move
 * the role to where one should begin. Conditions are awaited with a time limit, so a scene that
 * never comes or never ends fails the test.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const PURSE = 706_111_000;
const SINGING_MEAT = 206_004_180;
const ONE_BOWL = 706_213_000;

/**
 * Returns while the scene is still running: the skip button is the sign that it has begun.
 */
async function comeBy(): Promise<Play> {
  const play = await newGame({ slot: 1, day: 3, hour: 9 });
  // The shop is across the street from the bus stop. The player is still walking when the scene begins.
  await play.drag('noderockeClickRange', { x: 0, y: 60 }, 1.5);
  await play.appears('vHud/buttonSkipPerform', 5);
  return play;
}
/**
 * Gives a function rather than a result, because play.until has to ask again and again.
 */
const isOver = (play: Play) => () => !play.game.mgrPerform.isPerforming();

it('a scene begins when the player comes by, and costs neither game time nor fullness', async () => {
  const play = await comeBy();
  const { mgrPerform, mgrGameTimer, mgrGarbage, mgrGame } = play.game;
  const hour = mgrGameTimer.getHour();
  // This 100 holds only during the scene. At the end mgrPerform takes the player's state back, and
  // the check below finds 90.
  expect(play.body.full).toBe(100);
  expect({
    shopkeeperPlays: mgrPerform.isPerforming('NPCStore'),
    tonyPlays: mgrPerform.isPerforming('NPCTony'),
    inTown: play.shows('vHud/buttonBag'),
  }).toEqual({ shopkeeperPlays: true, tonyPlays: false, inTown: false });
  await play.until('what is in the purse', () => play.texts().includes('两块五。还有根葱。'), 60);
  // Read in the middle of the scene, when the camera has come close. CloseUp keeps its zoom
  // between 1 and 1.45, hence the limit of 1.3 below.
  const near = play.world.camera.zoomRatio;
  await play.until('the end of the scene', isOver(play), 60);
  expect(mgrGameTimer.getHour()).toBe(hour);
  // Props are temporary items, which the end of a scene has to clear away.
  const bLitter = Object.values(mgrGarbage.garbages).some(({ bTemp }) => bTemp);
  expect({ full: play.body.full, played: mgrPerform.isScriptPlayed(PURSE), litter: bLitter }).toEqual({ full: 90, played: true, litter: false });
  // The scene does not come again, and no other one on this day.
  await play.live({ seconds: 5 });
  expect([mgrPerform.isPerforming(), play.shows('vHud/buttonBag')]).toEqual([false, true]);
  expect([near > 1.3, play.world.camera.zoomRatio], 'one looks at a scene from near, and then at the town as ever').toEqual([true, 1]);
  // Without input the player must stay at the same height, and the key must then move them left by
  // more than 50: control is back, and nothing pulls them along.
  const { x, y } = mgrGame.getRolePos();
  await play.step(1);
  expect(mgrGame.getRolePos().y).toBe(y);
  await play.key('a', 1);
  expect(mgrGame.getRolePos().x).toBeLessThan(x - 50);
}, 60_000);

it('the full body values that a player has only during a scene finish no task', async () => {
  const EAT_UNTIL_90 = 1071;
  const play = await newGame({ slot: 2, day: 3, hour: 9 });
  const { mgrPerform, mgrPlot } = play.game;
  // The player's own value is far below the task's goal, so only the 100 shown during the scene
  // could finish it wrongly.
  play.body.full = 49;
  mgrPlot.unlockNewTaskId(EAT_UNTIL_90);
  mgrPerform.playScript(ONE_BOWL);
  await play.live({ seconds: 5 });
  expect([mgrPerform.isPerforming(), play.body.full, mgrPlot.isTaskFinished(EAT_UNTIL_90)]).toEqual([true, 100, false]);
});

it('a player who skips a scene is soon back in the street, with their own face', async () => {
  const play = await comeBy();
  await play.until('a surprise', () => play.texts().includes('咦，谁的钱包？'), 10);
  await play.tap('vHud/buttonSkipPerform');
  await play.until('the end of the scene', isOver(play), 6);
  await play.until('the street', () => !play.dialogs().includes('vBlackDescDialog'), 6);
  // A skipped scene counts as played. Skipping still carries out the emote commands that are left,
  // which is how the face gets back to 1.
  expect([play.game.mgrPerform.isScriptPlayed(PURSE), play.game.mgrEmote.getCurEmoteId()]).toEqual([true, 1]);
}, 60_000);

it('no scene begins while the player is led elsewhere, and food in a scene raises fullness', async () => {
  const [TWO_BOWLS, NOODLES] = [706_213_000, 104_001_014];
  const play = await newGame({ slot: 2, day: 8, hour: 16.5 });
  const { mgrGame, mgrGarbage, mgrPerform, mgrPlayerState, mgrPlot } = play.game;
  // Keeps series tasks from starting and getting in the way of the walk.
  mgrPlot.isSeriesTaskCanStart = () => false;
  const role = play.world.role!;
  const { x, y } = mgrGame.getPathPointData('NPCNoodles')!;
  role.setPosition(x - 200, y - 20);
  role.onMsgMoveToPos(mgrGame.getPathPointData('BuildingBath')!);
  // Checks after each second of the walk, for as long as the role has a target.
  for (let seconds = 0; role.target && seconds < 60; seconds++) {
    await play.step(1);
    expect(mgrPerform.isPerforming()).toBe(false);
  }
  mgrPlayerState.setStateByType(2, 41);
  role.onMsgMoveToPos({ x: x - 60, y: y - 20 });
  await play.until('a scene', () => mgrPerform.isPerforming(), 60);
  const bowls = () => mgrGarbage.getItemAmountInMap(NOODLES);
  await play.until('both bowls', () => bowls() === 2, 60);
  // The scene must still be running when the bowls are gone: its end clears temporary items too,
  // and would hide a failed pick-up.
  await play.until('them in their hands', () => bowls() === 0 && mgrPerform.isPerforming(), 30);
  await play.until('its end', isOver(play), 120);
  // A precision of -1 accepts a difference below 5, so a fullness between 66 and 76 passes.
  expect([mgrPerform.isScriptPlayed(TWO_BOWLS), play.body.full]).toEqual([true, expect.closeTo(71, -1)]);
}, 60_000);

it("a tap shows the next line, and the player isn't moved when the scene ends", async () => {
  const play = await comeBy();
  const { mgrPerform } = play.game;
  const role = play.world.role!;
  let seconds = 0;
  let before = role.position;
  for (; mgrPerform.isPerforming() && seconds < 40; seconds += 0.5) {
    // Copies the position before each tap, so the last copy shows where the player stood just
    // before the end.
    before = { ...role.position };
    await play.tap({ x: 500, y: 250 });
    await play.step(0.4);
  }
  expect(Math.hypot(role.x - before.x, role.y - before.y)).toBeLessThan(60);
  expect(play.shows('vHud/nodeSceneTop')).toBe(false);
  // Each tap adds 0.5, so fewer than 40 taps have to bring the scene to its end.
  expect(seconds).toBeLessThan(20);
}, 60_000);

it('a scene begins only after the talk for which the player has come', async () => {
  const play = await newGame({ slot: 2, day: 14, hour: 17 });
  const { mgrPlot, mgrPerform } = play.game;
  mgrPlot.unlockNewTaskId(SINGING_MEAT);
  play.world.transmitToPos(-1000, -1140);
  mgrPlot.leadToTask(SINGING_MEAT);
  const seen: string[] = [];
  // Notes only changes. A scene that began during the talk would be noted as 'vStoryDialog+scene'
  // and break the expected order.
  const look = () => {
    const now = [...play.dialogs(), ...(mgrPerform.isPerforming() ? ['scene'] : [])].join('+');
    if (now && seen.at(-1) !== now) seen.push(now);
    return now;
  };
  await play.until('somebody', () => look() !== '', 60);
  // Waits, in case the scene wrongly begins during the talk.
  for (let i = 0; i < 10; i++) {
    await play.live({ seconds: 0.5 });
    look();
  }
  play.closeAll();
  await play.until('the scene', () => look() === 'scene', 20);
  expect(seen).toEqual(['vStoryDialog', 'scene']);
}, 60_000);

it("the sister's torch is off during a scene at night, and on again afterwards", async () => {
  const play = await newGame({ slot: 2, day: 20, hour: 20 });
  const { mgrPerform } = play.game;
  const beam = () => play.world.role!.resNode!.getChildByName('lights')!.getChildByName('map/roleBeam')!.opacity;
  // Makes sure that the torch was on before, as otherwise an opacity of 0 during the scene would
  // prove nothing.
  await play.until('the torch', () => beam() === 255, 10);
  mgrPerform.playScript(ONE_BOWL);
  await play.live({ seconds: 3 });
  expect([mgrPerform.isPerforming(), beam()]).toEqual([true, 0]);
  await play.until('the end of the scene', isOver(play), 90);
  await play.until('the torch again', () => beam() === 255, 10);
});

it('a neighbour shows no call for help while acting in a scene', async () => {
  const FORTY_TWO_BOARDS = 706_210_000;
  const play = await newGame({ slot: 2, day: 3, hour: 9 });
  const { mgrPerform, mgrPlot } = play.game;
  // Does nothing from here on, so the call for help planted in the next line isn't replaced.
  mgrPlot.updateNpcParams = () => {};
  mgrPlot.npcParams = { NPCBeggar: [[['1']]] };
  const beggar = play.world.allNpcs.NPCBeggar![0]!;
  const calls = () => play.world.overlay.find('problem')?.active;
  play.world.transmitToPos(beggar.x + 330, beggar.y);
  await play.live({ seconds: 2 });
  const before = calls();
  mgrPerform.playScript(FORTY_TWO_BOARDS);
  await play.until('his words', () => play.texts().includes('四十二。'), 30);
  // The first value proves that the call was visible before, so its absence comes from the scene.
  expect([before, calls()]).toEqual([true, false]);
});

it('a friend who runs up to the player has her talk first, and then plays her scene to its end', async () => {
  const [YUYAN, UMBRELLA] = [18, 706_114_000];
  const play = await newGame({ slot: 1, day: 14, hour: 10 });
  const { mgrLove, mgrPerform, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  const yuyan = play.world.allNpcs.NPCGuDaVuz![0]!;
  const [comes] = Object.values(play.table('love_meet_event_db'));
  // Only this friend has a meeting, and it is the first row of the table, whatever the day would
  // bring.
  mgrLove.findMeeting = (npcId) => (npcId === YUYAN ? comes : undefined);
  play.world.transmitToPos(yuyan.x - 150, yuyan.y);
  // Reflect.get reads the member without the checks of its declared type.
  const meeting: { begin(row: unknown): void } = Reflect.get(yuyan, 'meeting');
  meeting.begin(comes);
  await play.appears('vStoryDialog', 20);
  // No further meeting can be found once the talk is open, so closing it leads on to the scene and
  // not to another talk.
  mgrLove.findMeeting = () => undefined;
  play.closeAll();
  await play.until('the scene', () => mgrPerform.isPerforming(yuyan.name), 20);
  await play.until('the umbrella', () => play.texts().includes('伞给你。我家离得近。'), 30);
  // She is bound to the scene while it plays, and must be released when it ends.
  expect(yuyan.acting).not.toBeNull();
  await play.until('the end of the scene', isOver(play), 60);
  expect([mgrPerform.isScriptPlayed(UMBRELLA), yuyan.acting]).toEqual([true, null]);
});
