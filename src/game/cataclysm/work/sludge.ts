import { cfg, madeOf } from '@/cfg';
import { game } from '@/zvframework/game';
import { sum } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import { disaster } from '../disaster';
import { isBanSluge } from '../rebuilding/buildings';
import { type SludgeInfo, sludge_state } from '../record';

const { hide, showing } = sludge_state;
const now = (): number => game.mgrGameTimer.getRealWorldTime() / 1000;
const kinds = (bHuge: boolean) => Object.values(cfg.get_clean_street_sludge_db_map()).filter((kind) => Boolean(kind.bHuge) === bHuge);
/** 元 that a heap brings on average. */
export const usualHeap = (): number => sum(kinds(false).map(({ addCleanValue }) => addCleanValue)) / kinds(false).length;
const generateSludgeId = (): number => randomOne(kinds(false))?.id ?? 0;
const hpOf = (sludgeId: number): number => cfg.get_clean_street_sludge_db(sludgeId)?.hp ?? 0;

export const getSludge = (posId: number): SludgeInfo | undefined => disaster.flood.sludgePosInfos[posId];
export const isShowing = (posId: number): boolean => getSludge(posId)?.state === showing;

/** Called often for each place: mud comes back some time after it was washed away, as long as a house beside it isn't finished. */
export function tryUpdateSludgeInfo(posId: number): void {
  const row = cfg.get_clean_street_sludge_pos_db(posId);
  if (!row) return;
  const info = (disaster.flood.sludgePosInfos[posId] ??= { sludgeId: generateSludgeId(), hp: 0, startTime: 0, state: hide });
  const time = now();
  // If the device clock was set back, the street would otherwise stay clean for very long.
  if (info.startTime > time) info.startTime = time;
  // Unknown mud from a damaged save couldn't be washed away, and its house would never be finished.
  if (info.state !== showing || !cfg.get_clean_street_sludge_db(info.sludgeId)) info.state = hide;
  if (info.state === showing) {
    // If all houses around a place are finished, the people there sweep it themselves.
    if (isBanSluge(posId)) hideSludge(posId);
    return;
  }
  if (time - info.startTime <= row.generateInterval || isBanSluge(posId)) return;
  const sludgeId = generateSludgeId();
  Object.assign(info, { sludgeId, hp: hpOf(sludgeId), startTime: time, state: showing });
  game.mgrCataclysm2.saveRecord();
}
/** Brings washed mud back at once, as long as a house beside it isn't finished. */
export function wellUp(posId: number): void {
  const info = getSludge(posId);
  if (info && !isShowing(posId)) info.startTime = 0;
  tryUpdateSludgeInfo(posId);
}
/** Turns a heap into a huge one. */
export function swell(posId: number): void {
  const [huge] = kinds(true);
  if (huge && isShowing(posId)) Object.assign(getSludge(posId)!, { sludgeId: huge.id, hp: huge.hp });
}
const places = madeOf('clean_street_sludge_pos_db', (rows) => rows.map(({ id }) => id));
/** Whether nothing is left to wash at the moment. */
export function isTownClean(): boolean {
  for (const posId of places()) tryUpdateSludgeInfo(posId);
  return !places().some(isShowing);
}
export function hideSludge(posId: number): void {
  Object.assign(getSludge(posId)!, { hp: 0, startTime: now(), state: hide });
}
