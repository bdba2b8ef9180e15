import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import type { Bound } from '@/kit/piece';
import { ViewBase } from '@/zvframework/view/ViewBase';

/**
 * A part of the screen over the town that is shown only in one situation, such as on a field or in a job. `hudParts` says when. It is made when it is
 * first needed, and isn't updated while it is hidden.
 */
export class HudPart extends ViewBase {
  /** Seconds between two refreshes; 0 for every frame, even while the page is hidden. */
  protected readonly every: number = 0.3;
  private waited = Number.POSITIVE_INFINITY;

  /** Shows the part, or hides it when its situation is over. */
  setShown(on: boolean): void {
    if (on === this.active) return;
    this.active = on;
    this.waited = Number.POSITIVE_INFINITY;
    if (!on && this.isResourceLoaded()) this.leave();
  }

  override update(dt: number): void {
    this.waited += dt;
    const isDue = this.waited >= this.every && (engine.bWatched || this.every === 0);
    if (!isDue || !this.isResourceLoaded()) return;
    this.waited = 0;
    this.refresh();
  }
  /** Nodes over the street that speech bubbles keep away from. */
  get signs(): readonly Node[] {
    return [];
  }
  /** Shows the current state. */
  protected refresh(): void {}
  /** Called when the situation is over. Resets what the next one must not see. */
  protected leave(): void {}
}

/** Base class of a part with a prefab: `class vHudFarm extends hudPart<typeof prefab>() { … }`. */
export const hudPart = <P>() => HudPart as unknown as new () => HudPart & Bound<P>;
