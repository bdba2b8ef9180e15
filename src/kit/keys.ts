import { Dragging } from '@/engine/dragging';
import { engine, FRAME } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { Slider } from '@/engine/slider';
import { MOUSE, TOUCH, Touch } from '@/engine/touch';
import { Visual } from '@/engine/visual';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { touchHandlerOf } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { isKeyLate } from '@/zvframework/view/lateTap';
import { isWayOut, tapWayOut } from '@/zvframework/view/wayOut';
import { color } from './style';
import { bubble, say } from './words';

/** No finger has this number. */
const KEY = -1;
/** They press; in the street the large button hears them. The second one is also played with, and the third steers cars. */
const PRESSING: readonly string[] = ['enter', ' ', 'e'];
const up = { x: 0, y: 1 };
const down = { x: 0, y: -1 };
const left = { x: -1, y: 0 };
const right = { x: 1, y: 0 };
const DIRECTIONS: Record<string, Point> = { arrowup: up, w: up, arrowdown: down, s: down, arrowleft: left, a: left, arrowright: right, d: right };
/** The layers of the director lie below. */
const ABOVE_ALL = 3;
/** What is larger either way is a ground, and nothing on it. */
const GROUND = 230;
/** An answer is words in a line: so much wider than high. */
const LINE = 2.8;
/** Where a finger may find a button on which others lie, as shares of its size. */
const PLACES = [
  [0.5, 0.5],
  [0.5, 0.15],
  [0.5, 0.85],
  [0.12, 0.5],
  [0.88, 0.5],
] as const;
/** Milliseconds from one look at the answers to the next. */
const LOOK = 200;
/** Milliseconds in which somebody who reads with a key may press it once more than there was to read. */
export const READS_ON = 3000;
/** Buttons beside each other may overlap by so much. */
const OVERLAP = 12;
/** How far the number of an answer stands off its edge. */
const BESIDE = 5;
/** How far the mark stands off, how round it is, and how many bends make a corner. */
const [AIR, CORNER, BENDS] = [5, 12, 5] as const;

/** What a key can press, and where a finger would. */
interface Target {
  node: Node;
  at: Point;
  rect: Rect;
}

const top = (): DialogBase | undefined => DialogBase.opened.at(-1);
const isIn = (node: Node | null, root: Node): boolean => node === root || (node !== null && isIn(node.parent, root));

const isSeen = (node: Node): boolean => node.active && (node.getComponent(Visual) !== null || node.children.some(isSeen));
/** Whether it does something when it is touched, and is no ground, list, stick or slider. */
function answers(node: Node): boolean {
  if (node.isButton || node.isKeyStop) return true;
  if (node.blocksTouch || !(node.hasListener(TOUCH.start, false) || node.hasListener(TOUCH.end, false))) return false;
  const { width, height } = node.worldBounds;
  return Math.min(width, height) < GROUND && !node.getComponent(Slider) && isSeen(node);
}
function targetOf(node: Node): Target | undefined {
  const rect = node.worldBounds;
  for (const [x, y] of PLACES) {
    const at = { x: rect.x + x * rect.width, y: rect.y + y * rect.height };
    const bSeen = at.x > 0 && at.y > 0 && at.x < engine.width && at.y < engine.height;
    if (bSeen && engine.touches.under(at).findLast(answers) === node) return { node, at, rect };
  }
  return undefined;
}
/** All that a finger reaches on the top screen, as one reads, and behind it where it has no shade. Who and what lies in the street is no button. */
function targets(): Target[] {
  const found: Target[] = [];
  const screen = top();
  const look = (node: Node): void => {
    if (!node.activeInHierarchy || (node.isGround && !(screen && isIn(node, screen)))) return;
    const target = answers(node) ? targetOf(node) : undefined;
    if (target) found.push(target);
    node.orderedChildren.forEach(look);
  };
  look(screen?.layerShadow ? screen : engine.scene);
  const line = ({ rect }: Target) => Math.round((rect.y + rect.height / 2) / 24);
  return found.sort((a, b) => line(b) - line(a) || a.rect.x - b.rect.x);
}
/** Those of the same size that take the most room: the goods in a shop. */
function largest(all: readonly Target[]): Target[] {
  const groups = new Map<string, Target[]>();
  for (const target of all) {
    const { width, height } = target.rect;
    const size = `${Math.round(width / 4)} ${Math.round(height / 4)}`;
    if (!isWayOut(target.node)) groups.set(size, [...(groups.get(size) ?? []), target]);
  }
  const area = (group: readonly Target[]) => group.length * group[0]!.rect.width * group[0]!.rect.height;
  return [...groups.values()].sort((a, b) => area(b) - area(a))[0] ?? [];
}
const wordsOn = (node: Node): string => node.getComponent(Label)?.string || (node.children.map(wordsOn).find(Boolean) ?? '');
/** Words in lines: what he can answer. Where they are prices, or each says the same, such as 购买, nobody buys by a number. */
function listed(all: readonly Target[]): Target[] {
  const lines = largest(all.filter(({ rect }) => rect.width >= LINE * rect.height));
  const says = new Set(lines.map(({ node }) => wordsOn(node)));
  return says.size === lines.length && ![...says].some((words) => /^\d/.test(words)) ? lines : [];
}
const shining = (all: readonly Target[]): Target[] => all.filter(({ node }) => node.getComponent(ScleableButton)?.bShines);
/** What needs no mark: the button that shines, or the only answer where no way leads out. */
function meant(all: readonly Target[]): Target | undefined {
  const main = shining(all);
  if (main.length > 0) return main.length === 1 ? main[0] : undefined;
  const choice = listed(all);
  return choice.length === 1 && !all.some(({ node }) => isWayOut(node)) ? choice[0] : undefined;
}
/** Whether the screen has a game that is steered with keys. */
const isPlayed = (screen: DialogBase): boolean =>
  MsgHandler.ownersOf('MSG_ON_KEY_DOWN').some((owner) => isIn(owner instanceof Node ? owner : ((owner as { node?: Node }).node ?? null), screen));

