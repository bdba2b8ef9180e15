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

/** Shows the price button, or the video button if the player is short of money and a video can be watched. `onSeen` then gives the item for free. */
export function goldOrVideo(dialog: DialogBase, { price, adEventId, gold, video }: Offer, onSeen: () => void): void {
  const bVideo = game.mgrBag.gold < price && game.mgrAd.preCheckCanTriggerAdEvent(adEventId);
  video.node.active = bVideo;
  gold.node.active = !bVideo;
  if (bVideo) game.mgrSdk.statisVideoPointEvent(adEventId, 1);
  whenVideoSeen(dialog, adEventId, onSeen);
}
