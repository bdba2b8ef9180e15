import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { whenVideoSeen } from './videoSeen';

interface Offer {
  price: number;
  adEventId: string;
  gold: ScleableButton;
  video: ScleableButton;
}

/** Sells something for money, or offers the video, when there is one and the money is short; `onSeen` then gives the thing for nothing. */
export function goldOrVideo(dialog: DialogBase, { price, adEventId, gold, video }: Offer, onSeen: () => void): void {
  const bVideo = game.mgrBag.gold < price && game.mgrAd.preCheckCanTriggerAdEvent(adEventId);
  video.node.active = bVideo;
  gold.node.active = !bVideo;
  if (bVideo) game.mgrSdk.statisVideoPointEvent(adEventId, 1);
  whenVideoSeen(dialog, adEventId, onSeen);
}
