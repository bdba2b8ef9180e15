import { contains, type Point, type Rect } from './geometry';
import type { Node } from './node';
import { platform } from './platform/platform';
import { TAP_REACH, TOUCH, Touch, type TouchPhase } from './touch';

interface Finger {
  start: Point;
  at: Point;
  strayed: number;
  /** The node that took the touch, its listening ancestors, and listeners at the root. All of them get the rest of the touch. */
  heard: Node[];
}

/** Id of touches that the game makes itself. No finger has it. */
const GAME_TOUCH = -1;

/** Part of a thumb's width beside a button of any size where a touch still means the button. */
const MARGIN = 0.2;
/** A node with both sides longer than this many thumbs is a ground, and not one of the things on it. */
const GROUND_THUMBS = 3;

const events: Record<TouchPhase, string> = { began: TOUCH.start, moved: TOUCH.move, ended: TOUCH.end, cancelled: TOUCH.cancel };
const answers = (node: Node): boolean => node.hasListener(TOUCH.start, false) || node.hasListener(TOUCH.end, false);
const listens = (node: Node): boolean => node.blocksTouch || node.isKeyStop || answers(node);

/**
 * Returns the place on a button that is nearest to a finger; null if the finger doesn't mean the button. A button reaches a thumb's width around its
 * middle, and a little beyond its edge.
 */
function reachedAt({ x, y, width, height }: Rect, at: Point, thumb: number): Point | null {
  const means = (middle: number, size: number, to: number) => Math.abs(to - middle) <= Math.max(thumb / 2, size / 2 + MARGIN * thumb);
  const inside = (from: number, size: number, to: number) => Math.max(from + 1, Math.min(to, from + size - 1));
  if (!means(x + width / 2, width, at.x) || !means(y + height / 2, height, at.y)) return null;
  return { x: inside(x, width, at.x), y: inside(y, height, at.y) };
}

/**
 * Passes each touch to the topmost node under the finger. Ancestors that capture get it first, and can keep it to themselves; then the node itself;
 * then its ancestors, until one of them stops it. A finger stays with its nodes until it is lifted.
 */
export class TouchRouter {
  private fingers = new Map<number, Finger>();
  private lastAt = Number.NEGATIVE_INFINITY;
  /** Where a finger last touched the screen or left it. */
  lastPlace: Point = { x: 0, y: 0 };
  /** Area of the node that took this touch; null if there was none. */
  lastTaken: Rect | null = null;
  /** Width of the thumb that touched last; 0 for a pointer that hits exactly. */
  lastThumb = 0;
  /** Touches so far. */
  taps = 0;

  constructor(private readonly root: Node) {}

  /** Milliseconds since a finger last touched the screen or left it. */
  get idle(): number {
    return platform.ticks() - this.lastAt;
  }

  /**
   * Called when a finger comes down. `thumb`: its width on screens where buttons may be smaller than that. A thumb that just misses a button then
   * means it.
   */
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

  /**
   * Returns the button that a thumb has just missed, if it came down on the ground beside it or on a text that takes no touches. The nearest one
   * counts.
   */
  private justMissed(path: readonly Node[], at: Point, thumb: number): Node | null {
    const ground = [...path].reverse().find(answers)?.worldBounds;
    if (path.some(({ isButton }) => isButton) || (ground && Math.min(ground.width, ground.height) < GROUND_THUMBS * thumb)) return null;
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

  /** Taps the node at this place in `root`, whatever has appeared above it. */
  tapIn(root: Node, at: Point): void {
    this.pressIn(root, at)();
  }
  /** Presses the node at this place in `root`. The finger is lifted when the returned function is called, and another node may lie there by then. */
  pressIn(root: Node, at: Point): () => void {
    this.began(GAME_TOUCH, at, root);
    return () => this.ended(GAME_TOUCH, at);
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

  /** Gives a finger to `node` alone, such as when a list begins to scroll and takes it from the cell under it. */
  claim(id: number, node: Node): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    const others = { ...finger, heard: finger.heard.filter((other) => other !== node && other !== this.root) };
    finger.heard = finger.heard.filter((other) => other === node || other === this.root);
    this.tell(id, others, 'cancelled', finger.at);
  }

  /** Whether a touch there would reach this node or something in it, because nothing else lies above. */
  reaches(node: Node, at: Point): boolean {
    return this.under(at).includes(node);
  }
  /** Returns the node that a touch there would reach, as the last one after all its ancestors. */
  under(at: Point): readonly Node[] {
    const path: Node[] = [];
    this.topmost(this.root, at, path);
    return path;
  }

  /** Whether a touch there gets past everything that lies above these nodes. What is in them doesn't matter. */
  comesTo(nodes: readonly Node[], at: Point): boolean {
    const found = this.topmost(this.root, at, [], nodes);
    return found !== null && nodes.includes(found);
  }

  private tell(id: number, finger: Finger, phase: TouchPhase, previous: Point): void {
    for (const node of finger.heard) {
      // A listener may have claimed the finger meanwhile.
      if (!node.isValid || !finger.heard.includes(node)) continue;
      // Each node has a phase of its own: if the finger is lifted beside a node, the touch is cancelled there. A finger that was held still is
      // different: the node has moved away under it, as in a dialog that is still opening, and the touch counts.
      const bBeside = node !== this.root && (finger.strayed > TAP_REACH || !node.activeInHierarchy) && !node.hitTest(finger.at);
      const own = phase === 'ended' && bBeside ? 'cancelled' : phase;
      const touch = new Touch(id, own, finger.start, previous, finger.at);
      touch.strayed = finger.strayed;
      touch.target = node;
      node.emitPhase(events[own], undefined, [touch]);
    }
  }

  /** Returns the node that takes the touch, and fills `path` from the root down to it. Nodes of `ground` take every touch that reaches them. */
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
