/*
 * Lets the player use the slingshot from the bag: `enterShoot` starts the shooting, or returns a
 * reason, which is shown as a tip.
 */
import type { ItemUse } from '@/game/bag/ItemUse';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export const itemUses: ItemUse[] = [
  {
    name: () => '打气球',
    isFor: ({ id }) => id === ItemConst.ITEM_ID_SLINGSHOT,
    use: () => {
      const refused = game.mgrAnniversary2024.enterShoot();
      if (refused) game.mgrTip.showMsgTip(refused);
    },
    bCloseDialog: true,
  },
];