/**
 * Keys answer whatever is on top, as a finger would: each is a tap where a finger reaches the same button, so whatever lies over it is in the way.
 * Enter, space and E press what is marked, or else what is meant anyway, or tap the ground of a screen that is read on by it. The arrows, WASD and tab
 * move the mark, digits choose among answers, escape leaves. Nobody has to do anything for it.
 */
class Keys {
  /** Off as soon as a finger or the mouse comes: whoever has no keyboard sees nothing of all this. */
  private bUsed = false;
  private marked: Node | null = null;
  /** On which screen: in the street, or over a window that comes up, nobody means it any more. */
  private on: DialogBase | undefined;
  private readonly layer = new Node('keys');
  private readonly frame = new Node('keyMark');
  private readonly tags: Node[] = [];
  private choice: Target[] = [];
  private lookedAt = 0;
  /** Where a key presses now. */
  private finger: Point | null = null;
  /** When a key has last read on. */
  private readAt = Number.NEGATIVE_INFINITY;
  /** A list moves first; a frame later there may be something to go to. */
  private onward: (() => void) | null = null;

  listen(): void {
    const outline = this.frame.addComponent(Graphics);
    engine.canvas.addChild(this.layer, ABOVE_ALL);
    this.layer.addChild(this.frame).active = false;
    this.frame.on('size-changed', () => {
      const { width, height } = this.frame;
      // Round at its corners.
      const points = Array.from({ length: 4 * BENDS }, (_, i) => {
        const turn = (Math.PI / 2) * (Math.floor(i / BENDS) + (i % BENDS) / (BENDS - 1));
        const [x, y] = [Math.cos(turn), Math.sin(turn)];
        const [right, top] = [i < BENDS || i >= 3 * BENDS ? 1 : -1, i < 2 * BENDS ? 1 : -1];
        return { x: right * (width / 2 - CORNER) + CORNER * x, y: top * (height / 2 - CORNER) + CORNER * y };
      });
      outline.clear();
      for (const [lineWidth, strokeColor] of [
        [8, color.white],
        [4, color.tomato],
      ] as const) {
        Object.assign(outline, { lineWidth, strokeColor });
        outline.polygon(points).stroke();
      }
    });
    engine.on(FRAME.keyDown, (key: string, event?: KeyboardEvent) => this.press(key, event), this);
    engine.on(FRAME.keyHeld, (key: string) => this.go(key), this);
    engine.on(FRAME.keyUp, () => this.lift(), this);
    engine.on(FRAME.beforeDraw, () => this.show(), this);
    engine.scene.on(TOUCH.start, (touch: Touch) => this.rest(touch), this, true);
  }
  /** Whether the key that goes down now is for what is marked, and nothing else. */
  get bTaken(): boolean {
    return this.finger !== null || this.frame.active;
  }

  private rest(touch: Touch): void {
    if (touch.id === KEY) return;
    this.bUsed = false;
    this.mark(undefined);
  }

