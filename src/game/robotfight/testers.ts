import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

const add = (itemId: number, amount: number) => game.mgrBag.addItemAmount(itemId, amount, '');

/** For testers: gives this many of everything that food orders ask for. */
export function debugAddAllSupply(amount: number): void {
  const needs = Object.values(cfg.get_happy_fight_robot_supply_db_map()).flatMap(({ needItems }) => needItems.map(([itemId]) => itemId));
  for (const itemId of new Set(needs)) add(itemId, amount);
}
/** For testers: gives this many of each prop. */
export function debugAddAllProp(amount: number): void {
  for (const { id } of Object.values(cfg.get_happy_fight_prop_db_map())) add(id, amount);
}
