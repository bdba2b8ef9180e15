import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export default {
  views: {
    vMobileDialog: () => ({ chatId: 120_001 }),
    vNumberBoardDialog: () => ({ max: 100, sureCallback: () => {} }),
    vPhoneBtn: () => ({ id: 5 }),
  },
  scenes: {
    newPhone: async () => {
      await prepareScene('town');
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_PHONE, 1, '');
    },
  },
} satisfies Samples;
