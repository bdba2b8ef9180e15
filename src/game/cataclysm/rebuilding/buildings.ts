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
/** Every heap of mud asks for the houses around it, again and again. */
export function isFinishedRebuilding(buildingId: number): boolean {
  const info = getRebuildingInfo(buildingId);
  const row = cfg.get_rebuilding_buildings_db(buildingId);
  if (!info || !row) return false;
  const { type, sludgeNum, needSubmitCount } = row;
  const bClean = type === rebuilding_type.submit || info.cleanedSludgeNum >= calcDiscountValue(sludgeNum);
  return bClean && (type === rebuilding_type.clean || info.submitCount >= needSubmitCount);
}
/** Every house stands: there is no mud left. */
export const isTownBuilt = (): boolean => isAterCataclysm() && rowsOf().every(({ id }) => isFinishedRebuilding(id));
/** The names of the houses that stand again since this morning. */
export function rebuiltToday(): string[] {
  const today = game.mgrGameTimer.getCurDayIndex();
  return rowsOf().flatMap(({ id, name }) => (disaster.flood.rebuiltOn[id] === today ? name : []));
}
/** The houses that stand again, the latest first. */
export function latestHomes(): number[] {
  const { rebuiltOn } = disaster.flood;
  return rowsOf()
    .filter(({ id }) => isFinishedRebuilding(id))
    .map(({ id }) => id)
    .sort((a, b) => (rebuiltOn[b] ?? 0) - (rebuiltOn[a] ?? 0));
}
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
/** The player goes to buy or to wash for this house: until it has got its load, it is the first in all lists. */
export function setOutFor(buildingId: number): void {
  disaster.flood.meantBuildingId = buildingId;
  game.mgrCataclysm2.saveRecord();
}
export const isMeant = ({ id }: RebuildingBuildingRow): boolean => id === disaster.flood.meantBuildingId;
/** 元 of material that a house lacks until it stands, beside what lies in his bag for its next load. */
function lacks(row: RebuildingBuildingRow): number {
  const done = getRebuildingInfo(row.id)?.submitCount ?? 0;
  const later = Array.from(
    { length: Math.max(0, row.needSubmitCount - done - 1) },
    (_, i) => row[`needMaterialsPhase${done + 2 + i}` as 'needMaterialsPhase1'] ?? [],
  );
  const things = later.flat().map(([itemId, amount]): Amount => [itemId, calcDiscountValue(amount)]);
  return game.mgrBuildingMaterialsShop.worthOf([...getMissing(row.id), ...things]);
}
/** Houses on which one can work now: the one that is meant, then the one that lacks least, for people wait for whole houses. */
export const nextHouses = (): RebuildingBuildingRow[] =>
  rowsOf()
    .filter((row) => isUnlocked(row) && !isFinishedRebuilding(row.id))
    .map((row) => ({ row, rank: [Number(!isMeant(row)), lacks(row), -getRebuildingProgress(row.id)] }))
    .sort((a, b) => a.rank.map((value, i) => value - b.rank[i]!).find(Boolean) ?? 0)
    .map(({ row }) => row);
/** Whether the next house still has mud at its door. Otherwise only material brings him further. */
export function isNextToWash(): boolean {
  const [next] = nextHouses();
  const [cleaned = 1] = next ? shares(next.id) : [];
  return cleaned < 1;
}
/** Whether he has all that some house asks for next. */
export const hasLoad = (): boolean => nextHouses().some(({ id }) => getNextPhase(id) && getMissing(id).length === 0);
/** How many houses stand again. */
export const getFinishedNum = (): number => rowsOf().filter(({ id }) => isFinishedRebuilding(id)).length;

/** The houses around each place: all heaps of mud ask for theirs, again and again. */
const byPlace = madeOf('rebuilding_buildings_db', (rows) => {
  const places = new Map<number, RebuildingBuildingRow[]>();
  for (const row of rows) for (const id of new Set(row.sludgePosIds)) places.set(id, [...(places.get(id) ?? []), row]);
  return places;
});
export const withMudAt = (sludgePosId: number): readonly RebuildingBuildingRow[] => byPlace().get(sludgePosId) ?? [];

/** The places whose mud the house that is meant still lacks. */
export function mudOfMeant(): readonly number[] {
  const row = cfg.get_rebuilding_buildings_db(disaster.flood.meantBuildingId);
  const [cleaned = 1] = row ? shares(row.id) : [];
  return row && cleaned < 1 ? row.sludgePosIds : [];
}
/** Somebody has washed a place: the houses around it look better, up to the first that nobody may touch yet. Answers those that stand with it. */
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
/** No mud comes back where every house around is done. */
export const isBanSluge = (sludgePosId: number): boolean => withMudAt(sludgePosId).every(({ id }) => isFinishedRebuilding(id));

