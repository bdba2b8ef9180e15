import { Component } from '@/engine/component';
import type { Collider } from '@/engine/physics/collider';
import type { Contact } from '@/engine/physics/collisions';

/** Speed of the door while melons push it: 190 units in 35 seconds. */
const SPEED = 190 / 35;
export const SHIELD = { start: -177, end: -368 } as const;

/** The door. It gives way as long as a melon leans on it, and never comes back. */
export class SmallGame01Shield extends Component {
  private readonly leaning = new Set<Collider>();

  get bMoving(): boolean {
    return this.leaning.size > 0;
  }
  onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.name === 'stone') this.leaning.add(other);
  }
  onEndContact(_contact: Contact, _self: Collider, other: Collider): void {
    this.leaning.delete(other);
  }
  /** Moves the door by a step in the game's own time. */
  step(dt: number): void {
    if (this.bMoving) this.node.x = Math.max(SHIELD.end, Math.min(SHIELD.start, this.node.x - SPEED * dt));
  }
}
