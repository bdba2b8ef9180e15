import { contains, type Point, type Rect } from './geometry';
import type { Node } from './node';
import { platform } from './platform/platform';
import { TAP_REACH, TOUCH, Touch, type TouchPhase } from './touch';

interface Finger {
  start: Point;
  at: Point;
  strayed: number;
  /** The node that took the touch, its listening ancestors, and root listeners: all hear the rest of it. */
  heard: Node[];
}

/** No finger has this number. */
const BELOW = -1;

/** Beside a button of any size, so much of a thumb's width still means it. */
const MARGIN = 0.2;
/** What is larger than so many thumbs either way is a ground, and none of the things on it. */
const GROUND = 3;

const events: Record<TouchPhase, string> = { began: TOUCH.start, moved: TOUCH.move, ended: TOUCH.end, cancelled: TOUCH.cancel };
const answers = (node: Node): boolean => node.hasListener(TOUCH.start, false) || node.hasListener(TOUCH.end, false);
const listens = (node: Node): boolean => node.blocksTouch || node.isKeyStop || answers(node);

/** The place on a button that is nearest to a finger, if the finger means it: it reaches a thumb's width around its middle, and a little beyond its rim. */
function reachedAt({ x, y, width, height }: Rect, at: Point, thumb: number): Point | null {
  const means = (middle: number, size: number, to: number) => Math.abs(to - middle) <= Math.max(thumb / 2, size / 2 + MARGIN * thumb);
  const inside = (from: number, size: number, to: number) => Math.max(from + 1, Math.min(to, from + size - 1));
  if (!means(x + width / 2, width, at.x) || !means(y + height / 2, height, at.y)) return null;
  return { x: inside(x, width, at.x), y: inside(y, height, at.y) };
}

/**
 * Brings each finger to the topmost node under it. Ancestors that capture hear of it first and can keep it to themselves;
 * then the node itself, then its ancestors, until somebody stops it. Every finger stays with its nodes until it is lifted.
 */
export class TouchRouter {
  private fingers = new Map<number, Finger>();
  private lastAt = Number.NEGATIVE_INFINITY;
  /** Where a finger last touched the screen or left it. */
  lastPlace: Point = { x: 0, y: 0 };
  /** What it touched there. */
  lastTaken: Rect | null = null;
  /** How wide the thumb was that has come down last; 0 for whoever hits what he means. */
  lastThumb = 0;
  /** How often one has come down. */
  taps = 0;

  constructor(private readonly root: Node) {}

  /** Milliseconds since a finger last touched the screen or left it. */
  get idle(): number {
    return platform.ticks() - this.lastAt;
  }

  /** `thumb`: how wide one is on this screen, where buttons may be smaller than that. One that just misses a button means it. */
  began(id: number, at: Point, root = this.root, thumb = 0): void {
    this.taps++;
    this.lastAt = platform.ticks();
    this.lastPlace = at;
    this.lastThumb = thumb;
    if (this.fingers.has(id)) this.cancelled(id);
    const finger: Finger = { start: at, at, strayed: 0, heard: [] };
    this.fingers.set(id, finger);
    const touch = new Touch(id, 'began', at, at, at);
    const path: Node[] = [];
    const under = this.topmost(root, at, path);
    const missed = thumb > 0 ? this.justMissed(path, at, thumb) : null;
    const target = missed ?? under;
    if (missed) path.length = 0;
    for (let up = missed; up; up = up.parent) path.unshift(up);
    touch.target = target;
    this.lastTaken = target?.worldBounds ?? null;
    const chain = target ? path : [this.root];
    for (const node of chain) {
      if (!node.hasListener(TOUCH.start, true)) continue;
      finger.heard.push(node);
      node.emitPhase(TOUCH.start, true, [touch]);
      if (touch.stopped) return;
    }
    for (const node of [...chain].reverse()) {
      if (!node.isValid || !listens(node)) continue;
      if (!finger.heard.includes(node)) finger.heard.push(node);
      node.emitPhase(TOUCH.start, false, [touch]);
      if (touch.stopped) return;
    }
  }

