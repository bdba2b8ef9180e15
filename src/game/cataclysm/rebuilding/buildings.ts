import { cfg, madeOf } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { sum } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { type Amount, disaster, takeAll } from '../disaster';
import { isAterCataclysm } from '../flood/stage';
import type { RebuildingInfo } from '../record';
import { type RebuildingBuildingRow, rebuilding_type } from '../rows';
import { returnMedals } from '../work/playMethods';
import { calcDiscountValue } from './discount';

const GOLD = ItemConst.ITEM_ID_GOLD;
/** Bricks, steel and wood, each from the plain kind to the best. */
const kinds: readonly (readonly number[])[] = [
  [10_002_115, 10_002_116, 10_002_117],
  [10_002_118, 10_002_119, 10_002_120],
  [10_002_121, 10_002_122],
];
const kindNames = ['砖', '钢', '木'] as const;

/** Id of a house in `rebuilding_buildings_db`, by its name on the map. */
export const buildingNameToId: Record<string, number> = {};

export function layOutBuildings(): void {
  for (const name of Object.keys(buildingNameToId)) delete buildingNameToId[name];
  cfg.forDb_rebuilding_buildings_db((_, { id, prefab }) => {
    const info = (disaster.flood.rebuildingInfo[id] ??= { cleanedSludgeNum: 0, submitCount: 0 });
    // Rounds the number of a damaged record: with a fraction there would be no next load, and the house would never be finished.
    info.submitCount = Math.max(0, Math.floor(info.submitCount));
    if (prefab) buildingNameToId[prefab] = id;
  });
}

const rowsOf = madeOf('rebuilding_buildings_db', (rows) => rows);
export const getRebuildingInfo = (buildingId: number): RebuildingInfo | undefined => disaster.flood.rebuildingInfo[buildingId];
export const isUnlocked = ({ id, unlockCondition }: RebuildingBuildingRow): boolean =>
  Condition.holds(unlockCondition, `rebuilding_buildings_db ${id}`);

/** Returns which shares of washing and of material are done, 0 to 1 each. A share is undefined if the house doesn't need that kind of work. */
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
/** Called very often, because every heap of mud asks for the houses around it. */
export function isFinishedRebuilding(buildingId: number): boolean {
  const info = getRebuildingInfo(buildingId);
  const row = cfg.get_rebuilding_buildings_db(buildingId);
  if (!info || !row) return false;
  const { type, sludgeNum, needSubmitCount } = row;
  const bClean = type === rebuilding_type.submit || info.cleanedSludgeNum >= calcDiscountValue(sludgeNum);
  return bClean && (type === rebuilding_type.clean || info.submitCount >= needSubmitCount);
}
/** Whether every house is rebuilt. Then there is no mud left. */
export const isTownBuilt = (): boolean => isAterCataclysm() && rowsOf().every(({ id }) => isFinishedRebuilding(id));
/** Returns the names of the houses that were rebuilt since this morning. */
export function rebuiltToday(): string[] {
  const today = game.mgrGameTimer.getCurDayIndex();
  return rowsOf().flatMap(({ id, name }) => (disaster.flood.rebuiltOn[id] === today ? name : []));
}
/** Returns the rebuilt houses, the latest first. */
export function latestHomes(): number[] {
  const { rebuiltOn } = disaster.flood;
  return rowsOf()
    .filter(({ id }) => isFinishedRebuilding(id))
    .map(({ id }) => id)
    .sort((a, b) => (rebuiltOn[b] ?? 0) - (rebuiltOn[a] ?? 0));
}
/**
 * Whether a house on the map is still damaged by the flood: `game.mgrCataclysm2.isMuddy('BuildingMassage')`.
 * @piece street
 */
export function isMuddy(building: string): boolean {
  const id = buildingNameToId[building];
  return isAterCataclysm() && id !== undefined && !isFinishedRebuilding(id);
}
/** Progress of the whole town, 0 to 1. */
export function getRebuildingTotalProgress(): number {
  const rows = rowsOf();
  return rows.length > 0 ? rows.reduce((sum, { id }) => sum + getRebuildingProgress(id), 0) / rows.length : 0;
}
/** Marks the house for which the player goes to buy material or to wash mud. It comes first in all lists until it gets its next load. */
export function setOutFor(buildingId: number): void {
  disaster.flood.meantBuildingId = buildingId;
  game.mgrCataclysm2.saveRecord();
}
export const isMeant = ({ id }: RebuildingBuildingRow): boolean => id === disaster.flood.meantBuildingId;
/** Returns the 元 that all missing material of a house is worth, less what the bag holds for its next load. */
function lacks(row: RebuildingBuildingRow): number {
  const done = getRebuildingInfo(row.id)?.submitCount ?? 0;
  const later = Array.from(
    { length: Math.max(0, row.needSubmitCount - done - 1) },
    (_, i) => row[`needMaterialsPhase${done + 2 + i}` as 'needMaterialsPhase1'] ?? [],
  );
  const things = later.flat().map(([itemId, amount]): Amount => [itemId, calcDiscountValue(amount)]);
  return game.mgrBuildingMaterialsShop.worthOf([...getMissing(row.id), ...things]);
}
/**
 * Houses that can be worked on now: first the one that the player set out for, then the one that lacks least, because people need finished houses.
 */
