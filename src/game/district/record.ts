import { cfg } from '@/cfg';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** Something that stands in the district. */
export interface Placed {
  uid: number;
  areaId: number;
  /** The lower left cell. */
  colIdx: number;
  rowIdx: number;
}
/** One kind of goods on the shelf of a shop. */
export interface GoodsInfo {
  /** Row of `build_map_commodity_db`. */
  itemId: number;
  countStock: number;
  /** Since the till was emptied. */
  countSelled: number;
  /** Share of the way to the next one that is sold. */
  sellProgress: number;
  /** Game seconds. */
  lastUpdateTime: number;
}
export interface BuildInfo extends Placed {
  buildId: number;
  /** From the beginning of an upgrade on the new one. */
  lv: number;
  /** Being built or made larger. */
  bBuildIng: boolean;
  bRemoveIng: boolean;
  /** When what is under way ends, in game seconds. */
  finishBuildTime: number;
  /** 元 in the till. */
  income: number;
  /** When it was emptied last; at first, when the shop was finished. */
  lastReceiveTime: number;
  bTodayReceived: boolean;
  goods: GoodsInfo[];
}
export interface DecorateInfo extends Placed {
  decorateId: number;
}
/** A strategy of the day; fixed, it works and stays until tomorrow. */
export interface MarketingSlot {
  /** Row of `build_map_market_db`; 0: none. */
  id: number;
  bCustom: boolean;
}

/** Whether the player knows that a kind of shop can be built now. */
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

/** Without what no table knows any more, and without amounts that nobody can have. */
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
  // A number that stands for something is never given to something else.
  record.uid = Math.max(clean(record.uid), ...[record.buildInfos, record.decorateInfos].flatMap((infos) => Object.keys(infos).map(Number)));
  return record;
}
