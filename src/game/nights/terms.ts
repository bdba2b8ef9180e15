import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when there is a bed for tonight. */
  BED: () => Number(game.mgrNight.hasBed()),
  /** The rented room; 0 for none. */
  ROOM: () => game.mgrRentHouse.getRentHoseId(),
  /** Days left of its rent. */
  ROOMDAYS: () => game.mgrRentHouse.getLeftRentDay(),
};