export const nextHouses = (): RebuildingBuildingRow[] =>
  rowsOf()
    .filter((row) => isUnlocked(row) && !isFinishedRebuilding(row.id))
    .map((row) => ({ row, rank: [Number(!isMeant(row)), lacks(row), -getRebuildingProgress(row.id)] }))
    .sort((a, b) => a.rank.map((value, i) => value - b.rank[i]!).find(Boolean) ?? 0)
    .map(({ row }) => row);
/** Whether the next house still has mud at its door. If not, the house needs only material. */
export function isNextToWash(): boolean {
  const [next] = nextHouses();
  const [cleaned = 1] = next ? shares(next.id) : [];
  return cleaned < 1;
}
/** Whether the bag holds the next load of some house. */
export const hasLoad = (): boolean => nextHouses().some(({ id }) => getNextPhase(id) && getMissing(id).length === 0);
export const getFinishedNum = (): number => rowsOf().filter(({ id }) => isFinishedRebuilding(id)).length;

/** The houses around each place with mud, prepared because every heap asks for them often. */
const byPlace = madeOf('rebuilding_buildings_db', (rows) => {
  const places = new Map<number, RebuildingBuildingRow[]>();
  for (const row of rows) for (const id of new Set(row.sludgePosIds)) places.set(id, [...(places.get(id) ?? []), row]);
  return places;
});
export const withMudAt = (sludgePosId: number): readonly RebuildingBuildingRow[] => byPlace().get(sludgePosId) ?? [];

/** Returns the places with mud that still has to be washed for the marked house (see `setOutFor`). */
export function mudOfMeant(): readonly number[] {
  const row = cfg.get_rebuilding_buildings_db(disaster.flood.meantBuildingId);
  const [cleaned = 1] = row ? shares(row.id) : [];
  return row && cleaned < 1 ? row.sludgePosIds : [];
}
/** Counts a washed place for the houses around it, up to the first that is still locked. Returns the houses that this finishes. */
export function cleanBuildingSludge(sludgePosId: number): number[] {
  const stand: number[] = [];
  const rows = withMudAt(sludgePosId);
  if (rows.length === 0) return stand;
  for (const row of rows) {
    const info = getRebuildingInfo(row.id);
    if (!info || !isUnlocked(row)) break;
    const bFinished = isFinishedRebuilding(row.id);
    info.cleanedSludgeNum++;
    if (!bFinished && noteIfFinished(row.id)) stand.push(row.id);
  }
  game.mgrCataclysm2.saveRecord();
  return stand;
}
/** Whether no mud comes back to a place, because all houses around it are finished. */
export const isBanSluge = (sludgePosId: number): boolean => withMudAt(sludgePosId).every(({ id }) => isFinishedRebuilding(id));

interface Phase {
  needs: readonly Amount[];
  rewards: readonly Amount[];
}
/** Returns a load of material and its reward. The amounts are those of the table, without the discount. */
function phaseOf(row: RebuildingBuildingRow, phase: number): Phase | undefined {
  const needs = row[`needMaterialsPhase${phase}` as 'needMaterialsPhase1'];
  return needs && { needs, rewards: row[`rewardPhase${phase}` as 'rewardPhase1'] ?? [] };
}
export function getNextPhase(buildingId: number): Phase | undefined {
  const row = cfg.get_rebuilding_buildings_db(buildingId);
  return row && phaseOf(row, (getRebuildingInfo(buildingId)?.submitCount ?? 0) + 1);
}
/** Returns the better kinds of a material, which a house takes as well. */
function betterThan(itemId: number): readonly number[] {
  const kind = kinds.find((one) => one.includes(itemId)) ?? [];
  return kind.slice(kind.indexOf(itemId) + 1);
}
/** Returns how much of a material the bag holds, better kinds included. */
export const countFor = (itemId: number): number => [itemId, ...betterThan(itemId)].reduce((sum, one) => sum + game.mgrBag.getItemAmount(one), 0);
/** Returns what the next load of a house still lacks. */
export const getMissing = (buildingId: number): Amount[] =>
  (getNextPhase(buildingId)?.needs ?? [])
    .map(([itemId, amount]): Amount => [itemId, Math.ceil(calcDiscountValue(amount) - countFor(itemId))])
    .filter(([, amount]) => amount > 0);
