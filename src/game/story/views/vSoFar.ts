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

/** From the lower edge of the screen to its middle. */
const HEIGHT = 112;
/** What stays free below it. */
const RIM = 8;
/** Seconds in which it comes and goes. */
const FADE = 0.25;
/** Seconds of walking after which the player is busy with his day. */
const WALKS = 3;

/**
 * Tells a player who comes back where his life stands: already on the road into town, where there is nothing else to do, and then over the street
 * until it has been read, or he goes about his day. Nothing has to be closed; a tap puts it away at once.
 */
export class vSoFar extends view<typeof prefab, { tell(): readonly string[] }>() {
  private seen = 0;
  private walked = 0;
  private lasts = 0;
  /** Of the last frame, in seconds: slow machines draw few of them, and nobody reads more slowly there. */
  private now = 0;
  private bInStreet = false;

  override onResourceLoaded(): void {
    this.fill();
    this.opacity = 0;
    this.now = platform.ticks() / 1000;
    registerTouchHandler(this.nodeResource, () => {
      catchLateTap();
      this.destroy();
    });
    // Some of what he has done is counted again as the town opens.
    MsgHandler.registerListeners(this, { MSG_WARP_SCENE_START: () => this.destroy(), MSG_WARP_SCENE_COMPLETED: this.fill });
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
    this.setPosition(0, Math.max(HEIGHT, this.nodeResource!.height / 2 + RIM) - engine.height / 2);
    this.lasts = readingTime(lines.join(''));
  }
  override update(): void {
    if (!this.isResourceLoaded()) return;
    const passed = platform.ticks() / 1000 - this.now;
    this.now += passed;
    // Behind a screen it is neither seen nor touched.
    this.nodeResource!.active = !DialogBase.hasDialogExists();
    if (!this.nodeResource!.active) {
      this.opacity = 0;
      // A player who opens a screen has read enough.
      if (this.bInStreet) this.destroy();
      return;
    }
    const role = GameController.ins?.role;
    this.bInStreet = role !== undefined && role !== null;
    if (role?.isWalking) this.walked += passed;
    this.seen += passed;
    if (this.walked >= WALKS) this.lasts = Math.min(this.lasts, this.seen + FADE);
    this.opacity = 255 * Math.max(0, Math.min(1, this.seen / FADE, (this.lasts - this.seen) / FADE));
    if (this.seen >= this.lasts) this.destroy();
  }
}
