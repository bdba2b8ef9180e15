/*
 * Plays prepared situations in a headless game and checks what the HUD shows and which manager
 * methods it calls. A test opens its situation with `be`, or with `onTheFarm` for the fields,
 * replaces some manager methods with stubs, and lets time pass so that the HUD notices. It then
 * reads texts, visible buttons, dialogs or recorded calls. `play` and `asked` are shared by the
 * tests and set anew by these helpers, so a helper has to be awaited before either is used.
 */
import { expect, it } from 'vitest';
import type { Node } from '@/engine/node';
import { newGame, type Play } from '@/headless';
import type { vHudDeliveryCard } from './views/vHudDeliveryCard';

let play: Play;
/** Opens a prepared situation of `samples.ts`. */
const be = async (scene: string) => {
  play = await newGame();
  await play.scene(scene);
  await play.appears('vHud');
  await play.step(1);
};

// ——— on the fields

const HOE = 9301;
const LUMP = 127_002_001;
const RADISH_SEED = 111_001_002;
const grid = { hybridizationItemId: 0 };
/** Calls to the farm, in order. */
let asked: unknown[];

/**
 * Opens the farm and replaces the manager's checks and actions with stubs, so that a test sees in
 * `asked` what the buttons request without real work on a bed.
 */
const onTheFarm = async () => {
  await be('farm');
  asked = [];
  // Makes a stub that records its name and arguments. Functions among the arguments are left out
  // of the record, as they could not be compared, and are called at once, so that work with a
  // callback ends immediately.
  const note =
    (what: string, answer: unknown = true) =>
    (...given: unknown[]) => {
      asked.push([what, ...given.filter((one) => typeof one !== 'function')]);
      for (const call of given) if (typeof call === 'function') (call as () => void)();
      return answer;
    };
  // A copy of the position, so that the bed stays 60 to the right of the starting point even when
  // the role walks.
  const at = { ...play.game.mgrGame.getRolePos() };
  Object.assign(play.game.mgrFarm, {
    isCanShowBtnHarvest: () => false,
    getCurStayGridInfo: () => grid,
    getCurStayGridX: () => ({ x: at.x + 60, y: at.y }),
    preCheckPlayerCanPlow: note('may plow'),
    plow: note('plow'),
    preCheckPlayerCanSeeding: note('may sow'),
    seeding: note('sow'),
    pullOut: note('pull'),
  });
  await play.step(0.5);
};

it('the farm button uses the chosen tool or seed, and harvests first if a plant is ripe', async () => {
  await onTheFarm();
  const { mgrFarm } = play.game;
  expect(play.shows('buttonPlow')).toBe(false);
  await play.tap('vHudFarm/x3');
  await play.tap('种子');
  await play.tap('vHudFarm/x3');
  await play.tap('播种');
  await play.live({ seconds: 4 });
  // Choosing a seed leaves -1 as the tool. The list is compared as a whole, so it also proves that
  // the check comes before the sowing, that both happen once, and that nothing was plowed.
  expect([mgrFarm.useToolId, asked]).toEqual([
    -1,
    [
      ['may sow', RADISH_SEED],
      ['sow', RADISH_SEED, grid],
    ],
  ]);
  mgrFarm.isCanShowBtnHarvest = () => true;
  await play.step(0.5);
  // Forgets the sowing. The seed hasn't been put away, so a lone 'pull' shows that harvesting goes
  // before it.
  asked = [];
  await play.tap('收获');
  expect(asked).toEqual([['pull', grid]]);
});

it('nothing new can be taken in hand during work on a bed, and the hands are empty after the farm', async () => {
  await onTheFarm();
  const { mgrFarm } = play.game;
  await play.tap('vHudFarm/x3');
  const chosen = mgrFarm.useToolId;
  play.world.role!.bInOperate = true;
  await play.tap('种子');
  await play.tap('vHudFarm/x3');
  // `chosen > 0` makes sure that a tool was really in hand; otherwise an unchanged 0 would pass
  // too.
  expect([mgrFarm.useToolId, chosen > 0]).toEqual([chosen, true]);
  play.game.mgrPerform.isPerforming = () => true;
  await play.step(0.5);
  expect([mgrFarm.useToolId, play.shows('vHudFarm')]).toEqual([0, false]);
});