/** Explains why a plainer kind in the bag isn't taken: "普通木材顶不了优质木材". '' if the bag holds none. */
export function tellTooPlain(missing: readonly Amount[]): string {
  const nameOf = (itemId: number) => cfg.get_item_template_db(itemId)!.name;
  for (const [itemId] of missing) {
    const kind = kinds.find((one) => one.includes(itemId)) ?? [];
    const plainer = kind.slice(0, kind.indexOf(itemId)).findLast((one) => game.mgrBag.getItemAmount(one) >= 1);
    if (plainer) return `${nameOf(plainer)}顶不了${nameOf(itemId)}`;
  }
  return '';
}
interface Present {
  taskId: number;
  itemId: number;
  amount: number;
}
/** Finds a task that gives some of the missing material, and returns that reward. Finished tasks come first. */
function findPresent(missing: readonly Amount[]): Present | undefined {
  const { mgrPlot } = game;
  const wanted = missing.flatMap(([itemId]) => [itemId, ...betterThan(itemId)]);
  const presents = mgrPlot.getAllTaskIds().flatMap(({ curTaskId: taskId }): Present[] => {
    const [itemId, amount = 0] = cfg.get_plot_main_task_db(taskId)?.rewardItems?.find(([present]) => wanted.includes(present)) ?? [];
    const bOpen = itemId && mgrPlot.getTaskState(taskId) !== E_TASK_STATE.GetedReward && !mgrPlot.whyTaskWaits(taskId);
    return bOpen ? [{ taskId, itemId, amount }] : [];
  });
  if (presents.length > 1) presents.sort((a, b) => mgrPlot.placeInList(b.taskId) - mgrPlot.placeInList(a.taskId));
  return presents.find(({ taskId }) => mgrPlot.isToClaim(taskId)) ?? presents[0];
}
/** Returns missing material that the player can take from a finished task, so that they don't buy it in vain. */
export function presentToClaim(missing: readonly Amount[]): Present | undefined {
  const present = findPresent(missing);
  return present && game.mgrPlot.isToClaim(present.taskId) ? present : undefined;
}
/** Tells a player who is about to buy material which task gives it for free: "再干完一份活，白送优质木材×2". */
export function tellPresent(missing: readonly Amount[]): string {
  const { taskId, itemId, amount } = findPresent(missing) ?? {};
  if (!taskId || !itemId) return '';
  const [deed] = game.mgrTask.tellStep(taskId).split('，');
  const { name } = cfg.get_item_template_db(itemId)!;
  return game.mgrPlot.isToClaim(taskId) ? `任务送的${name}还没领，领了再买` : `${deed}，白送${name}×${amount}`;
}
/** Returns the task that gives material for the next house, 0 for none. */
export function presentForNext(): number {
  const [next] = isAterCataclysm() ? nextHouses() : [];
  return (next && findPresent(getMissing(next.id))?.taskId) ?? 0;
}
/** Tells which house needs one of these materials, and how much of it: "永兴银行差优质木材×1". '' if none does. */
export function tellHouseLacking(itemIds: readonly number[]): string {
  for (const { id, name } of nextHouses()) {
    const missing = getMissing(id).filter(([itemId]) => itemIds.includes(itemId));
    if (missing.length > 0) return `${name}差${game.mgrBuildingMaterialsShop.nameLot(missing)}`;
  }
  return '';
}
const percentOf = (share: number): string => `${Math.floor(100 * share)}%`;
/** Houses that fit on the screen. */
const MAX_HOUSES_TOLD = 8;
/** Returns the houses that have more progress than in `before`, the most complete first. */
export const movedSince = (before: Readonly<Record<number, number>>): number[] =>
  rowsOf()
    .map(({ id }) => id)
    .filter((id) => getRebuildingProgress(id) > (before[id] ?? 1))
    .sort((a, b) => getRebuildingProgress(b) - getRebuildingProgress(a));
