import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 during 永兴节, while its stalls are in the park. */
  ANNIVERSARY: () => Number(game.mgrAnniversary2023.isOn()),
  /** 1 from the television's announcement until the last day for fetching prizes. */
  ANNIVERSARYPAGE: () => Number(game.mgrAnniversary2023.isButtonShown()),
  /** 1 while the player can still join the dinner at the long table. */
  ANNIVERSARYDINNER: () => Number(game.mgrAnniversary2023.isDinnerOpen()),
  /** Day of the balloons, from 1; 0 while there are none. */
  BALLOONDAY: () => game.mgrAnniversary2024.getDay(),
};
