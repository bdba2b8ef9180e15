/*
 * Shows one game with its first reward, which pulses until it has been received. The game is kept
 * in the context, where a later tap finds the index to jump to.
 */
import { cfg } from '@/cfg';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type JumpInfo, pictureOf, REWARD } from '../JumpInfo';
import type prefab from './vWelfareItem.prefab';

/** Seconds that a quarter of a pulse takes. */
const BEAT = 0.3;

export class vWelfareItem extends view<typeof prefab, { jumpInfo?: JumpInfo }>() {
  @requireResourceLoaded
  fillData(jumpInfo: JumpInfo | undefined): void {
    this.context.jumpInfo = jumpInfo;
    if (!jumpInfo) return;
    const { rewards = [], bReceived = false } = jumpInfo;
    const address = pictureOf(jumpInfo);
    if (address) this.spriteIcon.loadSpriteFrameAdaptDouble(address);
    const [reward] = rewards;
    // A game without rewards shows neither amount nor badge unless it is marked as received.
    this.nodeReward.active = reward !== undefined && !bReceived;
    this.nodeReceived.active = bReceived;
    // A cell that is filled again may still be pulsing. Without the stop, two pulses would work on
    // the same node, and without the reset a new one could start at a size such as 1.07.
    stopTweens(this.nodeReward);
    this.nodeReward.scale = 1;
    if (!reward || bReceived) return;
    const icon = cfg.get_item_template_db(reward[0])?.icon;
    if (icon) this.spriteReward.loadSpriteFrameAdaptDouble(icon);
    this.labelAmount.string = `x${reward[1]}`;
    // One round takes 4 × 0.3 = 1.2 seconds and ends at scale 1, so it repeats without a jump.
    tween(this.nodeReward).to(BEAT, { scale: 1.1 }).to(BEAT, { scale: 1 }).to(BEAT, { scale: 0.9 }).to(BEAT, { scale: 1 }).repeat().start();
  }
  onTouchButton1(): void {
    const { index } = this.context.jumpInfo ?? {};
    if (index) game.mgrSdk.jumpOtherGame(index, REWARD);
  }
}
