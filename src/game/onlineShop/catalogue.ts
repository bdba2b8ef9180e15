import { cfg } from '@/cfg';
import { spend, spendToEarn } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { extractOne, RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { randomPrice, randomPriceLimit } from './prices';
import type { StallLevelRow } from './rows';

/** An offer of the shop. */
export interface Goods {
  itemId: number;
  /** Price of a piece in 元, before the discount. */
  price: number;
  /** Factor for the price; 1 for none. */
  discount: number;
  bFaked: boolean;
  /** Day and hour at which the offer was drawn, or at which the flash sale begins. */
  day: number;
  hour: number;
  /** Pieces left. */
  amount: number;
}

/** Price of a piece in 元. */
export const priceOf = ({ price, discount }: Goods): number => exact(price * discount);
/** Price that is shown and paid, with the VIP discount. */
export const shownPrice = (goods: Goods): number => game.mgrGameVip.priceOf(priceOf(goods));
/** Asks before the player spends too much. An item that a task needs is bought for use; everything else is bought to be sold. */
export function spendOn(goods: Goods, buy: () => void): void {
  const ask = game.mgrPlot.getSoughtItems().includes(goods.itemId) ? spend : spendToEarn;
  ask(shownPrice(goods), buy);
}

/** Applies a discount; the reduced price is a whole number of 元, too. */
const bargain = (goods: Goods, discount: number): Goods => ({ ...goods, discount, price: Math.ceil(exact(goods.price * discount)) / discount });

/** `PAGE`: offers on a page. `ANNOUNCED`: flash sales that are announced at a time. */
const PAGE = 12;
const ANNOUNCED = 3;
const qualities = [1, 2, 3, 4] as const;

const sold = () => Object.values(cfg.get_stall_item_db_map()).filter(({ bBanTaoBao }) => !bBanTaoBao);
/** A fresh list of the goods of these qualities, for drawing without repeats. */
export const poolOf = (...wanted: number[]): number[] =>
  wanted.flatMap((quality) =>
    sold()
      .filter((item) => item.quality === quality)
      .map(({ id }) => id),
  );

const isDrawn = (percent: number): boolean => random(0, 100) < percent;

/** A random amount of an item at a usual price. */
export function offerOf(itemId: number): Goods {
  const item = cfg.get_stall_item_db(itemId)!;
  return {
    itemId,
    price: randomPrice(item),
    discount: 1,
    bFaked: false,
    day: game.mgrGameTimer.getCurDayIndex(),
    hour: Math.floor(game.mgrGameTimer.getHour()),
    amount: random(item.minAmount, item.maxAmount),
  };
}

/** Draws a page of goods without repeats, as long as there are enough of them. */
export function drawPage(level: StallLevelRow, bSenior: boolean): Goods[] {
  const { ratioLevel1, ratioLevel2, ratioLevel3, ratioLevel4, ratioLevel21, ratioLevel22, ratioLevel23, ratioLevel24 } = level;
  const weights = bSenior ? [ratioLevel21, ratioLevel22, ratioLevel23, ratioLevel24] : [ratioLevel1, ratioLevel2, ratioLevel3, ratioLevel4];
  const fill = () => qualities.map((quality, i) => ({ weight: weights[i]!, ids: poolOf(quality) }));
  let pools = fill();
  const goods: Goods[] = [];
  while (goods.length < PAGE) {
    const pool = RoundTableProbability(
      pools.filter(({ ids }) => ids.length > 0),
      'weight',
    );
    if (!pool) {
      if (!fill().some(({ ids, weight }) => ids.length > 0 && weight > 0)) break;
      pools = fill();
      continue;
    }
    const itemId = extractOne(pool.ids)!;
    const bCheaper = isDrawn(level.discountRatio) && !cfg.get_stall_item_db(itemId)!.fixedPrice;
    goods.push({ ...bargain(offerOf(itemId), bCheaper ? level.discount / 10 : 1), bFaked: bCheaper && isDrawn(level.fakesRatio) });
  }
  return goods;
}

/** The next hour for a flash sale: after the last one announced, or the first of the next day. */
function nextSlot(hours: readonly number[], last: Goods | undefined): { day: number; hour: number } {
  if (!last) return { day: game.mgrGameTimer.getCurDayIndex(), hour: hours[0]! };
  const hour = hours[hours.indexOf(last.hour) + 1];
  return hour === undefined ? { day: last.day + 1, hour: hours[0]! } : { day: last.day, hour };
}

/** Drops the sales of past days and announces new ones. */
export function announceSales(level: StallLevelRow, sales: readonly Goods[]): Goods[] {
  const today = game.mgrGameTimer.getCurDayIndex();
  const pool = sold().filter(({ type }) => type === 1);
  const announced = sales.filter(({ day }) => day >= today);
  while (announced.length < ANNOUNCED && pool.length > 0) {
    const item = randomOne(pool)!;
    const sale = {
      itemId: item.id,
      price: randomPriceLimit(item),
      discount: 1,
      bFaked: false,
      ...nextSlot(level.limitOpentTime, announced.at(-1)),
      amount: 1,
    };
    announced.push(bargain(sale, isDrawn(level.limitDiscountRatio) ? level.limitDiscount / 10 : 1));
  }
  return announced;
}