/** Tells the progress of houses, and how it changed since `before`: "婚姻登记处 50% → 66%". */
export function tellHouses(before: Iterable<readonly [buildingId: number, share: number]>): string[] {
  const told = [...before].map(([id, from]) => {
    const to = getRebuildingProgress(id);
    return `${cfg.get_rebuilding_buildings_db(id)!.name} ${to > from ? `${percentOf(from)} → ` : ''}${percentOf(to)}`;
  });
  return told.length > MAX_HOUSES_TOLD ? [...told.slice(0, MAX_HOUSES_TOLD - 1), `还有${told.length - MAX_HOUSES_TOLD + 1}家`] : told;
}
const mudOf = ({ id, type, sludgeNum }: RebuildingBuildingRow): number =>
  type === rebuilding_type.submit ? 0 : Math.ceil(calcDiscountValue(sludgeNum) - getRebuildingInfo(id)!.cleanedSludgeNum);
/**
 * Returns how many heaps of mud a shift can still find. Mud comes back around a house until the house is finished. A house that has all its material
 * is finished when its last heap is washed.
 */
export function heapsLeft(): number {
  const open = rowsOf().filter(({ id }) => !isFinishedRebuilding(id));
  return sum(open.map((row) => Math.min(row.sludgePosIds.length, getNextPhase(row.id) ? Number.POSITIVE_INFINITY : mudOf(row))));
}
/** Tells what the next house still needs, mud first: "街坊诊所还差：4滩泥没洗，普通砖×12". */
export function tellNextLacks(): string {
  const [next] = nextHouses();
  if (!next) return '';
  const mud = mudOf(next);
  const things = [mud > 0 && `${mud}滩泥没洗`, game.mgrBuildingMaterialsShop.nameLot(getMissing(next.id))].filter(Boolean);
  return `${next.name}还差：${things.join('，')}`;
}
/** Returns the house for which the player set out, and the material that it lacks. */
export function getErrand(): { house: RebuildingBuildingRow; missing: Amount[] } | undefined {
  const house = nextHouses().find(isMeant);
  return house && getNextPhase(house.id) && { house, missing: getMissing(house.id) };
}
/**
 * Returns what leaves the bag for a load: first the kind that is asked for, then the plainest of the better ones. What the bag lacks is counted as
 * the kind that is asked for.
 */
function fromBag(needs: readonly Amount[]): Amount[] {
  return needs.flatMap(([itemId, amount]) => {
    const asked = calcDiscountValue(amount);
    let missing = Math.max(0, asked - game.mgrBag.getItemAmount(itemId));
    const instead = betterThan(itemId).map((better): Amount => {
      const taken = Math.min(missing, game.mgrBag.getItemAmount(better));
      missing -= taken;
      return [better, taken];
    });
    const replaced = instead.reduce((sum, [, taken]) => sum + taken, 0);
    return [[itemId, asked - replaced] as const, ...instead.filter(([, taken]) => taken > 0)];
  });
}
/**
 * Reserves material in the bag for a load, in addition to what `spokenFor` holds: first the kind that is asked for, then better kinds. Returns what
 * is missing.
 */
function speakFor(needs: readonly Amount[], spokenFor: Map<number, number>): Amount[] {
  return needs.flatMap(([itemId, amount]) => {
    let missing = calcDiscountValue(amount);
    for (const one of [itemId, ...betterThan(itemId)]) {
      const spoken = spokenFor.get(one) ?? 0;
      const taken = Math.min(missing, game.mgrBag.getItemAmount(one) - spoken);
      spokenFor.set(one, spoken + taken);
      missing -= taken;
    }
    return missing > 0 ? [[itemId, Math.ceil(missing)] as const] : [];
  });
}
/** A load that the bag holds completely. */
export interface Load {
  house: RebuildingBuildingRow;
  /** 元 that the player gets for the load. */
  thanks: number;
  needs: readonly Amount[];
  /** Whether the load finishes the house. */
  bLast: boolean;
}
/**
 * Returns all loads that the player can hand in now. Material for the next house and for last loads is reserved for them; the others get the rest.
 */
