/*
 * Sets up ready-made situations of the game, so that the HUD can be seen in states that are slow
 * to reach by playing. Each scene awaits `prepareScene`, directly or through another scene, and
 * then steers the managers in two ways: by real calls for clock, bag and tasks, or by replacing
 * their methods with fixed answers. `be` adds a trip that is on all the time and thereby selects a
 * HUD state. The scenes build on each other: `busy` starts from `withTasks`, while `owing` and
 * `news` start from `busy`. The replacements sit on the shared `game` object, so they hold for
 * whatever asks the managers afterwards.
 */
import { cfg } from '@/cfg';
import { type ItemReason, PAID_FOR, ITEM_REASON_DB_ID as REASON } from '@/cfgIds';
import { platform } from '@/engine/platform/platform';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { GameController } from '@/world/control/GameController';
import { type Detection, detect } from '@/world/digging/detection';
import { type HudState, trips } from '@/world/trips';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';

/**
 * Stands in for the whole task table, so the keys must equal the ids. Tasks 1 to 3 are open in
 * `withTasks`; task 4 is merely on offer, which is why it has a tip instead of a description.
 */
const tasks = {
  1: {
    id: 1,
    taskType: 1,
    preTitle: '落脚：',
    title: '第一份工',
    shortDesc: '在永兴工地搬砖 %c/%m',
    baseTaskId: 1,
    receiveTaskPathPointId: 'BuildingConstrabutionSite',
  },
  2: { id: 2, taskType: 2, title: '高奶奶的热汤', shortDesc: '去夜市吃一碗热汤面' },
  3: { id: 3, taskType: 3, title: '丢了的钥匙', shortDesc: '把钥匙交给包租婆' },
  4: { id: 4, title: '一封信', firstTaskReceiveTip: '<color=#2f74c0>高奶奶</color>好像在找人帮忙' },
};

/** Puts the player into a situation. */
const be = (hud: HudState) => trips.add({ name: 'sample', isOn: () => true, hud });

/** Tasks for an early day. */
async function withTasks(): Promise<void> {
  await prepareScene('town');
  game.mgrGameRole.allCfg!.plot_main_task_db = tasks;
  // Shared by the two closures below: the list of shown tasks is built from it at each call, and a
  // claimed reward shortens it. Whatever task is claimed, the last one goes, so the first claim
  // turns 1, 2, 3 into 1, 2. That is task 3, the one with a different state.
  const open = [1, 2, 3];
  Object.assign(game.mgrTask, { getBaseTaskProgress: () => [6, 10] });
  game.mgrGameRole.allCfg!.task_trigger_condition_db = { 4: { id: 4, type: 1, param1: 'BuildingNightMarket' } };
  Object.assign(game.mgrPlot, {
    npcTag2SeriesTaskIds: { somebody: [4] },
    isSeriesTaskCanStart: () => true,
    getAllNeedShowTaskIds: () => open.map((curTaskId) => ({ curTaskId })),
    getTaskState: (id: number) => (id === 3 ? 3 : 2),
    obtainTaskReward: () => {
      open.pop();
      return 0;
    },
  });
}

/** The player has missed an instalment. */
async function owing(): Promise<void> {
  await busy();
  const { mgrHouseBuy } = game;
  // The house has to be bought before it can be confiscated. `busy` has filled the bag by then.
  mgrHouseBuy.buyHousePayment(1, false);
  mgrHouseBuy.confiscateHouse(() => {});
}

/** The player is about to collapse. */
async function weak(): Promise<void> {
  await prepareScene('town');
  game.mgrPlayerState.setStateByType(2, 0);
}