  private press(key: string, event?: KeyboardEvent): void {
    if (event?.ctrlKey || event?.altKey || event?.metaKey) return;
    this.bUsed = true;
    if (key === 'escape') tapWayOut();
    else if (PRESSING.includes(key)) this.tap(key);
    else if (/^[1-9]$/.test(key)) this.choose(Number(key));
    else if (key === 'tab') this.step(event?.shiftKey ? -1 : 1);
    else this.go(key);
  }

  private tap(key: string): void {
    const screen = top();
    const bPlayed = screen !== undefined && isPlayed(screen);
    if (key !== 'enter' && (screen?.bPlaysWithSpace || (key === 'e' && bPlayed))) return;
    const marked = this.frame.active && this.marked ? targetOf(this.marked) : undefined;
    if (marked) {
      // He goes where he has sent himself, and speaks with the same key when he is there.
      if (this.touch(marked) && !screen) this.mark(undefined);
      return;
    }
    // In the street the large button hears it.
    if (!screen) return;
    const all = targets();
    // In a game the same key may do something else.
    const target = bPlayed && shining(all).length === 0 ? undefined : meant(all);
    if (target) {
      if (this.isReading(all)) this.readAt = Number.NEGATIVE_INFINITY;
      else this.touch(target);
      return;
    }
    // Whoever taps to hear on chooses no answer unread: it wants its number, or the mark.
    if ((!bPlayed && this.readOn(screen)) || listed(all).length > 1) return;
    if (all.length === 1 && !isWayOut(all[0]!.node)) this.touch(all[0]!);
    else if (!bPlayed && !isKeyLate()) this.mark(first(all));
  }
  /** The button that shines, for whoever finds nothing else to do with the key. */
  tapShining(): void {
    const target = meant(targets());
    if (target) this.touch(target);
  }
  /** Nothing is pressed that has only just come up, nor as long as somebody drums. A key that stays down is a finger that stays, as on + and −. */
  private touch({ at }: Target): boolean {
    if (isKeyLate()) return false;
    this.readAt = Number.NEGATIVE_INFINITY;
    this.finger = at;
    engine.touches.began(KEY, at);
    return true;
  }
  private lift(): void {
    if (this.finger) engine.touches.ended(KEY, this.finger);
    this.finger = null;
  }
  /** Talks and words on a dark screen go on by a tap anywhere. */
  private readOn({ nodeResource }: DialogBase): boolean {
    const tapped = nodeResource && touchHandlerOf(nodeResource);
    const at = engine.touches.lastPlace;
    tapped?.(new Touch(KEY, 'ended', at, at, at));
    if (tapped) this.readAt = platform.ticks();
    return tapped !== undefined;
  }
  /** Whether a question has come up for somebody who still reads: the press that was to read on answers none, and pays nothing. */
  private isReading(all: readonly Target[]): boolean {
    return platform.ticks() - this.readAt < READS_ON && all.filter(({ node }) => !isWayOut(node)).length > 1;
  }

  private choose(number: number): void {
    const all = top() ? targets() : [];
    const choice = meant(all) ? [] : listed(all);
    if (choice.length > 1 && choice[number - 1]) this.touch(choice[number - 1]!);
  }

  // ——— the mark

  private mark(target: Target | undefined): void {
    this.marked = target?.node ?? null;
    this.on = top();
    this.show();
  }
  private step(by: 1 | -1): void {
    const all = targets();
    const now = all.findIndex(({ node }) => node === this.marked);
    this.mark(now < 0 ? first(all) : all[(now + by + all.length) % all.length]);
  }
  private go(key: string): void {
    const way = DIRECTIONS[key];
    const screen = top();
    if (!way) return;
    // Whoever walks on means the street again.
    if (!screen) this.mark(undefined);
    else if (!isPlayed(screen)) this.move(way);
  }
  private move(way: Point): void {
    const all = targets();
    // From the button that shines he goes on without a mark.
    const from = (this.frame.active && all.find(({ node }) => node === this.marked)) || meant(all);
    if (!from) {
      this.mark(first(all));
      return;
    }
    const list = listAround(from.node, way);
    const next = nearest(from, way, list ? all.filter(({ node }) => isIn(node, list)) : all);
    if (next) this.mark(next);
    else this.scroll(from, way, list ?? listOn(top() ?? engine.scene, way));
  }
  /** A frame later there may be something to go to. */
  private scroll(from: Target, way: Point, list: Node | null): void {
    if (!list) {
      this.mark(from);
      return;
    }
    const { x, y, width, height } = list.worldBounds;
    engine.emit(
      MOUSE.wheel,
      { x: x + width / 2, y: y + height / 2 },
      way.y ? -way.y * Math.min(from.rect.height, height / 2) : way.x * from.rect.width,
    );
    this.onward = () => {
      const all = targets();
      const within = all.filter(({ node }) => isIn(node, list));
      this.mark(nearest(from, way, within) ?? nearest(from, way, all) ?? from);
    };
  }

