import { cfg, madeOf } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { disaster } from '../disaster';
import { getCataclysmStage } from '../flood/stage';
import { forHouses, forTheTable } from '../rebuilding/contribution';
import { type InfluenceGetRow, type InfluencePhaseRow, influence_type } from '../rows';
import { getCurLimitPhase } from './limitTime';
import { sourceOf } from './source';

/** 元 for one point of influence. Money that was donated or paid for a house counts like money that the player has. */
const GOLD_PER_INFLUENCE = 1000;
const MAX_WEALTH_INFLUENCE = 200;

const { collect, work, other, wealth } = influence_type;
/** Whether the game shows influence: not before the flood. */
const isSpokenOf = (): boolean => getCataclysmStage() >= 3;
/** The influence that was last shown, and the entries that counted for it. */
const told = slot.memory(() => ({ influence: 0, counted: [] as readonly number[], bSpokenOf: false }));
/** Items count only in the bag, not in a cupboard at home. */
const isOwned = ({ itemId = 0 }: InfluenceGetRow): boolean => game.mgrBag.getItemAmount(itemId) > 0;
export function isMet(row: InfluenceGetRow): boolean {
  if (row.type === collect || row.type === work) return isOwned(row);
  const condition = row.keeps && told.counted.includes(row.id) ? row.keeps : row.condition;
  return Condition.holds(condition, `influence_get_db ${row.id}`);
}

const everything = madeOf('influence_get_db', (rows) => rows);
/** Entries that can count now: all except those for other rounds of the contest. */
const sources = (): InfluenceGetRow[] => {
  const phase = getCurLimitPhase();
  return everything().filter((row) => row.type !== other || row.phase === phase);
};
const sum = (rows: readonly InfluenceGetRow[]): number => rows.reduce((all, { value }) => all + value, 0);
const ofType = (type: number): InfluenceGetRow[] => sources().filter((row) => row.type === type);

/** 元 in the bank. Without an account the bank returns −1. */
export const savings = (): number => Math.max(0, game.mgrBank.getBalance());
/** 元 donated to the town, for houses and for food and clothing. */
export const given = (): number => forHouses.getContributedMoney() + forTheTable.getContributedMoney();
export function calcWealthInfluence(): number {
  const money = game.mgrBag.gold + savings() + given() + game.mgrHouseBuy.getPaidForHouses();
  return Math.min(MAX_WEALTH_INFLUENCE, Math.max(0, money / GOLD_PER_INFLUENCE));
}
/** Influence of one type, or of all. */
export function calcInfluence(type?: number): number {
  if (type === wealth) return calcWealthInfluence();
  if (type !== undefined) return sum(ofType(type).filter(isMet));
  return sum(sources().filter(isMet)) + calcWealthInfluence();
}
export const getMaxInfluence = (type: number): number => (type === wealth ? MAX_WEALTH_INFLUENCE : sum(ofType(type)));
export const getInfluenceIdsByType = (type: number): number[] => ofType(type).map(({ id }) => id);
export const getFinishedInfluenceIds = (): number[] =>
  sources()
    .filter(isMet)
    .map(({ id }) => id);
const ofCollection = (collectType: number): InfluenceGetRow[] => ofType(collect).filter((row) => row.collectType === collectType);
export const getCollectIds = (collectType: number): number[] => ofCollection(collectType).map(({ id }) => id);
export function getCollectNums(collectType: number): [held: number, total: number] {
  const rows = ofCollection(collectType);
  return [rows.filter(isMet).length, rows.length];
}

/** Returns the player's title in town. */
export function getInfluencePhaseConfig(total = calcInfluence()): InfluencePhaseRow {
  return Object.values(cfg.get_influence_phase_db_map()).findLast(({ from }) => total >= from) ?? cfg.get_influence_phase_db(1)!;
}

// ——— changes of influence today

export const today = slot.memory(() => ({ finished: [] as number[], losed: [] as number[] }));
/** Called each morning. Later changes of the day are compared with this. */
export function noteMorning(): void {
  disaster.flood.dayStartFinishedInfluenceIds = getFinishedInfluenceIds();
  disaster.flood.dayStartWealthInfluence = calcWealthInfluence();
}
export function checkInfluenceChange(): void {
  const now = new Set(getFinishedInfluenceIds());
  const before = new Set(disaster.flood.dayStartFinishedInfluenceIds.filter((id) => cfg.get_influence_get_db(id)));
  today.finished = [...now].filter((id) => !before.has(id));
  today.losed = [...before].filter((id) => !now.has(id));
}

export function beginCounting(): void {
  if (disaster.flood.dayStartFinishedInfluenceIds.length === 0) noteMorning();
  Object.assign(told, { influence: Math.floor(calcInfluence()), counted: getFinishedInfluenceIds(), bSpokenOf: isSpokenOf() });
}
/** Returns the main reason for a change: the most valuable entry that was gained or lost, or else the player's money. */
function whyChanged(before: readonly number[], now: readonly number[], bUp: boolean): string {
  const [from, to] = bUp ? [before, now] : [now, before];
  const changed = to.filter((id) => !from.includes(id)).flatMap((id) => cfg.get_influence_get_db(id) ?? []);
  const [most] = changed.sort((a, b) => b.value - a.value);
  if (!most) return bUp ? '家底厚了' : '家底薄了';
  return `${sourceOf(most).name}${bUp ? '' : '，没了'}`;
}
/** Called often, so that each change is shown at once. */
export function tellInfluence(): void {
  if (!isSpokenOf()) return;
  if (!told.bSpokenOf) beginCounting();
  const curInfluence = Math.floor(calcInfluence());
  const { influence: beforeInfluence, counted } = told;
  if (curInfluence === beforeInfluence) return;
  const now = getFinishedInfluenceIds();
  const change = { beforeInfluence, curInfluence, why: whyChanged(counted, now, curInfluence > beforeInfluence) };
  Object.assign(told, { influence: curInfluence, counted: now });
  MsgHandler.sendMsg('MSG_INFLUENCE_CHANGE', change);
}
