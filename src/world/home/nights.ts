import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { household } from './household';
import type { HouseBuyEventRow } from './rows';

/** All that can happen tonight in a home of this `live_type`. `bFamily`: the player's family sleeps there as well. */
export function nightsIn(liveType: number, bFamily: boolean): HouseBuyEventRow[] {
  const isThere = { family: bFamily, sister: bFamily && household.isSisterComed() };
  return Object.values(cfg.get_house_buy_event_db_map()).filter(
    ({ id, liveTypes, with: company, Condition: when }) =>
      liveTypes.includes(liveType) && (!company || isThere[company]) && Condition.holds(when, `house_buy_event_db ${id}`),
  );
}
