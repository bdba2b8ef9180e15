import { ASSET, assets } from '@/engine/assets';
import { prepareScene, type Samples } from '@/play/samples';
import { beginChallenge } from '@/world/clock/challenge';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

export default {
  views: {
    vPromptDialog: () => ({
      title: '要辞职吗？',
      content: '现在走，今天的工钱只能拿一半。\n王工头会不太高兴。',
      btnTexts: ['再干会儿', '辞职'],
      callbacks: [],
      bLeftInvites: true,
    }),
    vGameRoleLoadDialog: () => ({ loadOverCb: () => {} }),
    vLoadingTip: () => ({ opacity: 180, tip: '正在读取存档……', delay: 0 }),
    vCloudStorageSelectDialog: () => ({
      cloud: game.mgrRecord.getAllRecord(),
      local: game.mgrRecord.getAllRecord(),
      fCloud: () => {},
      fLocal: () => {},
    }),
    vRecordHelpDialog: () => ({
      says: '哎呀，茶水打翻了！',
      face: 'sad',
      words: '哥哥的那页泡花了，认不出字来。姐姐的那页好好的。\n还好我每天早上都抄一份，抄到了第12天。',
      way: { says: '从第12天接着过', go: () => {} },
      other: { says: '先放着', go: () => {} },
    }),
    vRecordMoveDialog: () => {
      for (const way of ['record_move_in', 'record_move_out']) game.mgrCop.setRemoteValue(way, 1);
      return {};
    },
    vMark: () => ({ count: 3 }),
    vMsgTip: () => ({ text: '吃饱了！饱食 +35' }),
    vGotItemDialog: () => ({ items: [2, 104001001, 104001002, 104001004].map((itemId, i) => ({ itemId, amount: 3 * i + 2 })) }),
  },
  scenes: {
    /** The player on the save star, while it saves. */
    onTheStar: async () => {
      await prepareScene('town');
      const { x, y } = game.mgrGame.getNpcPos('BuildingSavePoint', 0);
      game.mgrGame.setRolePos({ x, y });
    },
    /** The title after a haircut, with other clothes. */
    titleAfterHaircut: async () => {
      await prepareScene('town2');
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 500, '');
      game.mgrHaircut.doHaircut(124_001_010);
      game.mgrGame.setClothId(104_005_011);
      game.mgrRecord.forceRecord();
      game.mgrDirector.enterScene('vHubScene');
    },
    /** The title during the challenge, for which the saved life waits. */
    titleInChallenge: async () => {
      await prepareScene('town');
      game.mgrGameTimer.setDayAndTime(75, 36_000);
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, 12_614, '');
      beginChallenge();
      game.mgrDirector.enterScene('vHubScene');
    },
    titleFireworks: async () => {
      await assets.fetch('2d/particle/star', ASSET.spriteFrame);
      game.mgrGameRole.setBackgroundId(ItemConst.ITEM_ID_HUB_BG2);
      game.mgrDirector.enterScene('vHubScene');
    },
  },
  cells: {
    vItemGeneralDesc: () => [104_001_002],
  },
} satisfies Samples;
