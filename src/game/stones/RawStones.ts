import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { drawByWeight, random } from '@/zvframework/tools/random';
import { GAMBLE_STONE_SELL_TYPE, GAMBLE_STONES_FLAW_TYPE, type GambleJadePictureRow, type GambleRawStoneRow } from './rows';

/** The jade in a raw stone. It is drawn together with the stone, before anybody cuts it. */
export interface JadeiteInfor {
  stoneId: number;
  /** Kilograms. */
  weight: number;
  typeId: number;
  colourId: number;
  /** Factors of the price, in percent; 0 for none. */
  colorEffect: number;
  crackId: number;
  crackEffect: number;
  bHaveCotton: boolean;
  cottonEffect: number;
  /** 元 paid for the stone; 0 until it is cut. */
  buyPrice: number;
}
export interface RawStoneInfor {
  stoneId: number;
  /** Kilograms. */
  weight: number;
  price: number;
  bHaveCrack: boolean;
  /** Ids of the marks on its skin. The same one may be there twice. */
  defectIds: number[];
  jadeite: JadeiteInfor | null;
  jadePointIds: number[];
  /** Chance of jade in percent, which was drawn for this stone. */
  jadeiteProbability: number;
}
export type StonePool = { stoneId: number; weight: number }[];
type Pairs = readonly (readonly [number, number])[];
/** Weights that the marks of a stone add, by the id of what they make likelier. */
type Weights = Record<number, number>;

const CRACK_PERCENT = 30;
/** Chance of cotton in percent, without any mark that hints at it. */
const COTTON_PERCENT = 10;
/** Part of the price that each real point of jade adds, because the vendor sees these points as well. */
const POINT_PRICE = 1.6;

const draw = (pairs: Pairs): number => drawByWeight(pairs) ?? 0;
const factor = (range: readonly [number, number] | undefined): number => (range ? random(100 * range[0], 100 * range[1]) : 0);
const add = (weights: Weights, pairs: Pairs): void => {
  for (const [id, weight] of pairs) weights[id] = (weights[id] ?? 0) + weight;
};
/** Draws one of the pairs, after the marks have added to their weights. Marks can't bring what isn't in the list. */
const likelier = (pairs: Pairs, more: Weights): number => draw(pairs.map(([id, weight]) => [id, weight + (more[id] ?? 0)]));

/** Creates raw stones, and computes what a jade is worth. */
export abstract class RawStones extends GameManager {
  static get config() {
    return cfg.get_gamble_stone_config_db(1)!;
  }
  private static kind = (stoneId: number): GambleRawStoneRow => cfg.get_gamble_raw_stone_db(stoneId)!;

