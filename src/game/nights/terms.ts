import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 if the player has a bed for tonight, else 0. */
  BED: () => Number(game.mgrNight.hasBed()),
  /** Grade of the hotel room that is booked for tonight, 0 for none. */
  INN: () => game.mgrHotel.getTodaySelectType(),
  /** Kind of the rented room, 1 to 3; 0 for none. */
  ROOM: () => game.mgrRentHouse.getRentHoseId(),
  /** Days for which the rent of this room is still paid. */
  ROOMDAYS: () => game.mgrRentHouse.getLeftRentDay(),
};
