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
/** Stones with the same skin that the buyer has seen cut before he trusts his eye, and those that are cut for each that he buys: luck is left out. */
const [SEEN, CUT] = [800, 40] as const;
/** What he gets off the price for each mark that he knows how to speak of, and the most altogether. */
const [HAGGLED, MOST_HAGGLED] = [0.06, 0.4] as const;

/** 元 that stones of this weight and skin bring on average. Those with a true point don't count: they have their price. */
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

/** Somebody who reads every skin and buys what is worth more than it costs him: played with the game's own stones. */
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
  /** 元 that such a stone is worth. Kinds of one quality differ by their price alone, so he learns from any of them. */
  private promiseOf(stone: RawStoneInfor): number {
    const { quality, unitPrice } = cfg.get_gamble_raw_stone_db(stone.stoneId)!;
    const skin = `${quality} ${stone.defectIds.toSorted()} ${stone.bHaveCrack}`;
    let promise = this.promises.get(skin);
    if (promise === undefined) this.promises.set(skin, (promise = cut(SEEN, stone.stoneId, 100, stone) / (100 * unitPrice)));
    return promise * stone.weight * unitPrice;
  }
  private worthOf = (stone: RawStoneInfor): number => cut(CUT, stone.stoneId, stone.weight, stone);

  /** 元 a day from the shelf of the shop, where he haggles over each mark. */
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

  /** 元 a day from the auctions, where he can pay for everything, and is always the first with his hand up. */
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
  /** What he pays for it, or 0 when somebody else has wanted it more. */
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
