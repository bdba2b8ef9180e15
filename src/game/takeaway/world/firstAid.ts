/*
 * Turns watched videos into help. A success message whose user data has `bFirstAd` set runs the
 * effect listed under its `adEventId`; an id without an entry does nothing.
 */
import { spawnOn } from '@/world/control/population';
import { game } from '@/zvframework/game';
import type { VideoSeen } from '@/zvframework/messages';

/** What the videos of the first-aid shops bring. */
const aid: Record<string, () => void> = {
  video_first_aid: () => {
    game.mgrTip.showMsgTip('小佟已经跑出诊所了!');
    game.mgrPlayerState.sendDoctor();
  },
  // 咳嗽糖 and 膏药
  video_medicine: () =>
    game.mgrBag.giveAndShow([
      [104001801, 1],
      [104001802, 1],
    ]),
};

spawnOn('MSG_AD_EVENT_SUCCESSD', (_world, { adEventId, userData }: VideoSeen<{ bFirstAd?: boolean }>) => {
  if (userData?.bFirstAd) aid[adEventId]?.();
});
