import { game } from '@/zvframework/game';
import { newFarmlandRecord, newFloodRecord, newNightmareRecord, newStandingRecord } from './record';

/** What all rules of the disaster look at. The four managers set their records afresh with each life. */
export const disaster = {
  nightmares: newNightmareRecord(),
  flood: newFloodRecord(),
  farmland: newFarmlandRecord(),
  standing: newStandingRecord(),
};

/** The sister's town stays dry. */
export const isHis = (): boolean => game.mgrGameRole.gameRoleId === 1;

export type Amount = readonly [itemId: number, amount: number];
export const hasAll = (items: readonly Amount[]): boolean => items.every(([itemId, amount]) => game.mgrBag.getItemAmount(itemId) >= amount);
export function takeAll(items: readonly Amount[]): void {
  for (const [itemId, amount] of items) game.mgrBag.addItemAmount(itemId, -amount, '');
}
/** Says why not. */
