import { Sprite } from './sprite';

/** A stroke of a finger, from its last place to this one, in the node's own space. `from`: null if the touch begins here. */
export interface Rub {
  x: number;
  y: number;
  from: { x: number; y: number } | null;
}

/**
 * A picture that comes off where a finger rubs it. Only newly rubbed places are taken away from the picture, so that the last rub costs no more than
 * the first.
 * @piece drawing
 */
export class Foil extends Sprite {
  /** Distance from the finger within which the picture comes off. */
  brush = 15;
  readonly rubs: Rub[] = [];
  private last: { x: number; y: number } | null = null;

  rub(x: number, y: number): void {
    this.rubs.push({ x, y, from: this.last });
    this.last = { x, y };
    this.changed();
  }
  /** Called when the finger is lifted, because the next stroke begins at another place. */
  lift(): void {
    this.last = null;
  }
}
