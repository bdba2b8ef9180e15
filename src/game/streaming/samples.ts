/*
 * Supplies sample arguments for the streaming views and cells, and one scene for each of the five
 * anchors. Samples that need a stream on air or a fan first change the running game through the
 * shared helpers, then return arguments or open the dialog.
 */
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';

const DAZHUANG = 1;

/** Five in the afternoon, when three anchors are on air. */
const evening = (): void => {
  game.mgrGameTimer.setDayAndTime(24, 17 * 3600);
  game.mgrPlot.addWechat(26);
};
/**
 * Sets the clock before it adds experience, so the anchor is on air when the view opens.
 */
const fan = (anchorId: number, exp = 330): void => {
  evening();
  game.mgrLiveStreaming.addExp(anchorId, exp);
};

export default {
  views: {
    vLiveStreamingDialog: () => {
      fan(DAZHUANG);
      return { anchorId: DAZHUANG };
    },
    vLiveStreamingSendGiftEnsureDialog: () => ({ giftId: 728_084_005, anchorId: DAZHUANG }),
    vLiveStreamingGotItemDialog: () => ({ shopId: 728_061_001, amount: 2 }),
  },
  cells: {
    vLiveStreamingAnchorItem: () => [DAZHUANG],
    vLiveStreamingGiftItem: () => [728_084_005, 728_084_005, DAZHUANG],
    vLiveStreamingShopItem: () => [728_061_001, DAZHUANG],
    vLiveStreamingLevelItem: () => [728_071_001, DAZHUANG],
    vLiveStreamingCouponItem: () => [{ itemId: 128_010_001, index: 0 }, 0],
  },
  fills: { vPhoneLiveStreaming: () => fan(DAZHUANG) },
  scenes: Object.fromEntries(
    [1, 2, 3, 4, 5].map((anchorId) => [
      `stream${anchorId}`,
      async () => {
        // The town has to be ready before the game state is changed and the dialog opened.
        await prepareScene('town');
        fan(anchorId, 40);
        game.mgrDirector.openDialog('vLiveStreamingDialog', { anchorId });
      },
    ]),
  ),
} satisfies Samples;