  /** The button nearest to a finger that has come down on the ground beside it, or on a reading that answers nobody. */
  private justMissed(path: readonly Node[], at: Point, thumb: number): Node | null {
    const ground = [...path].reverse().find(answers)?.worldBounds;
    if (path.some(({ isButton }) => isButton) || (ground && Math.min(ground.width, ground.height) < GROUND * thumb)) return null;
    let nearest: Node | null = null;
    let least = Number.POSITIVE_INFINITY;
    const look = (node: Node) => {
      if (!node.activeInHierarchy) return;
      const place = node.isButton ? reachedAt(node.worldBounds, at, thumb) : null;
      const miss = place ? Math.hypot(place.x - at.x, place.y - at.y) : least;
      if (place && miss < least && this.reaches(node, place)) [nearest, least] = [node, miss];
      for (const child of node.orderedChildren) look(child);
    };
    look(this.root);
    return nearest;
  }

  /** A tap on what lies there in `root`, whatever has come up above it. */
  tapIn(root: Node, at: Point): void {
    this.pressIn(root, at)();
  }
  /** The same for a finger that stays there until the answer is called. What it came down on may have changed by then. */
  pressIn(root: Node, at: Point): () => void {
    this.began(BELOW, at, root);
    return () => this.ended(BELOW, at);
  }

  moved(id: number, at: Point): void {
    const finger = this.fingers.get(id);
    if (!finger || (finger.at.x === at.x && finger.at.y === at.y)) return;
    const previous = finger.at;
    finger.at = at;
    finger.strayed = Math.max(finger.strayed, Math.hypot(at.x - finger.start.x, at.y - finger.start.y));
    this.tell(id, finger, 'moved', previous);
  }

  ended(id: number, at: Point): void {
    this.lastAt = platform.ticks();
    this.lastPlace = at;
    this.moved(id, at);
    const finger = this.fingers.get(id);
    if (!finger) return;
    this.fingers.delete(id);
    this.tell(id, finger, 'ended', finger.at);
  }

  cancelled(id: number): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    this.fingers.delete(id);
    this.tell(id, finger, 'cancelled', finger.at);
  }

  cancelAll(): void {
    for (const id of [...this.fingers.keys()]) this.cancelled(id);
  }

  /** From now on the finger belongs to `node` alone: a list that begins to scroll takes it from the cell under it. */
  claim(id: number, node: Node): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    const others = { ...finger, heard: finger.heard.filter((other) => other !== node && other !== this.root) };
    finger.heard = finger.heard.filter((other) => other === node || other === this.root);
    this.tell(id, others, 'cancelled', finger.at);
  }

  /** Whether a touch there would come to this node or to something in it: nothing else lies above. */
  reaches(node: Node, at: Point): boolean {
    return this.under(at).includes(node);
  }
  /** What a touch there would come to, after all in which it lies. */
  under(at: Point): readonly Node[] {
    const path: Node[] = [];
    this.topmost(this.root, at, path);
    return path;
  }

  /** Whether a touch there gets past all that lies above these nodes. What is in them is not asked. */
  comesTo(nodes: readonly Node[], at: Point): boolean {
    const found = this.topmost(this.root, at, [], nodes);
    return found !== null && nodes.includes(found);
  }

  private tell(id: number, finger: Finger, phase: TouchPhase, previous: Point): void {
    for (const node of finger.heard) {
      // One of them may have claimed the finger meanwhile.
      if (!node.isValid || !finger.heard.includes(node)) continue;
      // Each node has a phase of its own: a finger lifted beside a node ends there as a cancelled touch. Where it was held still, the node has moved
      // away below it, as in a window that is still opening, and is meant all the same.
      const bBeside = node !== this.root && (finger.strayed > TAP_REACH || !node.activeInHierarchy) && !node.hitTest(finger.at);
      const own = phase === 'ended' && bBeside ? 'cancelled' : phase;
      const touch = new Touch(id, own, finger.start, previous, finger.at);
      touch.strayed = finger.strayed;
      touch.target = node;
      node.emitPhase(events[own], undefined, [touch]);
    }
  }

  /** Fills `path` from the root to the node that takes the touch. Those of `ground` take each that comes to them. */
  private topmost(node: Node, at: Point, path: Node[], ground?: readonly Node[]): Node | null {
    if (!node.activeInHierarchy) return null;
    if (node.clip && !contains(node.clip, node.toLocal(at))) return null;
    if (ground?.includes(node)) return node;
    path.push(node);
    const children = node.orderedChildren;
    for (let i = children.length - 1; i >= 0; i--) {
      const found = this.topmost(children[i]!, at, path, ground);
      if (found) return found;
    }
    if (listens(node) && node.hitTest(at)) return node;
    path.pop();
    return null;
  }
}
