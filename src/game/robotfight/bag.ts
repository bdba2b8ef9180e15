import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { type BagCell, baseConfig, type FightProp, hall, keep } from './record';
import { type BagGridState, HAPPY_FIGHT_BAG_GRID_STATE as STATE } from './rows';
import { getPropLevel } from './upgrade';

// The robot's bag: a grid of cells for its props. Columns and rows are counted from 1, the lowest row first.

export const getBagGridInfo = (x: number, y: number): BagCell | undefined => hall.record.bagGridInfos[y]?.[x];
export const getBagGridState = (x: number, y: number): BagGridState => getBagGridInfo(x, y)?.state ?? STATE.lock;
export const getPropPutBagInfo = (propId: number): { gridX: number; gridY: number } | undefined => hall.record.propPutBagGrid[propId];
export const getAllPropPutBagInfo = (): Record<number, { gridX: number; gridY: number }> => hall.record.propPutBagGrid;

/** Returns a new list each time, which the caller may change. */
export const getHaveProps = (): FightProp[] =>
  Object.keys(hall.record.propPutBagGrid).map((id) => ({ propId: Number(id), level: getPropLevel(Number(id)) }));

const places = (): [x: number, y: number][] => {
  const { bagGridLenX, bagGridLenY } = baseConfig();
  return Array.from({ length: bagGridLenX * bagGridLenY }, (_, i) => [(i % bagGridLenX) + 1, Math.floor(i / bagGridLenX) + 1]);
};
const belly = slot.memory(() => ({ openCells: 0 }));
export function _refreshBagGridOwnCount(): void {
  belly.openCells = places().filter(([x, y]) => getBagGridState(x, y) === STATE.unlock).length;
}
/** Returns how many cells the player may still open: one for each level after the first. Cells that are open from the start don't count. */
export function getBagCanUnlockCount(): number {
  const { defaultBagGrids, bagGridLenX, bagGridLenY } = baseConfig();
  const allowed = Math.min(defaultBagGrids.length + hall.record.robotLevel - 1, bagGridLenX * bagGridLenY);
  return Math.max(0, allowed - belly.openCells);
}
export const isBagMaxUnlock = (): boolean => belly.openCells >= places().length;

export function refreshBagGridInfos(): void {
  _refreshBagGridOwnCount();
  const bAllowed = getBagCanUnlockCount() > 0;
  for (const [x, y] of places()) {
    const cell = getBagGridInfo(x, y)!;
    if (cell.state === STATE.unlock) continue;
    const beside = [getBagGridState(x - 1, y), getBagGridState(x + 1, y), getBagGridState(x, y + 1), getBagGridState(x, y - 1)];
    cell.state = bAllowed && beside.includes(STATE.unlock) ? STATE.canUnlock : STATE.lock;
  }
}
export function tryUnlockBagGrid(x: number, y: number): boolean {
  if (getBagGridState(x, y) !== STATE.canUnlock) return false;
  getBagGridInfo(x, y)!.state = STATE.unlock;
  refreshBagGridInfos();
  keep();
  return true;
}

/** Returns the cells that a prop covers if its first cell lies at `x`, `y`. */
const cellsAt = (propId: number, x: number, y: number): [x: number, y: number][] =>
  (cfg.get_happy_fight_prop_db(propId)?.grids ?? []).map(([gx, gy]) => [x + gx - 1, y + gy - 1]);

export function refreshBagGridProp(): void {
  for (const [x, y] of places()) getBagGridInfo(x, y)!.propId = 0;
  for (const [id, { gridX, gridY }] of Object.entries(hall.record.propPutBagGrid))
    for (const [x, y] of cellsAt(Number(id), gridX, gridY)) {
      const cell = getBagGridInfo(x, y);
      if (cell) cell.propId = Number(id);
    }
}

export function isCanPropPutBag(propId: number, x: number, y: number, bShowTip = false): boolean {
  const cells = cellsAt(propId, x, y);
  for (const [cx, cy] of cells) {
    const cell = getBagGridInfo(cx, cy);
    if (!cell) return game.mgrTip.refuse('超出格子了', bShowTip);
    if (cell.state !== STATE.unlock) return game.mgrTip.refuse('尚未解锁', bShowTip);
    if (cell.propId !== 0 && cell.propId !== propId) return game.mgrTip.refuse('已放入其他道具，放不下啦', bShowTip);
  }
  return cells.length > 0;
}
export function tryPropPutBag(propId: number, x: number, y: number, bShowTip = false): boolean {
  if (!isCanPropPutBag(propId, x, y, bShowTip)) return false;
  hall.record.propPutBagGrid[propId] = { gridX: x, gridY: y };
  refreshBagGridProp();
  keep();
  game.mgrTask.commitData('MSG_HAPPY_FIGHT_PUT_PROP_TO_BAG', 1);
  return true;
}
export function tryPropTakeOutBag(propId: number): void {
  delete hall.record.propPutBagGrid[propId];
  refreshBagGridProp();
  keep();
}

/** Checks the saved bag: every place has a cell, the first ones are open, and only props stay that the player owns and that fit. */
export function openBag(): void {
  const { record } = hall;
  const saved = record.bagGridInfos;
  record.bagGridInfos = {};
  const states: readonly number[] = Object.values(STATE);
  for (const [x, y] of places()) {
    const state = saved[y]?.[x]?.state ?? STATE.lock;
    (record.bagGridInfos[y] ??= {})[x] = { state: states.includes(state) ? state : STATE.lock, propId: 0 };
  }
  for (const [x, y] of baseConfig().defaultBagGrids) {
    const cell = getBagGridInfo(x, y);
    if (cell) cell.state = STATE.unlock;
  }
  refreshBagGridInfos();
  const packed = Object.entries(record.propPutBagGrid);
  record.propPutBagGrid = {};
  for (const [id, { gridX, gridY }] of packed) {
    refreshBagGridProp();
    if (game.mgrBag.getItemAmount(Number(id)) > 0 && isCanPropPutBag(Number(id), gridX, gridY)) record.propPutBagGrid[Number(id)] = { gridX, gridY };
  }
  refreshBagGridProp();
}
/** Takes props out of the bag of which the player has no copy left. */
export function takeOutLost(): void {
  for (const { propId } of getHaveProps()) if (game.mgrBag.getItemAmount(propId) <= 0) tryPropTakeOutBag(propId);
}