it("a situation that is over isn't updated any more", async () => {
  await onTheFarm();
  let questions = 0;
  play.game.mgrFarm.isCanShowBtnHarvest = () => {
    questions++;
    return false;
  };
  await play.live({ seconds: 2 });
  // Proves that the counter is reached at all, without which the 0 at the end would mean nothing.
  expect(questions).toBeGreaterThan(0);
  play.game.mgrPerform.isPerforming = () => true;
  await play.step(0.5);
  // Reset only after the half second in which the HUD reacts to the performance, since questions
  // may still come until then.
  questions = 0;
  await play.live({ seconds: 2 });
  expect(questions).toBe(0);
});

// ——— under the ground

it('hoes and time for digging ore can be had for videos, the time only once', async () => {
  await be('ore');
  const { mgrPeachGarden, mgrBag } = play.game;
  let added = 0;
  // `isAddedTime` follows from the sum, so the first grant of time is what makes the button
  // disappear.
  Object.assign(mgrPeachGarden, { addRestTime: (seconds: number) => (added += seconds), isAddedTime: () => added > 0 });
  for (const button of ['buttonPeachGardenFreeHoe', 'buttonPeachGardenAddTime']) {
    await play.tap(button);
    await play.live({ seconds: 2 });
    await play.closeAll();
  }
  expect({ hoe: mgrBag.getItemAmount(HOE), added, buttonPeachGardenAddTime: play.shows('buttonPeachGardenAddTime') }).toEqual({
    hoe: 5,
    added: 60,
    buttonPeachGardenAddTime: false,
  });
});

// Distances are shown in tenths, rounded up: 100 gives 10, and 101 gives 10.1 and so 11.
it.each([
  { found: false, near: false, distance: 0, says: '剩余0个' },
  { found: true, near: false, distance: 100, says: '10尺' },
  { found: true, near: false, distance: 101, says: '11尺' },
  { found: true, near: true, distance: 20, says: '已靠近' },
])('below the museum the detector says $says at $distance', async ({ found, near, distance, says }) => {
  await be('museum');
  const { mgrMuseum } = play.game;
  // Spreading `false` adds nothing, so the pit stays at 0, 0; when `near` is true, the role's own
  // position replaces that.
  const pit = { digCount: 0, itemId: LUMP, x: 0, y: 0, ...(near && play.world.role!.position) };
  Object.assign(mgrMuseum, { getPitInfo: () => (found ? pit : null), getDistance: () => distance });
  await play.step(1);
  expect(play.texts()).toContain(says);
  expect(play.texts().some((text) => text.endsWith('尺'))).toBe(found && !near);
});

// ——— at work

it('settles each order once, and the next order takes the free card', async () => {
  await be('orders');
  const { mgrDelivery } = play.game;
  const numbers = () => (play.view('vHudDelivery').signs as vHudDeliveryCard[]).map(({ order }) => order!.serialNumber);
  await play.live({ seconds: 5 });
  expect(numbers()).toEqual([1, 2, 4]);
  const gold = play.gold;
  expect(gold).toBeGreaterThan(10);
  // With 100 added and a result of `gold + 50`, the timeout costs 50. Settling it twice in these
  // five seconds would take 100 and leave just `gold`.
  play.gold += 100;
  mgrDelivery.getAllOrders()[1]!.orderState = mgrDelivery.E_DELIVERY_ORDER_STATE.TIMEOUT;
  await play.live({ seconds: 5 });
  expect([play.gold, numbers()]).toEqual([gold + 50, [1, 4]]);
  await play.tap('buttonReject');
  await play.live({ seconds: 2 });
  expect(numbers()).toEqual([1]);
});

it('offers leaflets to people nearby, and throws them away while the button is held', async () => {
  await be('leaflets');
  const done: string[] = [];
  play.game.mgrLove.countFlyer = (how) => void done.push(how);
  // A person may refuse, so up to twelve attempts are made, ending with the first leaflet that is
  // counted.
  for (let i = 0; i < 12 && done.length === 0; i++) {
    await play.until('somebody', () => play.shows('buttonLoveHandOutFlyer'), 20);
    await play.tap('buttonLoveHandOutFlyer');
    await play.live({ seconds: 3, minutes: 0 });
    // After a refusal that person takes no leaflet for half an hour.
    play.game.mgrGameTimer.trySkipTime(1860);
  }
  expect(done).toEqual(['finish']);
  // The person may stand some steps away.
  await play.drag('buttonLoveDiscardFlyer', { x: 1, y: 0 }, 3);
  await play.live({ seconds: 1 });
  // A number taken now, so later entries in `done` don't change it. The last check thus shows that
  // nothing more is thrown away after the release.
  const { length } = done;
  expect(length).toBeGreaterThan(4);
  await play.live({ seconds: 1 });
  expect(done).toHaveLength(length);
});

