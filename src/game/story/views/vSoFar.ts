import { engine } from '@/engine/engine';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import { readingTime } from '../readingTime';
import type prefab from './vSoFar.prefab';

/** From the lower edge of the screen to its middle. */
const HEIGHT = 74;
/** Seconds in which it comes and goes. */
const FADE = 0.25;

/**
 * Where his life stands, for who comes back to it: already on the road into town, where there is nothing else to do, and then over the street
 * until it has been read. Nothing has to be closed, and touches go through it.
 */
export class vSoFar extends view<typeof prefab, { tell(): readonly string[] }>() {
  private seen = 0;
  private lasts = 0;

  override onResourceLoaded(): void {
    this.fill();
    this.setPosition(0, HEIGHT - engine.height / 2);
    this.opacity = 0;
    // Some of what he has done is counted again as the town opens.
    MsgHandler.registerListeners(this, { MSG_WARP_SCENE_START: () => this.destroy(), MSG_WARP_SCENE_COMPLETED: this.fill });
  }
  private fill(): void {
    const lines = this.context.tell();
    for (const [i, label] of [this.labelWho, this.labelLast, this.labelNext].entries()) label.string = lines[i] ?? '';
    this.lasts = readingTime(lines.join(''));
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    // What he opens himself lies over the street, and not under these words.
    if (DialogBase.hasDialogExists()) {
      this.opacity = 0;
      return;
    }
    this.seen += dt;
    this.opacity = 255 * Math.max(0, Math.min(1, this.seen / FADE, (this.lasts - this.seen) / FADE));
    if (this.seen >= this.lasts) this.destroy();
  }
}
