import type { Point } from './geometry';
import type { Node } from './node';

export type TouchPhase = 'began' | 'moved' | 'ended' | 'cancelled';

/** Design units that a finger may stray and still mean a tap. */
export const TAP_REACH = 12;

/** One event of one finger. */
export class Touch {
  target: Node | null = null;
  stopped = false;
  /** The farthest distance of this finger from the place where it came down. */
  strayed = 0;

  constructor(
    readonly id: number,
    public name: TouchPhase,
    private readonly start: Point,
    private readonly previous: Point,
    private readonly at: Point,
  ) {}

  get bBegin(): boolean {
    return this.name === 'began';
  }
  get bMove(): boolean {
    return this.name === 'moved';
  }
  get bEnded(): boolean {
    return this.name === 'ended';
  }
  get bCancled(): boolean {
    return this.name === 'cancelled';
  }
  /** Whether this was a tap: the finger was lifted near the place where it came down. */
  isClick(): boolean {
    return this.name === 'ended' && this.strayed <= TAP_REACH;
  }
  /** Point in world space: design units from the lower left corner of the screen. */
  getLocation(): Point {
    return this.at;
  }
  getStartLocation(): Point {
    return this.start;
  }
  getDeltaX(): number {
    return this.at.x - this.previous.x;
  }
  getDeltaY(): number {
    return this.at.y - this.previous.y;
  }
  getID(): number {
    return this.id;
  }
  stopPropagation(): void {
    this.stopped = true;
  }
}

/** Touch events of nodes. A touch that began on a node stays with it. If the finger is lifted elsewhere, the touch is cancelled. */
export const TOUCH = { start: 'touch-start', move: 'touch-move', end: 'touch-end', cancel: 'touch-cancel' } as const;
/** Mouse events of the engine. `move`: the mouse moves while no button is down. `wheel`: how far the wheel was turned, in design units. */
export const MOUSE = { move: 'mouse-move', wheel: 'mouse-wheel', down: 'mouse-down' } as const;