/** A hidden thing to the right of the player, who faces it. */
const felt = (): Detection => {
  // The position is read anew at each call, so the hidden thing moves along with the player. It
  // stays 150 across and 40 along y, about 155 units away, with 400 given as the last argument.
  const { x, y } = game.mgrGame.getRolePos();
  return detect({ x, y }, { x: 1, y: 0 }, [{ x: x + 150, y: y + 40 }], 400);
};
async function treasure(): Promise<void> {
  await prepareScene('town');
  // Assigns the function itself, not its result, so that the detection follows the player.
  game.mgrDigTreasure.getDetectionState = felt;
  be('bDigTreasure');
}
async function ore(): Promise<void> {
  await prepareScene('town');
  // Rest time and weight are constants, so neither changes while the scene is open.
  Object.assign(game.mgrPeachGarden, { getDetectionState: felt, getRestTime: () => 83.4, getDugOresWeight: () => 12.5 });
  be('bDigOre');
}
const MUD = 127_002_001;
async function museum(): Promise<void> {
  await prepareScene('town');
  // Distance and angle are fixed too and don't follow from the pit's position or the player's
  // steps.
  Object.assign(game.mgrMuseum, { getPitInfo: () => ({ x: 0, y: 0, digCount: 0, itemId: MUD }), getDistance: () => 101, getAngle: () => 45 });
  be('bInCollapseArea');
}
async function fishChallenge(): Promise<void> {
  await prepareScene('fishingRiver');
  // The role may not exist yet when the scene is prepared, so this tries again until it does. The
  // scene function returns without waiting for that.
  const start = (): void => {
    const role = GameController.ins?.role;
    if (role) role.parts.fishing.startFishChallenge();
    else platform.after(100, start);
  };
  start();
}
/** The player beside a passer-by who takes leaflets. */
async function leaflets(): Promise<void> {
  // Set before the scene is prepared, so that code which asks during loading already gets these
  // answers.
  Object.assign(game.mgrLove, { isLeafleting: () => true, getLeftFlyerAmount: () => 12 });
  await prepareScene('townHotel');
  be('isLeafleting');
}
async function patrol(): Promise<void> {
  await prepareScene('town');
  // Replaces this one table and leaves the other tables as they are.
  Object.assign(game.mgrGameRole.allCfg!, {
    SG_patrol_config: {
      1: { id: 1, normalTaskReward: 12, normalTaskDescShort: '劝走占道的摊贩', stealTaskReward: 60, stealTaskDescShort: '有人偷东西，追!' },
    },
  });
  Object.assign(game.mgrSecurityGuard, { isHavePatrolSpecialTask: () => true, getPatrolNormalTaskFinishCount: () => 3 });
  be('bSecurityGuard');
}
/** A delivery rider who waits for an order. */
async function riderWaits(): Promise<void> {
  await prepareScene('town');
  const { mgrDelivery, mgrGameTimer, mgrPlot } = game;
  mgrGameTimer.setDayAndTime(9, 12 * 3600);
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrDelivery.startTakingOrder();
  // No order comes in, so the rider keeps waiting.
  mgrDelivery.randomDelivery = () => false;
  be('bDelivery');
}
/** A delivery rider with four orders for three cards. */
async function orders(): Promise<void> {
  await prepareScene('town');
  const { mgrDelivery, mgrGameTimer, mgrPlot } = game;
  const { NOT_RECEIVE, RECEIVED, FINISHED } = mgrDelivery.E_DELIVERY_ORDER_STATE;
  mgrGameTimer.setDayAndTime(9, 12 * 3600);
  mgrDelivery.startTakingOrder();
  // No other story may begin here.
  mgrPlot.isSeriesTaskCanStart = () => false;
  // Keeps further orders away, so that the list stays at the four below.
  mgrDelivery.randomDelivery = () => false;
  const running = [
    { orderId: 101, orderState: NOT_RECEIVE, leftDuration: 0 },
    { orderId: 102, orderState: RECEIVED, leftDuration: 22.5 },
    { orderId: 103, orderState: FINISHED, leftDuration: 9 },
    { orderId: 104, orderState: NOT_RECEIVE, leftDuration: 0 },
  ];
  // Works because `getAllOrders` hands out the list itself; pushing to a copy would change
  // nothing. The serial numbers run from 1 to 4, and the fields that don't matter here are 0.
  mgrDelivery.getAllOrders().push(...running.map((order, i) => ({ ...order, evaluateId: 0, spilt: 0, coolsAt: 0, serialNumber: i + 1 })));
  be('bDelivery');
}
/** The tip about a new stamp on the player's card. */
async function news(): Promise<void> {
  await busy();
  let bNew = true;
  // Reports a new stamp at the first call and none afterwards, so the tip isn't repeated.
  game.mgrAchievement.tryShowAchievementTip = () => {
    const told = bNew;
    bNew = false;
    return told;
  };
}

/** More tasks than rows, and too little money for a house. */
async function saving(): Promise<void> {
  await prepareScene('town');
  const { mgrPlot, mgrGameTimer, mgrBag } = game;
  mgrGameTimer.setDayAndTime(3, 15 * 3600);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 520, '');
  // No series may start by itself, so the card depends on the tasks unlocked here.
  mgrPlot.isSeriesTaskCanStart = () => false;
  for (const id of [1059, 1070, 1080, 206_004_210, 206_004_320]) mgrPlot.unlockNewTaskId(id);
}

/** The first afternoon, with enough saved for today. */
async function spare(): Promise<void> {
  await prepareScene('town');
  const { mgrPlot, mgrGameTimer, mgrBag } = game;
  mgrGameTimer.setDayAndTime(1, 15 * 3600);
  // Fixes the amount first, whatever the bag held, so the player ends up with 50 + 130 = 180.
  mgrBag.setItemAmountToAppoint(ItemConst.ITEM_ID_GOLD, 50);
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 130, '');
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrPlot.unlockNewTaskId(1054);
}

