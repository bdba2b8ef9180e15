/*
 * Supplies made-up contexts, host answers and scenes, so that the ad views can be looked at
 * without a host. Ads and game lists enter through the same method or message that a real answer
 * uses, so the usual listeners handle them.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';

const sampleAd = { title: '休闲小游戏', desc: '排队的时候来一局。', targetTitle: '去看看', adSource: '永兴广告', url: 'icon/teddy-bear' };
const others = { 钓鱼: 'fishing-pole', 种菜: 'carrot', 下棋: 'chess-pawn', 开店: 'convenience-store', 赶海: 'sailboat' };
/**
 * The order of `others` gives the index: 种菜 becomes index 1 with the picture icon/carrot.
 */
const sampleGames = Object.entries(others).map(([appName, icon], index) => ({ index, appName, url: `icon/${icon}` }));

export default {
  views: {
    vAdTrialDialog: () => ({ clothIds: [], vehicleIds: [ItemConst.ITEM_ID_BICYCLE] }),
    vPromptDialogWithNativeBannerButton: () => ({ content: '今天的视频还没看。看一个，换一瓶水？', btnText: '看看', bAd: true }),
    vNativeDialog: () => {
      // The ad is put into slot 1 before the context is returned, so the data is there when the
      // dialog gets its context.
      game.mgrNativeAdSdk._onReceiveNativeData('1', sampleAd, { adEventId: '' });
      return { adEventId: AD_EVENT_DB_ID.kint_vPhoneDialog, userData: {} };
    },
    vGuessYouLike: () => {
      // Sent with a delay, because a message sent now would come before the view that is to
      // receive it.
      Timer.callLater(0.2, () => MsgHandler.sendMsg('MSG_SDK_OPEN_JUMP_RESULT', { code: 1, jumpInfo: sampleGames }));
      return { y: 100 };
    },
    vAdRecruitDialog: () => ({ content: '贴张启事，请江小棠来站里干活。入职费160块。', btntext1: '算了', btntext2: '付160块' }),
  },
  fills: {
    vPreviewGameBoxDialog: () => Timer.callLater(0.2, () => MsgHandler.sendMsg('MSG_SDK_OPEN_JUMP_RESULT', { code: 1, jumpInfo: sampleGames })),
  },
  scenes: {
    /** A banner that the game draws. */
    banner: async () => {
      await prepareScene('town');
      // The banner comes before its ad: `showBanner` first closes an open banner, which would drop
      // an ad already stored in that slot.
      game.mgrBannerInt.showBanner('banner_dialog', 'vBagDialog');
      game.mgrNativeAdSdk._onReceiveNativeData('2', sampleAd, { adEventId: 'banner_dialog' });
    },
    sharedVehicle: async () => {
      await prepareScene('town');
      const { x, y } = game.mgrGame.getNpcPos('VehicleTrail');
      // Puts the player 60 units away from the vehicle and not on top of it.
      game.mgrGame.setRolePos({ x, y: y - 60 });
    },
  },
} satisfies Samples;
