import { Component } from '../component';
import { engine } from '../engine';
import { boundsOf, overlaps, type Point, type Rect } from '../geometry';
import type { Node } from '../node';
import type { Collider } from './collider';
import { groundOf, Place } from './place';
import { moved, type Shape, shapesMeet } from './shape';

/** A contact of two solid colliders. */
export interface Contact {
  /** The first point of contact, in world space. */
  point: Point;
}

/** Calls that a component can implement. `self` is the collider on its own node. `other` still has its node's name after that node was destroyed. */
export interface ContactListener {
  /** For colliders that aren't solid: called when an overlap begins, in each pass while it lasts, and when it ends. */
  onCollisionEnter?(other: Collider, self: Collider): void;
  onCollisionStay?(other: Collider, self: Collider): void;
  onCollisionExit?(other: Collider, self: Collider): void;
  /** For solid colliders: called when a contact begins, in each pass while it lasts, and when it ends. */
  onBeginContact?(contact: Contact, self: Collider, other: Collider): void;
  onStayContact?(contact: Contact, self: Collider, other: Collider): void;
  onEndContact?(contact: Contact, self: Collider, other: Collider): void;
}

/** Calls all components of the collider's node. A destroyed node has none. */
export function tell(collider: Collider, call: (listener: ContactListener) => void): void {
  for (const component of collider.node.getComponents(Component)) if (component.isValid) call(component as ContactListener);
}

export const pairKey = (a: Collider, b: Collider): number => Math.min(a.id, b.id) * 2 ** 26 + Math.max(a.id, b.id);

interface Entry {
  collider: Collider;
  ground: Node;
  place: Place;
  /** The collider as last measured. `outline`: in the node's space. `shapes`, `box`: in the space of its ground. */
  outline: readonly Shape[] | null;
  shapes: Shape[];
  box: Rect;
  /** Whether the collider has moved, or has another outline, since the last pass. */
  bChanged: boolean;
}

/** Contacts without bodies: colliders that only tell each other that they overlap. */
class Collisions {
  enabled = true;
  private readonly entries = new Map<Collider, Entry>();
  private readonly pairs = new Map<number, [Collider, Collider]>();
  /** Contacts that ended because one side was removed. They are reported in the next pass. */
  private ended: [Collider, Collider][] = [];

  add(collider: Collider): void {
    this.entries.set(collider, {
      collider,
      ground: groundOf(collider.node),
      place: new Place(collider.node),
      outline: null,
      shapes: [],
      box: { x: 0, y: 0, width: 0, height: 0 },
      bChanged: true,
    });
  }
  remove(collider: Collider): void {
    this.entries.delete(collider);
    for (const [key, pair] of this.pairs) {
      if (!pair.includes(collider)) continue;
      this.pairs.delete(key);
      this.ended.push(pair);
    }
  }

  pass(): void {
    if (!this.enabled) return;
    const ended = this.ended;
    this.ended = [];
    const touching = this.find();
    for (const [key, pair] of this.pairs) {
      if (touching.has(key)) continue;
      this.pairs.delete(key);
      ended.push(pair);
    }
    for (const [a, b] of ended) {
      tell(a, (listener) => listener.onCollisionExit?.(b, a));
      tell(b, (listener) => listener.onCollisionExit?.(a, b));
    }
    for (const [key, pair] of touching) {
      const [a, b] = pair;
      const known = this.pairs.has(key);
      // A listener of an earlier contact may have removed one of the two colliders.
      if (!this.entries.has(a) || !this.entries.has(b)) continue;
      if (!known) this.pairs.set(key, pair);
      const say = known ? 'onCollisionStay' : 'onCollisionEnter';
      tell(a, (listener) => listener[say]?.(b, a));
      tell(b, (listener) => listener[say]?.(a, b));
    }
  }

  private find(): Map<number, [Collider, Collider]> {
    const touching = new Map<number, [Collider, Collider]>();
    if (this.entries.size < 2) return touching;
    const sorted = [...this.entries.values()];
    for (const entry of sorted) this.measure(entry);
    sorted.sort((a, b) => a.box.x - b.box.x || a.collider.id - b.collider.id);
    for (const [i, a] of sorted.entries()) {
      for (let j = i + 1; j < sorted.length; j++) {
        const b = sorted[j]!;
        if (b.box.x >= a.box.x + a.box.width) break;
        if (a.ground !== b.ground || a.collider.node === b.collider.node || !overlaps(a.box, b.box)) continue;
        const key = pairKey(a.collider, b.collider);
        const bMeet = a.bChanged || b.bChanged ? a.shapes.some((shape) => b.shapes.some((other) => shapesMeet(shape, other))) : this.pairs.has(key);
        if (bMeet) touching.set(key, [a.collider, b.collider]);
      }
    }
    return touching;
  }

  /** Measures where a collider is now. Most stand still, and keep their shapes. */
  private measure(entry: Entry): void {
    const { shapes: outline } = entry.collider;
    const bMoved = entry.place.look();
    entry.bChanged = bMoved || outline !== entry.outline;
    if (!entry.bChanged) return;
    entry.outline = outline;
    entry.shapes = outline.map((shape) => moved(shape, entry.place.matrix));
    const corners: Point[] = [];
    for (const shape of entry.shapes) {
      if ('points' in shape) corners.push(...shape.points);
      else {
        const { x, y } = shape.centre;
        corners.push({ x: x - shape.radius, y: y - shape.radius }, { x: x + shape.radius, y: y + shape.radius });
      }
    }
    entry.box = boundsOf(corners);
  }
}

export const collisions = new Collisions();

engine.addMover('collisions', () => collisions.pass());