/** The first afternoon, when the main story rests until the morning. The sum to save comes first on the card. */
async function resting(): Promise<void> {
  await prepareScene('town');
  const { mgrPlot, mgrGameTimer, mgrHotel, mgrJob } = game;
  mgrGameTimer.setDayAndTime(1, 13 * 3600);
  mgrJob.setJobUsed(E_JOB_ID.moveBrick);
  mgrHotel.book(1);
  // Comes on top of the gold that the prepared scene already has.
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 89, '');
  mgrPlot.isSeriesTaskCanStart = () => false;
  for (const id of [206_004_210, 206_004_840]) mgrPlot.unlockNewTaskId(id);
}

/** Days 64 to 70 with all kinds of income, and something to save for. */
async function week(): Promise<void> {
  await prepareScene('town');
  const { mgrPlot, mgrGameTimer, mgrBag } = game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  const earns = (amount: number, reason: ItemReason) => mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount, reason, true);
  // Daily base amounts. The number of the day is added to each, so that no two days look alike:
  // the first wage is 784 on day 64 and 790 on day 70.
  const wages: [number, ItemReason][] = [
    [720, REASON.project],
    [310.5, REASON.delivery],
    [184, REASON.tile],
    [60, PAID_FOR.rent],
    [95, PAID_FOR.waiter],
    [42, REASON.goalReward],
    [31, REASON.catchPaid],
    [12, ''],
  ];
  for (let day = 64; day < 71; day++) {
    mgrGameTimer.setDayAndTime(day, 7 * 3600);
    for (const [amount, reason] of wages) {
      earns(amount + day, reason);
      game.mgrHouseBuy.addDailyIncome(amount + day, reason);
    }
    // Day 67 ends with a loss: its income is 1454.5 + 8 × 67 = 1990.5, against 7412 spent. The
    // other days end with a gain.
    game.mgrHouseBuy.addDailyExpend(day === 67 ? 7412 : 43);
  }
  // Sets the purse to a known amount at the end, independent of the wages added in the loop.
  mgrBag.setItemAmountToAppoint(ItemConst.ITEM_ID_GOLD, 1204);
  for (const id of [206_004_220, 206_004_420]) mgrPlot.unlockNewTaskId(id);
}

/** The first afternoon, with nothing left to do and a booked bed. */
async function afternoon(): Promise<void> {
  await prepareScene('town');
  // Times are seconds since midnight: 14.5 × 3600 is half past two.
  game.mgrGameTimer.setDayAndTime(1, 14.5 * 3600);
  game.mgrHotel.book(1);
}

/** 富甲半街 */
const TITLE = 105_000_202;

/** The fullest possible screen, in the evening of a rich player. */
async function busy(): Promise<void> {
  const { mgrGame, mgrBuff, mgrStall, mgrBag, mgrGameTimer, mgrSdk } = game;
  // Keeps the real method, bound to its object, before it is replaced. The new one passes all
  // other keys on to it; looking it up later would make it call itself.
  const asked = mgrSdk.getCopNumberValueByKey.bind(mgrSdk);
  const on = ['b_show_more_game', 'b_show_jump_other_game', 'b_invite_reward', 'b_open_game_box_button'];
  mgrSdk.getCopNumberValueByKey = (key) => (on.includes(key) ? 1 : asked(key));
  await withTasks();
  // Sent with a delay, so the rest of this function, which doesn't wait for anything, has run by
  // then.
  platform.after(1000, () =>
    MsgHandler.sendMsg('MSG_SDK_OPEN_JUMP_RESULT', { code: 1, jumpInfo: [{ index: 0, appName: '', url: 'icon/teddy-bear' }] }),
  );
  for (const id of Object.values(mgrGame.HAVE_CONDITION_BTNS)) mgrGame.setLockButtonssTate(id);
  Object.assign(mgrStall, { isAppUnlocked: () => true, getCanGetedDistrabuteCount: () => 3 });
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 1_234_567, '');
  mgrGameTimer.setDayAndTime(128, 18.2 * 3600);
  // The title must be in the bag before it is put on.
  mgrBag.addItemAmount(TITLE, 1, '');
  game.mgrRank.setTitleId(TITLE);
  // Takes the first five buffs of the table. Object keys are strings, hence the conversion.
  for (const id of Object.keys(cfg.get_buff_db_map()).slice(0, 5)) mgrBuff.addBuff(Number(id));
}

/**
 * The keys are the names of the scenes. `withTasks` appears as `tasks` because that name already
 * belongs to the table above.
 */
export default {
  scenes: {
    afternoon,
    busy,
    owing,
    tasks: withTasks,
    weak,
    treasure,
    ore,
    museum,
    fishChallenge,
    leaflets,
    patrol,
    orders,
    riderWaits,
    news,
    saving,
    spare,
    resting,
    week,
  },
} satisfies Samples;
