import { COP_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vInertialClickDialog.prefab';

/** Part of the bar that is lost in a second. */
const DRAIN = 0.36;
/** Part of the bar that a blow fills, unless the host sets another one. */
const DEFAULT_BLOW = 0.45;
/** Percent of the bar at which the box opens, drawn anew for each blow. */
const OPENS_AT_PERCENT = [85, 100] as const;
const HIT = 71;

/** A box to hammer open: each blow fills a bar that runs empty by itself. Once it is empty, the player may leave. */
export class vInertialClickDialog extends dialog<typeof prefab>() {
  private speed = DEFAULT_BLOW;
  private bOver = false;

  override onResourceLoaded(): void {
    const speed = game.mgrCop.getNumberValue(COP_DB_ID.kclick_speed);
    if (speed > 0) this.speed = speed;
    this.progressBarBox.progress = 0;
    CustomTween.rotateForever(this.nodeLight, 5);
    CustomTween.scaleForever(this.buttonOpen.node);
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded() || this.bOver || this.progressBarBox.progress <= 0) return;
    this.progressBarBox.progress = Math.max(0, this.progressBarBox.progress - DRAIN * dt);
    if (this.progressBarBox.progress === 0) this.buttonClose.node.active = true;
  }

  /** The hammer strikes when the finger comes down, because waiting for it to lift would cost half the speed. */
  onTouchButtonOpen(touch: Touch): void {
    if (!touch.bBegin || this.bOver || this.bClosing) return;
    this.buttonClose.node.active = false;
    const filled = Math.min(1, this.progressBarBox.progress + this.speed);
    this.progressBarBox.progress = filled;
    if (filled > 0.35) this.nodeCracks1.active = true;
    if (filled > 0.65) this.nodeCracks2.active = true;
    this.strike();
    if (filled >= random(...OPENS_AT_PERCENT) / 100) this.open();
  }

  private strike(): void {
    const { nodeHammer: hammer, nodeBefore: box } = this;
    for (const node of [hammer, box]) stopTweens(node, HIT);
    hammer.angle = 0;
    tween(hammer).withTag(HIT).to(0.1, { angle: 20 }).set({ angle: 0 }).start();
    Object.assign(box, { scaleX: 1.07, scaleY: 0.9, angle: random(-3, 3) });
    tween(box).withTag(HIT).to(0.12, { scaleX: 1, scaleY: 1, angle: 0 }).start();
    game.mgrSound.play(SOUND.hammer);
  }

  private open(): void {
    this.bOver = true;
    this.buttonOpen.node.active = false;
    this.nodeHammer.active = false;
    this.nodeBefore.active = false;
    this.nodeAfter.active = true;
    game.mgrSound.play(SOUND.crash);
    // Leaves the player a moment to see the open box.
    Timer.callLater(
      0.5,
      () => {
        this.closeDialog();
        this.reward();
      },
      this,
    );
  }
  private reward(): void {
    game.mgrDirector.openDialog('vInertialRewardDialog');
  }
  override onForcedClose(): void {
    if (this.bOver) this.reward();
  }
}
