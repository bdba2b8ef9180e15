import { Sprite } from './sprite';

/** Where a finger has been: from the last place to this one, or a touch that begins here. In the node's own space. */
export interface Rub {
  x: number;
  y: number;
  from: { x: number; y: number } | null;
}

/**
 * A picture that can be rubbed off. What is gone stays gone: whoever draws takes away only what is new, however much has been rubbed before.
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
