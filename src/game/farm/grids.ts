import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { grid_state } from './codes';
import { bare, type FarmGrid, farm } from './record';

const { ITEM_ID_DISCOUNT_COUPON } = ItemConst;
/** The step after which the player can buy beds. */
const LAND_SALE_STEP = 42200;
const COLUMNS = 4;

const rowOf = (fieldId: number, gridId: number) =>
  Object.values(cfg.get_farm_grid_db_map()).find((row) => row.fieldId === fieldId && row.gridId === gridId);

export const getGridInfo = (fieldId: number, gridId: number): FarmGrid | undefined => farm.record.farmGridInfo[fieldId]?.[gridId];
export const isUnlockGrid = (fieldId: number, gridId: number): boolean => getGridInfo(fieldId, gridId)?.bUnlock ?? false;
export const isGridCanUnlock = (fieldId: number, gridId: number): boolean =>
  farm.record.levelInfo.level >= (rowOf(fieldId, gridId)?.buyNeedLevel ?? Number.POSITIVE_INFINITY);
/** Whether this is the first bed that the player doesn't own. It is offered at any level. */
export const isNextUnlockGrid = (gridRowId: number): boolean => farm.grids.find(({ grid }) => !grid.bUnlock)?.grid.id === gridRowId;

// ——— buying

export function tryUnlockGrid(fieldId: number, gridId: number): void {
  if (!game.mgrPlot.isTaskFinished(LAND_SALE_STEP)) {
    game.mgrTip.showMsgTip('目前暂时无法扩建，等到可以开垦的时候，助农中心会通知各位!');
    return;
  }
  const row = rowOf(fieldId, gridId);
  if (!row || isUnlockGrid(fieldId, gridId)) return;
  const { buyNeedLevel, price, type } = row;
  if (isGridCanUnlock(fieldId, gridId)) game.mgrDirector.openDialog('vFarmUnlockGridDialog', { buyNeedLevel, price, type, fieldId, gridId });
  else game.mgrTip.showMsgTip(`扩建这块土地需要农场等级达到${buyNeedLevel} 级哦!`);
}
export function unlockGrid(fieldId: number, gridId: number, bUseDiscount = false, bFree = false): boolean {
  const grid = getGridInfo(fieldId, gridId);
  const row = rowOf(fieldId, gridId);
  if (!grid || !row || grid.bUnlock) return false;
  if (!bFree && !payForGrid(row.price, bUseDiscount)) return false;
  open([grid]);
  game.mgrTip.showMsgTip('解锁成功!');
  return true;
}
/** Gives the player the first three beds, and says so. */
export function givePresent(): void {
  const beds = [1, 2, 3].flatMap((gridId) => getGridInfo(1, gridId) ?? []).filter(({ bUnlock }) => !bUnlock);
  if (beds.length === 0) return;
  open(beds);
  game.mgrTip.showMsgTip(`这${beds.length}块地归你种了`);
}
function open(beds: readonly FarmGrid[]): void {
  for (const grid of beds) {
    grid.bUnlock = true;
    farm.unlockGridAmount += 1;
    game.mgrTask.commitData('MSG_UNLOCK_FARM_GRID', 1);
    game.mgrSdk.statisCommonEvent(76_415, String(grid.id));
  }
  game.mgrFarm.saveRecord();
}
/** A fifth less, rounded up. Multiplies whole numbers, because 35 × 0.8 is a little more than 28. */
export const withCoupon = (price: number): number => Math.ceil((price * 4) / 5);
/** Pays for a bed. Even with a coupon the player must have the whole price. */
function payForGrid(price: number, bUseDiscount: boolean): boolean {
  const { mgrBag, mgrTip } = game;
  if (bUseDiscount && mgrBag.getItemAmount(ITEM_ID_DISCOUNT_COUPON) <= 0) return mgrTip.refuse('折扣券数量不足!');
  if (mgrBag.gold < price) return mgrTip.refuse('余额不足!');
  if (bUseDiscount) mgrBag.addItemAmount(ITEM_ID_DISCOUNT_COUPON, -1, '');
  mgrBag.charge(bUseDiscount ? withCoupon(price) : price);
  return true;
}

// ——— soil

export function transformGrid(fieldId: number, gridId: number, newType: number, bFree = false): boolean | undefined {
  const grid = getGridInfo(fieldId, gridId);
  const soil = cfg.get_farm_grid_type_db(newType);
  if (!grid || !soil) return false;
  if (grid.seedId) {
    game.mgrTip.showMsgTip('改造前先确保土地里没有作物哦!');
    return undefined;
  }
  if (grid.type === newType) return game.mgrTip.refuse('当前已是该土质!');
  if (!bFree && !game.mgrBag.pay(soil.transformCost)) return game.mgrTip.refuse('余额不足!');
  grid.type = newType;
  game.mgrSdk.statisCommonEvent(76_416, String(newType));
  game.mgrFarm.saveRecord();
  return true;
}
export function cleanAllGrid(): void {
  for (const { grid } of farm.grids) Object.assign(grid, bare(), { state: grid_state.turned, hybridizationItemId: 0, hybridizationSuccess: 0 });
  game.mgrFarm.saveRecord();
}

// ——— positions of the beds and the player

export function setGridPos(fieldId: number, gridId: number, x: number, y: number): void {
  const row = rowOf(fieldId, gridId);
  if (row) farm.gridPositions.set(row.id, { x, y });
}
export function getGridPos(fieldId: number, gridId: number): { pos: Point } | undefined {
  const pos = farm.gridPositions.get(rowOf(fieldId, gridId)?.id ?? 0);
  return pos && { pos };
}
export function stayGrid(gridRowId: number, x: number, y: number): void {
  const row = cfg.get_farm_grid_db(gridRowId);
  const grid = row && getGridInfo(row.fieldId, row.gridId);
  if (grid) farm.stay = { grid, point: { x, y } };
}
/** Every bed reports that the player isn't on it, in any order, so only the bed they stood on counts. */
export function leaveGrid(gridRowId: number): void {
  if (farm.stay?.grid.id === gridRowId) farm.stay = null;
}
export const getCurStayGridInfo = (): FarmGrid | undefined => farm.stay?.grid;
export const getCurStayGridX = (): Point | undefined => farm.stay?.point;
/** 0 in the first column of a field, 1 in the last, else 2. At the edges the player has less room to stand. */
export function getEdgeGridType(): number {
  const column = ((cfg.get_farm_grid_db(farm.stay?.grid.id ?? 0)?.gridId ?? 2) - 1) % COLUMNS;
  return column === 0 ? 0 : column === COLUMNS - 1 ? 1 : 2;
}
export function stayFarm(buildingId: number): void {
  farm.stayFarmId = buildingId;
}
export function leaveFarm(buildingId: number): void {
  if (farm.stayFarmId === buildingId) farm.stayFarmId = null;
}
export const isStayInFarm = (): boolean => farm.stayFarmId !== null;

/** Repeats what the farm has reached, for tasks that began later. */
export function sendTaskMsg(): void {
  const { mgrTask } = game;
  if ([1, 2, 3].some((gridId) => isUnlockGrid(1, gridId))) mgrTask.commitData('MSG_UNLOCK_FARM_GRID', 1);
  if (farm.record.levelInfo.level > 1) mgrTask.commitData('MSG_FARM_UPGRADE', 1);
  mgrTask.commitData('MSG_UNLOCK_FARM_GRID_AMOUNT', farm.unlockGridAmount);
}
