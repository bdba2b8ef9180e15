import { cfg } from '@/cfg';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';

const SIZE = 44;
/** The player's place on the screen. */
const FROM = { x: 512, y: 288 };

// Lets dragon wood that came with money fly to the festival's button.
populate('game', (world) => {
  MsgHandler.registerListeners(world, {
    MSG_PLAY_FLY_DRAGON_CLOUD: () => {
      const to = game.mgrHud.screen?.placeOf('buttonNewYear2024');
      const { icon } = cfg.get_item_template_db(ItemConst.ITEM_ID_DRAGON_WOOD)!;
      if (to && game.mgrNewYear2024.isCanShowYear2024Btn()) game.mgrTip.showItemJumpTo(icon, SIZE, SIZE, FROM, to);
    },
  });
});
