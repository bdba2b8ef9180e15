import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 while 永兴节 is celebrated, with its stalls in the park. */
  ANNIVERSARY: () => Number(game.mgrAnniversary2023.isOn()),
  /** 1 from the television's announcement until the last prize can be fetched. */
  ANNIVERSARYPAGE: () => Number(game.mgrAnniversary2023.isButtonShown()),
  /** 1 while a chair waits at the long table. */
  ANNIVERSARYDINNER: () => Number(game.mgrAnniversary2023.isDinnerOpen()),
  /** Day of the balloons from 1 on; 0 while there are none. */
  BALLOONDAY: () => game.mgrAnniversary2024.getDay(),
};
