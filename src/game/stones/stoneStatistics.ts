import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { type RawStoneInfor, RawStones, type StonePool } from './RawStones';

const worthOf = ({ jadeite }: RawStoneInfor): number =>
  jadeite ? RawStones.calcJadePriceByInfo(jadeite.typeId, jadeite.weight, jadeite.colorEffect, jadeite.crackEffect, jadeite.cottonEffect) : 0;

/** Returns what each kind of stone costs and brings back on average, for balancing. */
export function statisticsOf(count: number, pool: StonePool) {
  const sums = new Map<number, { count: number; buy: number; sell: number; wins: number }>();
  for (let i = 0; i < count; i++) {
    const stone = RawStones.generatingStone(pool);
    const sum = sums.get(stone.stoneId) ?? { count: 0, buy: 0, sell: 0, wins: 0 };
    const value = worthOf(stone);
    sums.set(stone.stoneId, {
      count: sum.count + 1,
      buy: sum.buy + stone.price,
      sell: sum.sell + value,
      wins: sum.wins + Number(stone.jadeite !== null && value >= stone.price),
    });
  }
  return Object.fromEntries(
    [...sums].map(([stoneId, { count: drawn, buy, sell, wins }]) => {
      const { weights, unitPrice } = cfg.get_gamble_raw_stone_db(stoneId)!;
      return [
        stoneId,
        {
          backRatio: (sell / buy).toFixed(3),
          buyUnitPrice: (buy / drawn).toFixed(3),
          sellUnitPrice: (sell / drawn).toFixed(3),
          winRatio: (wins / drawn).toFixed(3),
          unitBuyPrice: ((weights[0] + weights[1]) / 2) * unitPrice,
        },
      ];
    }),
  );
}

/** Adds the stones one after the other, so that testers can see them come. */
export function giveStones(count: number, pool: StonePool): void {
  const { mgrGambleStones, mgrTip } = game;
  mgrTip.showMsgTip('生成开始');
  let given = 0;
  const giving = slot.every(0.05, () => {
    if (given < count) mgrGambleStones.addStone(mgrGambleStones.generatingStone(pool));
    if (++given < count) return;
    giving.stop();
    mgrTip.showMsgTip('生成结束');
  });
}
