import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { vPhoneDialog } from './views/vPhoneDialog';

export default {
  views: {
    vMobileDialog: () => ({ chatId: 120_001 }),
    vNumberBoardDialog: () => ({ max: 100, sureCallback: () => {} }),
    vPhoneBtn: () => ({ id: 5 }),
    vPhoneMessageCard: () => ({ icon: 'game/phone/worker1', name: '工友圈', says: '有新鲜事', fOnClick: () => {} }),
  },
  scenes: {
    /** Several new messages; the talk with 苗姐 is over. */
    messages: async () => {
      await prepareScene('town');
      const { mgrPlot } = game;
      mgrPlot.resumeOneChat(2, 7);
      mgrPlot.resumeOneChat(4, 7);
      mgrPlot.addNewChat(2, 15);
      mgrPlot.addNewChat(13, 3);
      mgrPlot.addNewChat(16, 19);
    },
    /** The chat app in the middle of a talk. */
    talk: async () => {
      await prepareScene('messages');
      const phone = game.mgrDirector.openDialog('vPhoneDialog', { appViewName: 'vPhoneWeChat' } as object) as vPhoneDialog;
      phone.waitLoadingFinished(() => phone.openTalk(7));
    },
    /** New messages on the new phone. The day's fortune has already been seen. */
    newPhoneMessages: async () => {
      await prepareScene('messages');
      game.mgrFate.tryResetFate();
      game.mgrFate.openFate();
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_PHONE, 1, '');
    },
    newPhone: async () => {
      await prepareScene('town');
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_PHONE, 1, '');
    },
  },
} satisfies Samples;
