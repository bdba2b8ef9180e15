import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

export default {
  views: {
    vDebugPickerDialog: () => ({ conf: ['关闭', '第一天早上', '欠着房租的第十天', '什么都有的第一百天'].map((text) => ({ text, value: text })) }),
  },
  scenes: {
    counting: async () => {
      await prepareScene('town');
      MsgHandler.sendMsg('MSG_SHOW_POINT_DEBUG_INFO', { state: 1 });
      game.mgrDebug.uiTipInfoDialog!.waitLoadingFinished(() => {
        for (const viewName of ['vGameScene', 'vBagDialog', 'vSettingDialog'])
          MsgHandler.sendMsg('MSG_DIALOG_ONLOAD', { viewName, dialog: {}, customUuid: 0, zIndex: 0 });
        for (let i = 0; i < 9; i++) MsgHandler.sendMsg('MSG_STATIS_ITEM', ['coinChange', '2', String(i % 2), '30', '搬砖', '']);
      });
    },
  },
} satisfies Samples;
