import { Sprite } from './sprite';

/** Where a finger has been: from the last place to this one, or a touch that begins here. In the node's own space. */
export interface Rub {
  x: number;
  y: number;
  from: { x: number; y: number } | null;
}

/**
 * A picture that comes off where a finger rubs it. What is gone stays gone, and only what is new is taken away, so it costs the same at the first
 * and at the last rub.
 * @piece drawing
 */
export class Foil extends Sprite {
  /** How far a finger reaches. */
  brush = 15;
  readonly rubs: Rub[] = [];
  private last: { x: number; y: number } | null = null;

  rub(x: number, y: number): void {
    this.rubs.push({ x, y, from: this.last });
    this.last = { x, y };
    this.changed();
  }
  /** The finger has left: the next one begins elsewhere. */
  lift(): void {
    this.last = null;
  }
}
