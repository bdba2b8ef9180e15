import { cfg } from '@/cfg';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** A shop or ornament on a building ground. */
export interface Placed {
  uid: number;
  areaId: number;
  /** Column and row of the lower left cell. */
  colIdx: number;
  rowIdx: number;
}
/** One kind of goods on the shelf of a shop. */
export interface GoodsInfo {
  itemId: number;
  countStock: number;
  /** Pieces sold since the till was last emptied. */
  countSelled: number;
  /** Progress towards the next sale, 0–1. */
  sellProgress: number;
  lastUpdateTime: number;
}
export interface BuildInfo extends Placed {
  buildId: number;
  /** Level of the shop; during an upgrade already the new one. */
  lv: number;
  /** Whether the shop is being built or upgraded. */
  bBuildIng: boolean;
  bRemoveIng: boolean;
  /** Game seconds at which building, upgrading or removal ends. */
  finishBuildTime: number;
  income: number;
  /** Game seconds at which the till was last emptied; before that, when the shop was finished. */
  lastReceiveTime: number;
  bTodayReceived: boolean;
  goods: GoodsInfo[];
}
export interface DecorateInfo extends Placed {
  decorateId: number;
}
/** A marketing idea of the day. A bought one has an effect until tomorrow. */
export interface MarketingSlot {
  /** Row of `build_map_market_db`; 0 for none. */
  id: number;
  bCustom: boolean;
}

/** Whether the player has seen that a kind of shop is unlocked. */
export const TIP_TAG = { none: 0, needTip: 1, tipped: 2 } as const;
export type TipTag = (typeof TIP_TAG)[keyof typeof TIP_TAG];

export interface DistrictRecord {
  uid: number;
  buildTipTags: Record<number, TipTag>;
  buildInfos: Record<number, BuildInfo>;
  decorateInfos: Record<number, DecorateInfo>;
  startLimitTaskTime: number;
  bLimitFinishLimitTask: boolean;
  limitIncome: number;
  lastAutoRefreshTime: number;
  environFirstBuffId: number;
  environBuffInfos: number[];
  marketingBuffInfos: MarketingSlot[];
  marketingRefreshCount: number;
}

const placed: Placed = { uid: 0, areaId: 0, colIdx: 0, rowIdx: 0 };
const goods: GoodsInfo = { itemId: 0, countStock: 0, countSelled: 0, sellProgress: 0, lastUpdateTime: 0 };
const building = (): BuildInfo => ({
  ...placed,
  buildId: 0,
  lv: 1,
  bBuildIng: false,
  bRemoveIng: false,
  finishBuildTime: 0,
  income: 0,
  lastReceiveTime: 0,
  bTodayReceived: false,
  goods: listOf(goods),
});

export const newRecord = (): DistrictRecord => ({
  uid: 0,
  buildTipTags: mapOf<TipTag>(TIP_TAG.none),
  buildInfos: mapOf(building()),
  decorateInfos: mapOf({ ...placed, decorateId: 0 }),
  startLimitTaskTime: 0,
  bLimitFinishLimitTask: false,
  limitIncome: 0,
  lastAutoRefreshTime: 0,
  environFirstBuffId: 0,
  environBuffInfos: listOf(0),
  marketingBuffInfos: listOf({ id: 0, bCustom: false }),
  marketingRefreshCount: 0,
});

const clean = (amount: number): number => Math.max(0, Math.floor(amount));

/** Returns the record without shops, goods and ornaments that no longer exist, and with impossible amounts corrected. */
export function mended(record: DistrictRecord, isKnown: (buildId: number, lv: number) => boolean): DistrictRecord {
  for (const [key, info] of Object.entries(record.buildInfos)) {
    info.uid = Number(key);
    info.income = Math.max(0, info.income);
    if (isKnown(info.buildId, info.lv)) {
      info.goods = info.goods.filter(
        ({ itemId }, i, all) =>
          cfg.get_build_map_commodity_db(itemId)?.buildId === info.buildId && all.findIndex((other) => other.itemId === itemId) === i,
      );
      for (const one of info.goods) Object.assign(one, { countStock: clean(one.countStock), countSelled: clean(one.countSelled) });
    } else delete record.buildInfos[info.uid];
  }
  for (const [key, info] of Object.entries(record.decorateInfos)) {
    info.uid = Number(key);
    if (!cfg.get_build_map_decorate_db(info.decorateId)) delete record.decorateInfos[info.uid];
  }
  // Continues after the highest `uid` in use, so that none is given twice.
  record.uid = Math.max(clean(record.uid), ...[record.buildInfos, record.decorateInfos].flatMap((infos) => Object.keys(infos).map(Number)));
  return record;
}
