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

/** What stays free below it: above it the player stands. */
const RIM = 8;
/** Seconds in which it goes. */
const FADE = 0.25;
/** Seconds of walking after which the player is busy with his day. */
const WALKS = 3;

/**
 * Tells a player who comes back where his life stands: over the street in which he stands, from the moment in which he sees it until he has read it, or
 * goes about his day. Nothing has to be closed; a tap puts it away at once.
 */
export class vSoFar extends view<typeof prefab, { tell(): readonly string[] }>() {
  private seen = 0;
  private walked = 0;
  private lasts = 0;
  /** Of the last frame, in seconds: slow machines draw few of them, and nobody reads more slowly there. */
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
    // Some of what he has done is counted again as the town opens.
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
    // A player who opens a screen has read enough.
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