it('a patrol lists its tasks, and urgent ones only while there are any', async () => {
  await be('patrol');
  // Filters a fixed list, so the result tells which headings are visible, not their order on the
  // screen.
  const tasks = () => ['紧急任务', '普通任务'].filter((text) => play.texts().includes(text));
  expect(tasks()).toEqual(['紧急任务', '普通任务']);
  play.game.mgrSecurityGuard.isHavePatrolSpecialTask = () => false;
  await play.step(0.5);
  expect(tasks()).toEqual(['普通任务']);
});

it('a new achievement is announced only once the trophy button is there', async () => {
  await be('town');
  const { mgrAchievement, mgrGame } = play.game;
  let news = 1;
  // True for one call only. `news` also tells whether the HUD has asked: it must still be 1 while
  // the trophy button is missing, or the announcement would be used up unseen.
  mgrAchievement.tryShowAchievementTip = () => news-- > 0;
  const [stamp] = Object.values(play.table('achievement_db'));
  mgrAchievement.getAchievementRecent = () => [{ id: stamp!.id }];
  const isTold = () => play.texts().includes('我的Tollmark');
  await play.step(1);
  expect([isTold(), news]).toEqual([false, 1]);
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.ACHIEVE);
  await play.until('the news', isTold, 3);
  expect(play.texts()).toContain(mgrAchievement.getName(stamp!.id));
  await play.tap('nodeWorkingStageAchievementTip');
  expect(play.dialogs()).toEqual(['vWorkingStageDialog']);
  await play.closeAll();
  await play.step(5);
  expect(isTold()).toBe(false);
});

it('an achievement that was covered by a dialog is announced again afterwards', async () => {
  await be('town');
  const { mgrAchievement, mgrGame } = play.game;
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.ACHIEVE);
  let news = 1;
  mgrAchievement.tryShowAchievementTip = () => news-- > 0;
  const isTold = () => play.shows('nodeWorkingStageAchievementTip');
  await play.until('the news', isTold, 3);
  await play.open('vSettingDialog');
  await play.step(0.5);
  // Taken at three moments: under the dialog, after closing it, and after a second dialog. The
  // stub answers true just once, so the second showing has to come from the HUD itself.
  const below = isTold();
  await play.step(5);
  play.closeAll();
  await play.step(1.5);
  const afterwards = isTold();
  await play.step(0.7);
  await play.open('vSettingDialog');
  await play.step(0.5);
  play.closeAll();
  await play.step(2);
  expect({ below, afterwards, later: isTold() }, 'and once is enough').toEqual({ below: false, afterwards: true, later: false });
});

it('an achievement waits for the tip in its place, and later tips appear below it', async () => {
  await be('town');
  const { mgrAchievement, mgrGame, mgrTip } = play.game;
  mgrTip.hush();
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.ACHIEVE);
  let news = 1;
  mgrAchievement.tryShowAchievementTip = () => news-- > 0;
  const isTold = () => play.shows('nodeWorkingStageAchievementTip');
  mgrTip.showMsgTip('先看这一句');
  await play.step(1.5);
  const meanwhile = isTold();
  await play.until('the news', isTold, 5);
  mgrTip.showMsgTip('再看这一句');
  await play.step(0.5);
  const card = play.view('vHudAchievementTip').nodeWorkingStageAchievementTip.worldBounds;
  // The newest tip is the last child of the root.
  const words = (mgrTip.getTipRootNode().children.at(-1) as unknown as { labelText: { node: Node } }).labelText.node.worldBounds;
  // y grows upwards, so the upper edge of the words has to be lower than the card's bottom edge.
  expect({ meanwhile, later: isTold(), below: words.y + words.height < card.y }).toEqual({ meanwhile: false, later: true, below: true });
});
