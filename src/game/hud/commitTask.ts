import { cfg } from '@/cfg';
import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import { runSteps, type Step, step } from '@/world/clock/runSteps';
import { E_JOB_ID, E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Features that report their state themselves. */
const reporters: readonly Step[] = [
  step('mgrCataclysm2', 'sendTaskMsg'),
  step('mgrNewItem', 'sendTaskMsg'),
  step('mgrMaterialsFactory', 'sendTaskMsg'),
  step('mgrCataclysm4', 'sendTaskMsg'),
  step('mgrCataclysm', 'sendTaskMsg'),
  step('mgrCataclysm', 'tryRainstorm'),
  step('mgrFarm', 'sendTaskMsg'),
  step('mgrExpress', 'sendTaskMsg'),
];
/** Items that are reported each time, for tasks that begin later. */
const keepsakes = [ItemConst.ITEM_ID_RING, 9007, 2001];

/** Contacts on the phone with at least this favour. */
const friends = (favour: number): number => game.mgrPlot.getHaveChatNpcIds().filter((npcId) => game.mgrPlot.getFavorite(npcId) >= favour).length;

/** States reported to the tasks every second, unless `value` is undefined. Tasks on these events compare the value; they don't add it up. */
const standing: readonly { event: E_TASK_MESSEGE; value(): number | undefined; param?: string }[] = [
  { event: 'MSG_HAVE_ANY_CAR', value: () => game.mgrCar.getCarAmount() },
  { event: 'MSG_MONEY_NUM', value: () => game.mgrBag.gold },
  { event: 'MSG_SAVED_NUM', value: () => game.mgrGameTimer.getTotalAssets() },
  { event: 'MSG_MAP_BUILD_PROSPERITY_REFRESH', value: () => game.mgrMapBuild.getProsperity() },
  { event: 'MSG_BEDS_MISSING', value: () => game.mgrHouseDecoration.getMissingBeds()?.missing },
  { event: 'MSG_RENT_HOUSE', value: () => game.mgrRentHouse.getRentHoseId() },
  { event: 'MSG_MOVE_BRICK_LEVEL', value: () => game.mgrMoveBrick.level },
  { event: 'MSG_DIVERSION_LEVEL', value: () => game.mgrDiversion.level },
  { event: 'MSG_CURRENT_GARBAGE_AMOUNT', value: () => game.mgrGarbage.getGarbageAmount() },
  { event: 'MSG_WECHAT_CONTACTS_NUM', value: () => friends(Number.NEGATIVE_INFINITY) },
  { event: 'MSG_FAVORITE_GREATER_30_NUM', value: () => friends(30) },
  { event: 'MSG_FAVORITE_GREATER_60_NUM', value: () => friends(60) },
  ...[E_PLAYER_STATE.feel, E_PLAYER_STATE.full, E_PLAYER_STATE.healthy].map((state) => ({
    event: 'MSG_PLAYER_STATE' as const,
    // In a street scene the player is full and healthy without having eaten anything.
    value: () => (game.mgrPerform.isPerforming() ? undefined : game.mgrPlayerState.getStateNumByType(state)),
    param: String(state),
  })),
];

/** Reports these states to the tasks. */
export function commitStates(): void {
  for (const { event, value, param } of standing) {
    const state = value();
    if (state !== undefined) game.mgrTask.commitData(event, state, param);
  }
}
export function commitTask(): void {
  runSteps('the report to the tasks', reporters);
  commitStates();
  for (const itemId of keepsakes) if (game.mgrBag.getItemAmount(itemId) > 0) game.mgrTask.commitData('MSG_GOT_ITEM', 1, String(itemId));
  cfg.forDb_plot_npc_db((_id, { id }) => void game.mgrTask.commitData('MSG_PLOT_NPC_FAVORABILITY', game.mgrPlot.getFavorite(id), String(id)));
  if (game.mgrJob.isJobUnlocked(E_JOB_ID.delivery)) game.mgrTask.commitData('MSG_JOB_UNLOCK', E_JOB_ID.delivery);
}