export function loadsNow(): Load[] {
  const houses = nextHouses();
  let spokenFor = new Map<number, number>();
  return houses.flatMap((house) => {
    const loads: Load[] = [];
    const [cleaned = 1] = shares(house.id);
    for (let phase = getRebuildingInfo(house.id)!.submitCount + 1; phase <= house.needSubmitCount; phase++) {
      const { needs, rewards } = phaseOf(house, phase)!;
      const after = new Map(spokenFor);
      const bWhole = speakFor(needs, after).length === 0;
      if (bWhole || house === houses[0] || isLastLoad(house.id)) spokenFor = after;
      if (!bWhole) break;
      const thanks = rewards.find(([itemId]) => itemId === GOLD)?.[1] ?? 0;
      loads.push({ house, thanks, needs, bLast: cleaned >= 1 && phase === house.needSubmitCount });
    }
    return loads;
  });
}
/** Tells what these loads take out of the bag: "用砖210、钢9、木9". */
export function tellTaken(loads: readonly Load[]): string {
  const needs = loads.flatMap((load) => load.needs);
  const taken = kinds.map((kind) => needs.reduce((sum, [itemId, amount]) => sum + (kind.includes(itemId) ? calcDiscountValue(amount) : 0), 0));
  return `用${taken.flatMap((amount, i) => (amount > 0 ? `${kindNames[i]}${formatNumToStr(amount)}` : [])).join('、')}`;
}
/**
 * Returns the 元 for which the yard sells all that a house still lacks; undefined if the house needs more than its last load, or the yard hasn't
 * enough.
 */
export function priceOfRest(buildingId: number): number | undefined {
  return (isLastLoad(buildingId) && game.mgrBuildingMaterialsShop.priceOfLot(getMissing(buildingId))) || undefined;
}
/** Tells how many houses the yard can complete today, if it has enough for some of them only: "建材店今天的料只够修3家". */
export function tellYardToday(): string {
  const houses = nextHouses().filter(({ id }) => isLastLoad(id));
  let [spokenFor, lot] = [new Map<number, number>(), new Map<number, number>()];
  const today = houses.filter(({ id }) => {
    const [after, bought] = [new Map(spokenFor), new Map(lot)];
    for (const [itemId, amount] of speakFor(getNextPhase(id)?.needs ?? [], after)) bought.set(itemId, (lot.get(itemId) ?? 0) + amount);
    if (game.mgrBuildingMaterialsShop.priceOfLot([...bought]) === null) return false;
    [spokenFor, lot] = [after, bought];
    return true;
  });
  return 0 < today.length && today.length < houses.length ? `建材店今天的料只够修${today.length}家` : '';
}
/** Whether the house needs only its last load. */
export function isLastLoad(buildingId: number): boolean {
  const [cleaned = 1] = shares(buildingId);
  return cleaned >= 1 && getRebuildingInfo(buildingId)?.submitCount === (cfg.get_rebuilding_buildings_db(buildingId)?.needSubmitCount ?? 0) - 1;
}
/** Hands in the next load of a house. `looks`: seconds that the player gets to look at the finished house before its owner says thank you. */
export function submitBulidingMaterial(buildingId: number, looks = 0): boolean {
  const info = getRebuildingInfo(buildingId);
  const next = getNextPhase(buildingId);
  if (!info || !next) return false;
  if (!takeAll(fromBag(next.needs))) return false;
  info.submitCount++;
  if (disaster.flood.meantBuildingId === buildingId) disaster.flood.meantBuildingId = 0;
  const bStands = noteIfFinished(buildingId);
  for (const [itemId, amount] of next.rewards) game.mgrBag.addItemAmount(itemId, amount, PAID_FOR.rebuilding);
  const tell = () => {
    // The reward for the last load is shown beside the owner's thanks.
    if (bStands) thank(buildingId);
    game.mgrTip.addGotItemsTip(next.rewards.map(([itemId, amount]) => ({ itemId, amount, ...(itemId === GOLD && { called: '谢礼' }) })));
  };
  if (bStands && looks > 0) Timer.callLater(looks, tell);
  else tell();
  game.mgrCataclysm2.saveRecord();
  return true;
}
/** Shows the thanks of the owner. */
export const thank = (buildingId: number): void => game.mgrTip.showThanks(cfg.get_rebuilding_buildings_db(buildingId)!.thanks, []);
function noteIfFinished(buildingId: number): boolean {
  if (!isFinishedRebuilding(buildingId)) return false;
  disaster.flood.rebuiltOn[buildingId] = game.mgrGameTimer.getCurDayIndex();
  game.mgrTask.commitData('MSG_FINISH_REBUILDING', buildingId);
  if (isTownBuilt()) for (const medalId of returnMedals(true)) game.mgrTip.addGotItemTip(medalId, 1);
  return true;
}
/** Applies a change after which the town asks for less. The owners of houses that this finishes say thank you. */
export function askForLess(change: () => void): void {
  const before = new Set(latestHomes());
  change();
  for (const { id } of rowsOf()) if (!before.has(id) && noteIfFinished(id)) thank(id);
}