  static generatingStone(pool: StonePool): RawStoneInfor {
    const stoneId = draw(pool.map((one) => [one.stoneId, one.weight]));
    const row = RawStones.kind(stoneId);
    const weight = RawStones.calcStoneWight(stoneId);
    const bHaveCrack = RawStones.calcStoneCrack(stoneId);
    const defectIds = RawStones.calcStoneDefect(stoneId);
    const { jadeite, jadeiteProbability } = RawStones.calcStoneJadeite(stoneId, defectIds, weight, bHaveCrack);
    const jadePointIds = RawStones.calcStoneJadePoint(stoneId, jadeite, jadeiteProbability);
    const bare = weight * row.unitPrice;
    const price = row.sellType === GAMBLE_STONE_SELL_TYPE.BOOTH ? bare + RawStones.calcStonePriceInBooth(bare, jadePointIds) : bare;
    return { stoneId, weight, price, bHaveCrack, defectIds, jadeite, jadePointIds, jadeiteProbability };
  }
  /** Returns a weight in steps of half a kilogram, so that prices are whole. */
  static calcStoneWight(stoneId: number): number {
    const [least, most] = RawStones.kind(stoneId).weights;
    return random(2 * least, 2 * most) / 2;
  }
  static calcStoneCrack(_stoneId: number): boolean {
    return random(1, 100) <= CRACK_PERCENT;
  }
  static calcStoneDefect(stoneId: number): number[] {
    const { defectAmount, defectIds } = RawStones.kind(stoneId);
    return Array.from({ length: draw(defectAmount) }, () => draw(defectIds));
  }
  static calcStoneJadeite(
    stoneId: number,
    defectIds: readonly number[],
    weight: number,
    bHaveCrack: boolean,
  ): { jadeite: JadeiteInfor | null; jadeiteProbability: number } {
    const { config } = RawStones;
    const row = RawStones.kind(stoneId);
    const jadeiteProbability = random(...row.jadeiteProbability);
    if (random(0, 100) > jadeiteProbability) return { jadeite: null, jadeiteProbability };
    const types: Weights = {};
    const extra: Weights = {};
    const marks = bHaveCrack ? [config.crackDefectId, ...defectIds] : defectIds;
    const cottonSum = marks.reduce((sum, id) => sum + RawStones.addWeiht(id, extra, types), 0);
    const typeId = RawStones.calcJadeiteTypeId(stoneId, types);
    const colourId = RawStones.calcJadeiteColorId(stoneId, extra);
    const colorEffect = factor(cfg.get_gamble_jade_effect_db(colourId)?.priceRepair);
    const crackId = RawStones.calcJadeiteDefect(stoneId, extra);
    const crackEffect = factor(cfg.get_gamble_jade_effect_db(crackId)?.priceRepair);
    const bHaveCotton = RawStones.calcJadeiteCotton(stoneId, cottonSum, typeId, colourId);
    const cottonEffect = bHaveCotton ? factor(cfg.get_gamble_jade_effect_db(config.cottonEffectId)?.priceRepair) : 0;
    const jade = { typeId, colourId, colorEffect, crackId, crackEffect, bHaveCotton, cottonEffect };
    return { jadeite: { stoneId, weight: weight * row.jadeWeight, ...jade, buyPrice: 0 }, jadeiteProbability };
  }
  /** Adds the weights of a mark. Returns by how many percent it makes cotton likelier. */
  static addWeiht(flawId: number, extraWeights: Weights, typeWeights: Weights): number {
    const flaw = cfg.get_gamble_stone_flaw_db(flawId);
    if (!flaw) return 0;
    add(typeWeights, flaw.breedIds);
    add(extraWeights, flaw.colourIds);
    add(extraWeights, flaw.blemishIds);
    return flaw.cottonRatio;
  }
  static calcJadeiteTypeId(stoneId: number, typeWeights: Weights): number {
    return likelier(RawStones.kind(stoneId).breedIds, typeWeights);
  }
  static calcJadeiteColorId(stoneId: number, extraWeights: Weights): number {
    return likelier(RawStones.kind(stoneId).colourIds, extraWeights);
  }
  static calcJadeiteDefect(stoneId: number, extraWeights: Weights): number {
    return likelier(RawStones.kind(stoneId).blemishIds, extraWeights);
  }
  static calcJadeiteCotton(_stoneId: number, cottonSum: number, _typeId: number, _colourId: number): boolean {
    return random(1, 100) <= COTTON_PERCENT + cottonSum;
  }
  /** Returns the points that shine by lamplight. The likelier the jade was, the more of them are real; an empty stone has no real one. */
  static calcStoneJadePoint(stoneId: number, jadeite: JadeiteInfor | null, jadeiteProbability: number): number[] {
    const { jadeAmount, jadeIds } = RawStones.kind(stoneId);
    const share = jadeiteProbability / 100;
    const points = jadeIds.map(([id, weight]): [number, number] => {
      const type = cfg.get_gamble_stone_flaw_db(id)?.type;
      if (type === GAMBLE_STONES_FLAW_TYPE.REAL_POINT) return [id, jadeite ? weight * (1 + share) : 0];
      return [id, type === GAMBLE_STONES_FLAW_TYPE.FEAK_POINT ? weight * (1 - share) : weight];
    });
    return Array.from({ length: draw(jadeAmount) }, () => draw(points));
  }
  static countTruePoints(jadePointIds: readonly number[]): number {
    return jadePointIds.filter((id) => cfg.get_gamble_stone_flaw_db(id)?.type === GAMBLE_STONES_FLAW_TYPE.REAL_POINT).length;
  }
  static calcStonePriceInBooth(price: number, jadePointIds: readonly number[]): number {
    return price * POINT_PRICE * RawStones.countTruePoints(jadePointIds);
  }

  /** Returns the price of a jade in whole 元. Factors are in percent; 0 changes nothing. */
  static calcJadePriceByInfo(typeId: number, weight: number, colorEffect = 100, crackEffect = 100, cottonEffect = 100): number {
    const factors = [colorEffect, crackEffect, cottonEffect].reduce((all, one) => (all * (one || 100)) / 100, 1);
    return Math.round((cfg.get_gamble_jade_type_db(typeId)?.price ?? 0) * weight * factors);
  }

  static getItemIdByStoneId(stoneId: number): number | undefined {
    return cfg.get_gamble_raw_stone_db(stoneId)?.itemId;
  }
  /** Pictures of jades, by breed and colour. */
  static get gambleJadeData(): Record<number, Record<number, GambleJadePictureRow>> {
    const data: Record<number, Record<number, GambleJadePictureRow>> = {};
    cfg.forDb_gamble_jade_picture_db((_, row) => {
      (data[row.typeId] ??= {})[row.colourId] = row;
    });
    return data;
  }
  static getJadeDataByJadeTypeAndColor(typeId: number, colourId: number): GambleJadePictureRow | undefined {
    return RawStones.gambleJadeData[typeId]?.[colourId];
  }
  static getItemIdByJadeiteTypeAndColor(typeId: number, colourId: number): number | undefined {
    return RawStones.getJadeDataByJadeTypeAndColor(typeId, colourId)?.itemId;
  }
}
