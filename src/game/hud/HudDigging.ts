import type { Bound } from '@/kit/piece';
import { HudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';

/** A place with things to find under the ground. */
export interface DiggingGround {
  /** Sends a pulse of the detector. */
  detect(): void;
  dig(): void;
  /** Context of the bag for choosing another hoe. */
  hoes: object;
}

/** The screen of a search under the ground, with detector and hoe. Its buttons are in `pieces/digging`. */
export abstract class HudDigging extends HudPart {
  protected abstract readonly ground: DiggingGround;
  /** Seconds: often enough for the detector to follow a player who turns. */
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
