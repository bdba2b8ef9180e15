import { cfg, type TableSet } from '@/cfg';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { type RawStoneInfor, RawStones, type StonePool } from '@/game/stones/RawStones';
import { GAMBLE_STONE_SELL_TYPE, type GambleStoneAuctionNpcRow } from '@/game/stones/rows';
import { priceAfter, wouldBid } from '@/world/auction/bidding';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';

const DAYS = 4000;
/** Days from one auction to the next. */
const WEEK = 7;
/**
 * `SEEN`: stones with the same skin that the buyer has seen cut before judging one. `CUT`: stones that are cut for each that is bought, so that luck
 * doesn't count.
 */
const [SEEN, CUT] = [800, 40] as const;
/** Discount for each mark that the buyer points out, and the largest discount. */
const [HAGGLED, MOST_HAGGLED] = [0.06, 0.4] as const;

/**
 * Returns the 元 that stones of this weight and skin bring on average. Stones with a true point of jade don't count, because their price includes it.
 */
function cut(count: number, stoneId: number, weight: number, { defectIds, bHaveCrack }: RawStoneInfor): number {
  let [sum, seen] = [0, 0];
  while (seen < count) {
    const { jadeite, jadeiteProbability } = RawStones.calcStoneJadeite(stoneId, defectIds, weight, bHaveCrack);
    if (RawStones.countTruePoints(RawStones.calcStoneJadePoint(stoneId, jadeite, jadeiteProbability)) > 0) continue;
    seen++;
    if (jadeite) sum += RawStones.calcJadePriceByInfo(jadeite.typeId, jadeite.weight, jadeite.colorEffect, jadeite.crackEffect, jadeite.cottonEffect);
  }
  return sum / count;
}

/** A buyer who reads every skin and buys what is worth more than it costs, played with the game's own stones. */
export class StoneReader {
  private readonly promises = new Map<string, number>();

  constructor(tables: TableSet) {
    usePlatform(new NodePlatform({ files: {} }));
    cfg.setAllDbs(tables);
  }
  private poolOf(type: GAMBLE_STONE_SELL_TYPE): StonePool {
    const kinds = Object.values(cfg.get_gamble_raw_stone_db_map()).filter(({ sellType, refreshWeight }) => sellType === type && refreshWeight > 0);
    return kinds.map(({ id, refreshWeight }) => ({ stoneId: id, weight: refreshWeight }));
  }
  /**
   * Returns the 元 that a stone with this skin should be worth. Kinds of one quality differ only in their price, so the buyer learns from any of them.
   */
  private promiseOf(stone: RawStoneInfor): number {
    const { quality, unitPrice } = cfg.get_gamble_raw_stone_db(stone.stoneId)!;
    const skin = `${quality} ${stone.defectIds.toSorted()} ${stone.bHaveCrack}`;
    let promise = this.promises.get(skin);
    if (promise === undefined) this.promises.set(skin, (promise = cut(SEEN, stone.stoneId, 100, stone) / (100 * unitPrice)));
    return promise * stone.weight * unitPrice;
  }
  private worthOf = (stone: RawStoneInfor): number => cut(CUT, stone.stoneId, stone.weight, stone);

  /** Returns 元 a day from the shelf of the shop, with a discount for each mark. */
  inTheShop(): number {
    const shelf = this.poolOf(GAMBLE_STONE_SELL_TYPE.BOOTH);
    if (shelf.length === 0) return 0;
    let gain = 0;
    for (let i = 0; i < DAYS * RawStones.config.stoneShopAmount; i++) {
      const stone = RawStones.generatingStone(shelf);
      const marks = stone.defectIds.length + Number(stone.bHaveCrack);
      const price = stone.price * (1 - Math.min(MOST_HAGGLED, HAGGLED * marks));
      const bPlain = RawStones.countTruePoints(stone.jadePointIds) === 0;
      if (bPlain && this.promiseOf(stone) > price) gain += this.worthOf(stone) - price;
    }
    return gain / DAYS;
  }

  /** Returns 元 a day from the auctions, for a buyer who can pay for everything and always bids first. */
  underTheHammer(): number {
    const lots = this.poolOf(GAMBLE_STONE_SELL_TYPE.AUCTION);
    if (lots.length === 0) return 0;
    const { auctionStoneAmountRange, auctionNpcAmountRange } = RawStones.config;
    const bidders = Object.values(cfg.get_gamble_stone_auction_npc_db_map());
    const people = [...new Set(bidders.map(({ npcId }) => npcId))];
    let gain = 0;
    for (let i = 0; i < DAYS; i++) {
      const there = randomGotArrayDatas(people, random(...auctionNpcAmountRange));
      for (let left = random(...auctionStoneAmountRange); left > 0; left--) {
        const stone = RawStones.generatingStone(lots);
        const others = bidders.filter(({ npcId, itemId }) => itemId === stone.stoneId && there.includes(npcId));
        const price = this.bidFor(stone, others);
        if (price > 0) gain += this.worthOf(stone) - price;
      }
    }
    return gain / DAYS / WEEK;
  }
  /** Returns the price that the buyer pays; 0 if another bidder wanted the stone more. */
  private bidFor(stone: RawStoneInfor, others: readonly GambleStoneAuctionNpcRow[]): number {
    const promise = this.promiseOf(stone);
    const step = cfg.get_gamble_raw_stone_db(stone.stoneId)!.auctionIncrease / 100;
    let last: GambleStoneAuctionNpcRow | undefined;
    for (let bids = 1; ; bids += 2) {
      const price = priceAfter(bids, stone.price, step);
      if (price >= promise) return 0;
      const higher = priceAfter(bids + 1, stone.price, step);
      const rival = randomOne(others.filter((one) => one !== last && wouldBid(one, bids, higher)));
      if (!rival) return price;
      last = rival;
    }
  }
}
