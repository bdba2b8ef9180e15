import { game } from '@/zvframework/game';
import { town } from './townRecord';

/** The two dresses of each bride, by her id. */
const dresses: Record<number, readonly [usual: number, second: number]> = {
  4: [10_000_235, 10_000_239],
  11: [10_000_233, 10_000_237],
  18: [10_000_234, 10_000_238],
};

/** Which dress was chosen, 1 or 2; 0 before a choice. */
export const getWeddingDressType = (): number => town.record.weddingDressType;
export function setWeddingDressType(type: 1 | 2): void {
  town.record.weddingDressType = type;
  game.mgrGame.saveRecord();
}
export function receieveWeddingDressReward(): void {
  const dress = dresses[game.mgrLove.getLoverNpcId()]?.[getWeddingDressType() === 2 ? 1 : 0];
  if (!dress || game.mgrBag.getItemAmountIncludeWarehouse(dress) > 0) return;
  game.mgrBag.addItemAmount(dress, 1, '');
  game.mgrTip.addGotItemTip(dress, 1);
}
