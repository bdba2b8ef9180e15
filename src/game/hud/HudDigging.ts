import type { Bound } from '@/kit/piece';
import { HudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';

/** Where somebody looks for something under the ground. */
export interface DiggingGround {
  /** A pulse of the detector. */
  detect(): void;
  dig(): void;
  /** With what the bag is opened to choose another hoe. */
  hoes: object;
}

/** A hunt under the ground, with detector and hoe: see `pieces/digging`. */
export abstract class HudDigging extends HudPart {
  protected abstract readonly ground: DiggingGround;
  /** Detectors must keep up with whoever turns. */
  protected override readonly every: number = 0.1;

  onTouchButtonDig(): void {
    this.ground.dig();
  }
  onTouchButtonDetector(): void {
    this.ground.detect();
  }
  onTouchButtonChangeHoe(): void {
    game.mgrDirector.openDialog('vBagDialog', { ...this.ground.hoes });
  }
}
export const hudDigging = <P>() => HudDigging as unknown as abstract new () => HudDigging & Bound<P>;
