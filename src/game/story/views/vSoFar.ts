import { engine } from '@/engine/engine';
import { platform } from '@/engine/platform/platform';
import { GameController } from '@/world/control/GameController';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { catchLateTap } from '@/zvframework/view/lateTap';
import { view } from '@/zvframework/view/view';
import { readingTime } from '../readingTime';
import type prefab from './vSoFar.prefab';

/** Design units that stay free below the summary. The player's figure stands above it. */
const RIM = 8;
/** Seconds in which the summary fades out. */
const FADE = 0.25;
/** Seconds of walking after which the summary disappears, because the player is busy. */
const WALKS = 3;

/**
 * Tells a player who comes back where their life stands, over the street, until they have read it or are busy with something else. It needs no
 * closing; a tap removes it at once.
 */
export class vSoFar extends view<typeof prefab, { tell(): readonly string[] }>() {
  private seen = 0;
  private walked = 0;
  private lasts = 0;
  /** Clock at the last frame, in seconds. It counts real time, because slow machines draw fewer frames, but nobody reads more slowly there. */
  private now = 0;
  private bInStreet = false;

  override onLoad(): void {
    super.onLoad();
    MsgHandler.registerListeners(this, { MSG_WARP_SCENE_START: () => this.destroy(), MSG_WARP_SCENE_COMPLETED: this.arrive });
  }
  override onResourceLoaded(): void {
    this.fill();
    this.now = platform.ticks() / 1000;
    registerTouchHandler(this.nodeResource, () => {
      catchLateTap();
      this.destroy();
    });
  }
  private arrive(): void {
    this.bInStreet = true;
    // Some numbers in the lines are counted again when the town opens.
    if (this.isResourceLoaded()) this.fill();
  }
  private fill(): void {
    const lines = this.context.tell();
    for (const [i, label] of [
      this.labelWho,
      this.labelLast,
      this.labelLiving,
      this.labelNext,
      this.labelOwed,
      this.labelWhy,
      this.labelGrace,
    ].entries()) {
      label.string = lines[i] ?? '';
      label.node.active = label.string !== '';
    }
    this.setPosition(0, this.nodeResource!.height / 2 + RIM - engine.height / 2);
    this.lasts = readingTime(lines.join(''));
  }
  override update(): void {
    if (!this.isResourceLoaded()) return;
    const passed = platform.ticks() / 1000 - this.now;
    this.now += passed;
    if (!this.bInStreet) return;
    // A player who opens a dialog has read enough.
    if (DialogBase.hasDialogExists()) {
      this.destroy();
      return;
    }
    if (GameController.ins?.role?.isWalking) this.walked += passed;
    this.seen += passed;
    if (this.walked >= WALKS) this.lasts = Math.min(this.lasts, this.seen + FADE);
    this.opacity = 255 * Math.max(0, Math.min(1, (this.lasts - this.seen) / FADE));
    if (this.seen >= this.lasts) this.destroy();
  }
}
