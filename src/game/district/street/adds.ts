import { tellIncome } from '#content/goods/district';
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { sum } from '@/zvframework/tools/data';
import type { MapEventInfo } from '../events/record';
import type { BuildInfo } from '../record';
import type { BuildMapBuildRow } from '../rows';
import { calcBuildAddLink } from './links';
import { getCustomMarketingBuffIds } from './marketing';
import { allBuilds, getBuildInfo, isOpen, rowOf, street } from './street';

/** Bonuses of a shop, in percent: guests, selling speed, price. */
export type Adds = readonly [flow: number, sellSpeed: number, price: number];

/** Adds up the marketing ideas that the player has bought today. They are the same for all shops and goods. */
export function calcBuildAddMarketing(_uid: number, _goodsId: number): Adds {
  const adds = { flow: 0, sellSpeed: 0, price: 0 };
  for (const id of getCustomMarketingBuffIds()) {
    const { param1, effect1, param2, effect2 } = cfg.get_build_map_market_db(id)!;
    adds[effect1] += param1;
    if (effect2) adds[effect2] += param2;
  }
  return [adds.flow, adds.sellSpeed, adds.price];
}
/** Adds up the effects of events on this shop: guests and income in percent. */
export function getMapEventAllAdd(uid: number, events: readonly MapEventInfo[]): [flow: number, income: number] {
  const info = getBuildInfo(uid);
  return info ? game.mgrMapEvent.getMapEventAllAdd(events, rowOf(info).theme) : [0, 0];
}
/** Number of shops for which the town has enough guests. More shops share the same guests, or a street would soon earn more than any job. */
export const ENOUGH = 6;
/** Returns the income of these shops in 元 a day. Only the six best count. */
const earnTogether = (rows: readonly BuildMapBuildRow[]): number =>
  sum(
    rows
      .map(({ income }) => income)
      .sort((a, b) => b - a)
      .slice(0, ENOUGH),
  );
/**
 * Returns the factor on the guests of each shop when they have to share them. It is slightly smaller than the exact share, because each shop also
 * sells a piece whenever hours are skipped. So a small shop beside large ones costs the player nothing.
 */
function partOfGuests(rows: readonly BuildMapBuildRow[]): number {
  const wanted = sum(rows.map(({ income }) => income));
  return wanted > 0 ? (earnTogether(rows) / wanted) ** 1.7 : 1;
}

/** Returns text about what the whole street earns more a day with this shop. `former`: the shop that is upgraded to it. */
export function tellEarns(row: BuildMapBuildRow, former?: BuildInfo): string {
  const others = allBuilds().filter((info) => info !== former);
  const before = former ? [...others, former] : others;
  const more = earnTogether([...others.map(rowOf), row]) - earnTogether(before.map(rowOf));
  const earns = more > 0 ? `一天多挣<color=#064F18>${tellIncome(more)}块</c>` : '一天也不多挣';
  return others.length < ENOUGH ? `货架不空，${earns}，你在街上时客人多` : `客人只够${ENOUGH}家店，多了就大家分，整条街${earns}`;
}

export function calcBuildAllAdd(uid: number, goodsId: number): Adds {
  const marketing = calcBuildAddMarketing(uid, goodsId);
  const [, linked, sellSpeed, price] = calcBuildAddLink(uid);
  const [eventFlow, eventIncome] = getMapEventAllAdd(uid, game.mgrMapEvent.getAllEffectEvent());
  const flow = (100 + marketing[0] + linked + eventFlow) * partOfGuests(allBuilds().filter(isOpen).map(rowOf)) - 100;
  return [flow, marketing[1] + sellSpeed, marketing[2] + price + eventIncome];
}

/** Guests an hour at an ordinary corner. Each two points of prosperity add one. */
const PASSERS_BY = 60;
export const getBuildFlow = (uid: number): number => (PASSERS_BY + street.prosperity / 2) * share(calcBuildAllAdd(uid, 0)[0]);

const LEAST_MINUTES = 5;
const share = (percent: number): number => Math.max(0.1, (100 + percent) / 100);
/** Returns the game minutes between two sales. */
export const getGoodsSellSpace = (uid: number, goodsId: number): number => sellSpaceWith(calcBuildAllAdd(uid, goodsId), goodsId);
export function sellSpaceWith([flow, sellSpeed]: Adds, goodsId: number): number {
  return Math.max(LEAST_MINUTES, (cfg.get_build_map_commodity_db(goodsId)?.minutes ?? 0) / share(flow) / share(sellSpeed));
}