  /** Each frame: the mark stays with its button, and answers say their numbers. */
  private show(): void {
    const { marked, frame, onward } = this;
    if (onward) {
      this.onward = null;
      onward();
      return;
    }
    const target = this.bUsed && marked?.isValid && marked.activeInHierarchy && this.on === top() ? marked.worldBounds : undefined;
    if (!target) this.marked = null;
    frame.active = target !== undefined;
    if (target) {
      frame.setContentSize(target.width + 2 * AIR, target.height + 2 * AIR);
      frame.position = frame.parent!.toLocal({ x: target.x + target.width / 2, y: target.y + target.height / 2 });
    }
    this.number();
  }
  private number(): void {
    if (!this.bUsed && this.choice.length === 0) return;
    if (platform.ticks() - this.lookedAt >= LOOK) {
      this.lookedAt = platform.ticks();
      const all = this.bUsed && top() ? targets() : [];
      const choice = meant(all) ? [] : listed(all);
      this.choice = choice.length > 1 ? choice.slice(0, 9) : [];
    }
    for (const i of this.choice.keys()) this.tags[i] ??= this.layer.addChild(tag(i + 1));
    for (const [i, tag] of this.tags.entries()) {
      const node = this.choice[i]?.node;
      tag.active = node?.activeInHierarchy === true;
      if (!tag.active) continue;
      const { x, y, height } = node!.worldBounds;
      tag.position = tag.parent!.toLocal({ x: x - BESIDE, y: y + height / 2 });
    }
  }
}

const tag = (number: number): Node =>
  bubble('toast', [say(String(number), 'title', { size: 17, color: color.white })], { width: 28, height: 28, padding: 0 }).build();

/** Returns what the mark goes to first: the button that shines, an answer, or one of what there is most of; in the street the first task. */
function first(all: readonly Target[]): Target | undefined {
  const choice = listed(all);
  const task = top() ? undefined : all.find(({ node }) => node.isKeyStop);
  return shining(all)[0] ?? task ?? (choice.length > 1 ? choice : largest(all))[0] ?? all[0];
}

const moves = (node: Node, way: Point): boolean => {
  const list = node.getComponent(Dragging);
  return list !== null && (way.y ? list.vertical : list.horizontal);
};
/** The list that moves that way, and in which it stands. */
const listAround = (node: Node | null, way: Point): Node | null => (!node || moves(node, way) ? node : listAround(node.parent, way));
/** One that there is to read. */
function listOn(node: Node, way: Point): Node | null {
  if (!node.activeInHierarchy || moves(node, way)) return node.activeInHierarchy ? node : null;
  for (const child of node.orderedChildren) {
    const list = listOn(child, way);
    if (list) return list;
  }
  return null;
}
/** The next one that way: what lies beside it comes before what lies aslant. */
function nearest({ node: from, rect }: Target, way: Point, all: readonly Target[]): Target | undefined {
  const [along, across] = way.x ? (['x', 'y'] as const) : (['y', 'x'] as const);
  const sizes = { x: 'width', y: 'height' } as const;
  const endOf = (one: Rect, axis: 'x' | 'y') => one[axis] + one[sizes[axis]];
  /** How much room there is between two of them; below 0 where they lie beside each other. */
  const gap = (a: Rect, b: Rect, axis: 'x' | 'y') => Math.max(a[axis] - endOf(b, axis), b[axis] - endOf(a, axis));
  const farFrom = ({ rect: to }: Target) => {
    const aslant = Math.max(0, gap(rect, to, across));
    return gap(rect, to, along) + 3 * aslant + 0.1 * Math.abs(endOf(to, across) + to[across] - endOf(rect, across) - rect[across]);
  };
  const isAhead = ({ node, rect: to }: Target) =>
    node !== from && (to[along] - rect[along]) * (way.x || way.y) > 0 && gap(rect, to, along) > -OVERLAP;
  return all.filter(isAhead).sort((a, b) => farFrom(a) - farFrom(b))[0];
}

export const keys = new Keys();