interface Phase {
  needs: readonly Amount[];
  rewards: readonly Amount[];
}
/** A load of material, as it is written in the row, and the thanks for it. */
function phaseOf(row: RebuildingBuildingRow, phase: number): Phase | undefined {
  const needs = row[`needMaterialsPhase${phase}` as 'needMaterialsPhase1'];
  return needs && { needs, rewards: row[`rewardPhase${phase}` as 'rewardPhase1'] ?? [] };
}
export function getNextPhase(buildingId: number): Phase | undefined {
  const row = cfg.get_rebuilding_buildings_db(buildingId);
  return row && phaseOf(row, (getRebuildingInfo(buildingId)?.submitCount ?? 0) + 1);
}
/** What a house takes in place of it: nobody sends a better brick away. */
function betterThan(itemId: number): readonly number[] {
  const kind = kinds.find((one) => one.includes(itemId)) ?? [];
  return kind.slice(kind.indexOf(itemId) + 1);
}
/** How much of a material is there for a house, with all that is better. */
export const countFor = (itemId: number): number => [itemId, ...betterThan(itemId)].reduce((sum, one) => sum + game.mgrBag.getItemAmount(one), 0);
/** What the next load of a house still lacks. */
export const getMissing = (buildingId: number): Amount[] =>
  (getNextPhase(buildingId)?.needs ?? [])
    .map(([itemId, amount]): Amount => [itemId, Math.ceil(calcDiscountValue(amount) - countFor(itemId))])
    .filter(([, amount]) => amount > 0);
/** For whoever carries a plainer kind of what is missing, and wonders why nobody takes it: "普通木材顶不了优质木材". */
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
/** A step on his list that has brought some of it, or brings it today, and what that is. */
function findPresent(missing: readonly Amount[]): Present | undefined {
  const { mgrPlot } = game;
  const wanted = missing.flatMap(([itemId]) => [itemId, ...betterThan(itemId)]);
  const presents = mgrPlot.getAllTaskIds().flatMap(({ curTaskId: taskId }): Present[] => {
    const [itemId, amount = 0] = cfg.get_plot_main_task_db(taskId)?.rewardItems?.find(([present]) => wanted.includes(present)) ?? [];
    const bOpen = itemId && mgrPlot.getTaskState(taskId) !== E_TASK_STATE.GetedReward && !mgrPlot.whyTaskWaits(taskId);
    return bOpen ? [{ taskId, itemId, amount }] : [];
  });
  if (presents.length > 1) presents.sort((a, b) => mgrPlot.placeOnCard(b.taskId) - mgrPlot.placeOnCard(a.taskId));
  return presents.find(({ taskId }) => mgrPlot.isToClaim(taskId)) ?? presents[0];
}
/** What is his already, and only has to be taken before he pays for the same. */
export function presentToClaim(missing: readonly Amount[]): Present | undefined {
  const present = findPresent(missing);
  return present && game.mgrPlot.isToClaim(present.taskId) ? present : undefined;
}
/** For whoever is about to buy it: "再干完一份活，白送优质木材×2". */
export function tellPresent(missing: readonly Amount[]): string {
  const { taskId, itemId, amount } = findPresent(missing) ?? {};
  if (!taskId || !itemId) return '';
  const [deed] = game.mgrTask.tellStep(taskId).split('，');
  const { name } = cfg.get_item_template_db(itemId)!;
  return game.mgrPlot.isToClaim(taskId) ? `任务送的${name}还没领，领了再买` : `${deed}，白送${name}×${amount}`;
}
/** The step that brings what the next house lacks, 0 for none. */
export function presentForNext(): number {
  const [next] = isAterCataclysm() ? nextHouses() : [];
  return (next && findPresent(getMissing(next.id))?.taskId) ?? 0;
}
/** Who waits for one of these materials, and for how much of it: "永兴银行差优质木材×1". Empty when nobody does. */
export function whoLacks(itemIds: readonly number[]): string {
  for (const { id, name } of nextHouses()) {
    const missing = getMissing(id).filter(([itemId]) => itemIds.includes(itemId));
    if (missing.length > 0) return `${name}差${game.mgrBuildingMaterialsShop.nameLot(missing)}`;
  }
  return '';
}
const percentOf = (share: number): string => `${Math.floor(100 * share)}%`;
/** Houses for which there is room. */
const ROOM = 8;
/** The houses that have come nearer since they stood like that, the one nearest to its door first. */
export const movedSince = (before: Readonly<Record<number, number>>): number[] =>
  rowsOf()
    .map(({ id }) => id)
    .filter((id) => getRebuildingProgress(id) > (before[id] ?? 1))
    .sort((a, b) => getRebuildingProgress(b) - getRebuildingProgress(a));
