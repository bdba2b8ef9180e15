import type { Point } from './geometry';
import type { Node } from './node';

export type TouchPhase = 'began' | 'moved' | 'ended' | 'cancelled';

/** How far a finger may stray and still mean a tap, in design units. */
export const TAP_REACH = 12;

/** One step of one finger. All listeners get the same object. */
export class Touch {
  target: Node | null = null;
  stopped = false;
  /** The farthest this finger has been from its start. */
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
  /** A tap: the finger was lifted near the place where it came down. */
  isClick(): boolean {
    return this.name === 'ended' && this.strayed <= TAP_REACH;
  }
  /** World point: design units from the lower left corner of the screen. */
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

/** Names of the events that nodes hear. A touch that began on a node stays with it; lifted elsewhere it is cancelled. */
export const TOUCH = { start: 'touch-start', move: 'touch-move', end: 'touch-end', cancel: 'touch-cancel' } as const;
/** The engine itself tells where the mouse goes while no button is down, and how far its wheel turns. */
export const MOUSE = { move: 'mouse-move', wheel: 'mouse-wheel', down: 'mouse-down' } as const;
