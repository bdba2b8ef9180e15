import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import type { Bound } from '@/kit/piece';
import { ViewBase } from '@/zvframework/view/ViewBase';

/**
 * A part of the screen over the town that belongs to one situation: fields, a hole in the ground, a job. `hudParts` says when it is there. It is
 * made when it is first needed, and has no turns while it is hidden.
 */
export class HudPart extends ViewBase {
  /** Seconds between two looks at what has changed; 0: each frame, also while nobody looks. */
  protected readonly every: number = 0.3;
  private waited = Number.POSITIVE_INFINITY;

  /** The situation goes on, or is over. */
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
  /** What of it hangs over the street: words there keep away from it. */
  get signs(): readonly Node[] {
    return [];
  }
  /** Brings what it shows up to date. */
  protected refresh(): void {}
  /** The situation is over: the next one begins anew. */
  protected leave(): void {}
}

/** The base of a part with its prefab: `class vHudFarm extends hudPart<typeof prefab>() { … }`. */
export const hudPart = <P>() => HudPart as unknown as new () => HudPart & Bound<P>;