/** How far houses are, and have come since they stood like that: "婚姻登记处 50% → 66%". */
export function tellHouses(before: Iterable<readonly [buildingId: number, share: number]>): string[] {
  const told = [...before].map(([id, from]) => {
    const to = getRebuildingProgress(id);
    return `${cfg.get_rebuilding_buildings_db(id)!.name} ${to > from ? `${percentOf(from)} → ` : ''}${percentOf(to)}`;
  });
  return told.length > ROOM ? [...told.slice(0, ROOM - 1), `还有${told.length - ROOM + 1}家`] : told;
}
const mudOf = ({ id, type, sludgeNum }: RebuildingBuildingRow): number =>
  type === rebuilding_type.submit ? 0 : Math.ceil(calcDiscountValue(sludgeNum) - getRebuildingInfo(id)!.cleanedSludgeNum);
/** Heaps that one shift can find: they lie around a house until it stands, and a house with all its material stands with its last one. */
export function heapsLeft(): number {
  const open = rowsOf().filter(({ id }) => !isFinishedRebuilding(id));
  return sum(open.map((row) => Math.min(row.sludgePosIds.length, getNextPhase(row.id) ? Number.POSITIVE_INFINITY : mudOf(row))));
}
/** What keeps the next house from standing, mud first: "街坊诊所还差：4滩泥没洗，普通砖×12". */
export function tellNextLacks(): string {
  const [next] = nextHouses();
  if (!next) return '';
  const mud = mudOf(next);
  const things = [mud > 0 && `${mud}滩泥没洗`, game.mgrBuildingMaterialsShop.nameLot(getMissing(next.id))].filter(Boolean);
  return `${next.name}还差：${things.join('，')}`;
}
/** The house for which the player buys, and what it lacks. */
export function getErrand(): { house: RebuildingBuildingRow; missing: Amount[] } | undefined {
  const house = nextHouses().find(isMeant);
  return house && getNextPhase(house.id) && { house, missing: getMissing(house.id) };
}
/** The load as it leaves his bag: what is asked for first, then the least of what is better. Whatever is missing is missing of the kind that is asked for. */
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
/** Takes from his bag what a house asks for, beside what is spoken for already: the kind that is asked for first. Answers what is missing. */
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
/** A load that lies whole in his bag. */
export interface Load {
  house: RebuildingBuildingRow;
  /** 元 with which he is thanked for it. */
  thanks: number;
  needs: readonly Amount[];
  /** The house stands with it. */
  bLast: boolean;
}
/** All loads that he could hand in now. What the next house and those before their last load want stays for them, and the others get the rest. */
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
/** What they take out of his bag: "用砖210、钢9、木9". */
export function tellTaken(loads: readonly Load[]): string {
  const needs = loads.flatMap((load) => load.needs);
  const taken = kinds.map((kind) => needs.reduce((sum, [itemId, amount]) => sum + (kind.includes(itemId) ? calcDiscountValue(amount) : 0), 0));
  return `用${taken.flatMap((amount, i) => (amount > 0 ? `${kindNames[i]}${formatNumToStr(amount)}` : [])).join('、')}`;
}
/** 元 with which a house stands today, once all else is done: what its last load lacks beside his bag. */
export function priceOfRest(buildingId: number): number | undefined {
  return (isLastLoad(buildingId) && game.mgrBuildingMaterialsShop.priceOfLot(getMissing(buildingId))) || undefined;
}
/** Of the houses before their last load, how many the yard can finish today out of what it still has; '' where it has enough for all: "建材店今天的料只够修3家". */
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
/** Whether the next load is all that is missing. */
export function isLastLoad(buildingId: number): boolean {
  const [cleaned = 1] = shares(buildingId);
  return cleaned >= 1 && getRebuildingInfo(buildingId)?.submitCount === (cfg.get_rebuilding_buildings_db(buildingId)?.needSubmitCount ?? 0) - 1;
}
/** `looks`: seconds for which somebody who sees the house looks at it, when it stands, before its owner thanks him. */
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
/** Its owner says thank you. */
export const thank = (buildingId: number): void => game.mgrTip.showThanks(cfg.get_rebuilding_buildings_db(buildingId)!.thanks, []);
function noteIfFinished(buildingId: number): boolean {
  if (!isFinishedRebuilding(buildingId)) return false;
  disaster.flood.rebuiltOn[buildingId] = game.mgrGameTimer.getCurDayIndex();
  game.mgrTask.commitData('MSG_FINISH_REBUILDING', buildingId);
  if (isTownBuilt()) for (const medalId of returnMedals(true)) game.mgrTip.addGotItemTip(medalId, 1);
  return true;
}
/** Houses that stand as soon as the town asks for less are thanked for like any other. */
export function askForLess(change: () => void): void {
  const before = new Set(latestHomes());
  change();
  for (const { id } of rowsOf()) if (!before.has(id) && noteIfFinished(id)) thank(id);
}
