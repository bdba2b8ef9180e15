import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when there is a bed for tonight. */
  BED: () => Number(game.mgrNight.hasBed()),
  /** The room that is rented by the month, 0 for none. */
  ROOM: () => game.mgrRentHouse.getRentHoseId(),
  /** How many nights are left of it. */
  ROOMDAYS: () => game.mgrRentHouse.getLeftRentDay(),
};
