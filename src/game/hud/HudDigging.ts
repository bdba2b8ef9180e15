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

/** A search under the ground with detector and hoe: see `pieces/digging`. */
export abstract class HudDigging extends HudPart {
  protected abstract readonly ground: DiggingGround;
  /** Often enough for the detector to follow a turning player. */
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
