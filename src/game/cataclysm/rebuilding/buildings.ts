import { cfg, madeOf } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { type Amount, asksFor, disaster, takeAll } from '../disaster';
import { isAterCataclysm } from '../flood/stage';
import type { RebuildingInfo } from '../record';
import { type RebuildingBuildingRow, rebuilding_type } from '../rows';
import { calcDiscountValue } from './discount';

const GOLD = ItemConst.ITEM_ID_GOLD;

/** The name of a house on the map → its number in the list. */
export const buildingNameToId: Record<string, number> = {};

export function layOutBuildings(): void {
  for (const name of Object.keys(buildingNameToId)) delete buildingNameToId[name];
  cfg.forDb_rebuilding_buildings_db((_, { id, prefab }) => {
    const info = (disaster.flood.rebuildingInfo[id] ??= { cleanedSludgeNum: 0, submitCount: 0 });
    // Half a load has no next one, and the house would never be finished.
    info.submitCount = Math.max(0, Math.floor(info.submitCount));
    if (prefab) buildingNameToId[prefab] = id;
  });
}

const rowsOf = madeOf('rebuilding_buildings_db', (rows) => rows);
export const getRebuildingInfo = (buildingId: number): RebuildingInfo | undefined => disaster.flood.rebuildingInfo[buildingId];
export const isUnlocked = ({ id, unlockCondition }: RebuildingBuildingRow): boolean =>
  Condition.holds(unlockCondition, `rebuilding_buildings_db ${id}`);

/** Shares of washing and of material, 0 to 1 each; `undefined` where the house needs none of it. */
function shares(buildingId: number): [cleaned?: number, submitted?: number] {
  const info = getRebuildingInfo(buildingId);
  const row = cfg.get_rebuilding_buildings_db(buildingId);
  if (!info || !row) return [0];
  const part = (done: number, needed: number) => (needed > 0 ? Math.min(done / needed, 1) : 1);
  const { type } = row;
  return [
    type === rebuilding_type.submit ? undefined : part(info.cleanedSludgeNum, calcDiscountValue(row.sludgeNum)),
    type === rebuilding_type.clean ? undefined : part(info.submitCount, row.needSubmitCount),
  ];
}
export function getRebuildingProgress(buildingId: number): number {
  const [cleaned, submitted] = shares(buildingId);
  return cleaned !== undefined && submitted !== undefined ? (cleaned + submitted) / 2 : (cleaned ?? submitted)!;
}
export const isFinishedRebuilding = (buildingId: number): boolean => getRebuildingProgress(buildingId) >= 1;
/**
 * Whether the flood has been in that house of the map, and nobody has put it in order yet: `game.mgrCataclysm2.isMuddy('BuildingMassage')`.
 * @piece street
 */
export function isMuddy(building: string): boolean {
  const id = buildingNameToId[building];
  return isAterCataclysm() && id !== undefined && !isFinishedRebuilding(id);
}
/** Of the whole town, 0 to 1. */
export function getRebuildingTotalProgress(): number {
  const rows = rowsOf();
  return rows.length > 0 ? rows.reduce((sum, { id }) => sum + getRebuildingProgress(id), 0) / rows.length : 0;
}
/** Whether the house that is nearest to being finished still has mud at its door. Otherwise only material brings him further. */
export function isNextToWash(): boolean {
  const open = rowsOf().filter((row) => isUnlocked(row) && !isFinishedRebuilding(row.id));
  const [next] = open.sort((a, b) => getRebuildingProgress(b.id) - getRebuildingProgress(a.id));
  const [cleaned = 1] = next ? shares(next.id) : [];
  return cleaned < 1;
}
/** How many houses stand again. */
export const getFinishedNum = (): number => rowsOf().filter(({ id }) => isFinishedRebuilding(id)).length;

const withMudAt = (sludgePosId: number): RebuildingBuildingRow[] => rowsOf().filter(({ sludgePosIds }) => sludgePosIds.includes(sludgePosId));

/** Somebody has washed a place: the houses around it look better, up to the first that nobody may touch yet. */
export function cleanBuildingSludge(sludgePosId: number): void {
  const rows = withMudAt(sludgePosId);
  if (rows.length === 0) return;
  for (const row of rows) {
    const info = getRebuildingInfo(row.id);
    if (!info || !isUnlocked(row)) break;
    const bFinished = isFinishedRebuilding(row.id);
    info.cleanedSludgeNum++;
    if (!bFinished) tellIfFinished(row.id);
  }
  game.mgrCataclysm2.saveRecord();
}
/** No mud comes back where every house around is done. */
export const isBanSluge = (sludgePosId: number): boolean => withMudAt(sludgePosId).every(({ id }) => isFinishedRebuilding(id));

/** The next load of material, as it is written in the row, and the thanks for it. */
export function getNextPhase(buildingId: number): { needs: readonly Amount[]; rewards: readonly Amount[] } | undefined {
  const row = cfg.get_rebuilding_buildings_db(buildingId);
  const phase = (getRebuildingInfo(buildingId)?.submitCount ?? 0) + 1;
  const needs = row?.[`needMaterialsPhase${phase}`];
  return needs && { needs, rewards: row[`rewardPhase${phase}`] ?? [] };
}
/** 元 with which he is thanked at once for the next load of that house; 0 while its material is not in his bag. */
export function thanksNow(buildingId: number): number {
  const next = getNextPhase(buildingId);
  const bReady = next?.needs.every(([itemId, amount]) => game.mgrBag.getItemAmount(itemId) >= calcDiscountValue(amount));
  if (!bReady || getRebuildingProgress(buildingId) >= 1) return 0;
  return next?.rewards.find(([itemId]) => itemId === GOLD)?.[1] ?? 0;
}
/** The first open house that would take a load now. */
export const whoThanksNow = (): RebuildingBuildingRow | undefined => rowsOf().find((row) => isUnlocked(row) && thanksNow(row.id) > 0);
export function submitBulidingMaterial(buildingId: number): boolean {
  const info = getRebuildingInfo(buildingId);
  const next = getNextPhase(buildingId);
  if (!info || !next) return false;
  const asked = next.needs.map(([itemId, amount]) => [itemId, calcDiscountValue(amount)] as const);
  if (!asksFor(asked)) return false;
  takeAll(asked);
  info.submitCount++;
  // The reward for the last load is shown beside the owner's thanks.
  tellIfFinished(buildingId);
  for (const [itemId, amount] of next.rewards) game.mgrBag.addItemAmount(itemId, amount, PAID_FOR.rebuilding);
  game.mgrTip.addGotItemsTip(next.rewards.map(([itemId, amount]) => ({ itemId, amount, ...(itemId === GOLD && { called: '谢礼' }) })));
  game.mgrCataclysm2.saveRecord();
  return true;
}
function tellIfFinished(buildingId: number): void {
  if (!isFinishedRebuilding(buildingId)) return;
  game.mgrTip.showThanks(cfg.get_rebuilding_buildings_db(buildingId)!.thanks, []);
  game.mgrTask.commitData('MSG_FINISH_REBUILDING', buildingId);
}
