import { cfg, type TableSet } from '@/cfg';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { type RawStoneInfor, RawStones } from '@/game/stones/RawStones';
import { GAMBLE_STONE_SELL_TYPE } from '@/game/stones/rows';

const DAYS = 4000;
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

/** 元 a day for somebody who reads every skin on the shelf, haggles over each mark, and buys what is worth more than it costs him: played with the game's own stones. */
export function stonesADay(tables: TableSet): number {
  usePlatform(new NodePlatform({ files: {} }));
  cfg.setAllDbs(tables);
  const kinds = Object.values(cfg.get_gamble_raw_stone_db_map()).filter(({ sellType }) => sellType === GAMBLE_STONE_SELL_TYPE.BOOTH);
  const shelf = kinds.map(({ id, refreshWeight }) => ({ stoneId: id, weight: refreshWeight }));
  const [sample] = kinds;
  if (!sample) return 0;

  const promises = new Map<string, number>();
  /** What such a skin has been worth, for each 元 that its weight costs. Kinds differ by their price alone, so he learns from one of them. */
  const promiseOf = (stone: RawStoneInfor): number => {
    const skin = `${stone.defectIds.toSorted()} ${stone.bHaveCrack}`;
    let promise = promises.get(skin);
    if (promise === undefined) promises.set(skin, (promise = cut(SEEN, sample.id, 100, stone) / (100 * sample.unitPrice)));
    return promise;
  };

  let gain = 0;
  for (let i = 0; i < DAYS * RawStones.config.stoneShopAmount; i++) {
    const stone = RawStones.generatingStone(shelf);
    const marks = stone.defectIds.length + Number(stone.bHaveCrack);
    const price = stone.price * (1 - Math.min(MOST_HAGGLED, HAGGLED * marks));
    const bPlain = RawStones.countTruePoints(stone.jadePointIds) === 0;
    const { unitPrice } = cfg.get_gamble_raw_stone_db(stone.stoneId)!;
    if (bPlain && promiseOf(stone) * stone.weight * unitPrice > price) gain += cut(CUT, stone.stoneId, stone.weight, stone) - price;
  }
  return gain / DAYS;
}
