import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { isOneDay } from '@/zvframework/tools/texts';
import type { MarketingSlot } from '../record';
import type { BuildMapMarketRow } from '../rows';
import { isHaveOneTypeGoods } from './shelf';
import { allBuilds, isHaveBuild, now, street } from './street';

const REDRAWS = 3;

export const getMarketingBuffInfos = (): MarketingSlot[] => street.record.marketingBuffInfos;
export const getMarketingBuffInfoByIdx = (idx: number): MarketingSlot | undefined => getMarketingBuffInfos()[idx];
/** Ids of the ideas that the player has bought today. Only these have an effect. */
export const getCustomMarketingBuffIds = (): number[] =>
  getMarketingBuffInfos().flatMap(({ id, bCustom }) => (bCustom && cfg.get_build_map_market_db(id) ? id : []));
export const getMarketingRefreshCount = (): [used: number, aDay: number] => [street.record.marketingRefreshCount, REDRAWS];

const strategies = (free: boolean): BuildMapMarketRow[] =>
  Object.values(cfg.get_build_map_market_db_map()).filter((row) => Boolean(row.free) === free);

/** Draws a marketing idea whose shops and goods exist. Returns its id, or 0 if there is none. */
export function calcRandomBuff(rows: readonly BuildMapMarketRow[], excluded: readonly number[]): number {
  const possible = rows.filter(
    ({ id, unlockBuildId, unlockCommodityType }) =>
      !excluded.includes(id) && unlockBuildId.every(isHaveBuild) && unlockCommodityType.every(isHaveOneTypeGoods),
  );
  return RoundTableProbability(possible, 'weight')?.id ?? 0;
}

/** Draws three new ideas. The first costs money, the others a video. */
export function doRefresh(): void {
  const { record } = street;
  const [free, paid] = [strategies(true), strategies(false)];
  const first = calcRandomBuff(paid, []);
  const ids = [calcRandomBuff(free, []), first, calcRandomBuff(paid, [first])];
  Object.assign(record, { environFirstBuffId: 0, environBuffInfos: [], marketingBuffInfos: ids.map((id) => ({ id, bCustom: false })) });
}
/** Starts a new day: new ideas, and tills that can be emptied again. */
export function tryAutoRefresh(): void {
  const { record } = street;
  if (isOneDay(now(), record.lastAutoRefreshTime)) return;
  Object.assign(record, { lastAutoRefreshTime: now(), marketingRefreshCount: 0 });
  street.bEnteredToday = false;
  for (const info of allBuilds()) info.bTodayReceived = false;
  doRefresh();
  game.mgrMapBuild.saveRecord();
}

export const canRefreshMarketingBuffs = (bTip = false): boolean =>
  street.record.marketingRefreshCount < REDRAWS || game.mgrTip.refuse('今天已经不能再刷新了', bTip);
/** Replaces the ideas that aren't bought. */
export function doRefreshMarketingBuffs(): boolean {
  if (!canRefreshMarketingBuffs(true)) return false;
  const slots = getMarketingBuffInfos();
  // An empty slot keeps its kind: the first costs money, the others a video.
  const isFree = ({ id }: MarketingSlot, i: number): boolean => cfg.get_build_map_market_db(id)?.free ?? i === 0;
  const excluded = slots.filter((slot, i) => slot.bCustom || isFree(slot, i)).map(({ id }) => id);
  const drawn = [...excluded];
  for (const [i, slot] of slots.entries()) {
    if (slot.bCustom) continue;
    const bFree = isFree(slot, i);
    slot.id = calcRandomBuff(strategies(bFree), bFree ? excluded : drawn);
    if (!bFree) drawn.push(slot.id);
  }
  street.record.marketingRefreshCount++;
  game.mgrMapBuild.saveRecord();
  return true;
}
/** Puts an idea into effect. The caller takes the price: money, or a video. */
export function doCustomMarketignBuff(idx: number): boolean {
  const slot = getMarketingBuffInfoByIdx(idx);
  const row = cfg.get_build_map_market_db(slot?.id ?? 0);
  if (!slot || slot.bCustom || !row) return false;
  slot.bCustom = true;
  game.mgrTip.showMsgTip(`策略定制成功：${row.name}`);
  game.mgrMapBuild.saveRecord();
  return true;
}
