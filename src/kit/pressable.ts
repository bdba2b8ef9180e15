import { Dragging } from '@/engine/dragging';
import { engine } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Slider } from '@/engine/slider';
import { MOUSE, TOUCH } from '@/engine/touch';
import { Visual } from '@/engine/visual';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { tapHandlerOf } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { isWayOut } from '@/zvframework/view/wayOut';

/** A part of the screen that a key can press. */
export interface Target {
  node: Node;
  /** Where a finger reaches the node. */
  at: Point;
  rect: Rect;
}

/** Parts that are wider and higher than this are backgrounds, not buttons. */
const GROUND = 230;
/** An answer in words is at least this many times as wide as high. */
const LINE = 2.8;
/** Digits on a keyboard that choose an answer. */
const DIGITS = 9;
/** Where a finger may find a button that is partly covered, as shares of the button's size. */
const PLACES = [
  [0.5, 0.5],
  [0.5, 0.15],
  [0.5, 0.85],
  [0.12, 0.5],
  [0.88, 0.5],
] as const;
/** Buttons beside each other may overlap by this much. */
const OVERLAP = 12;

/** The dialog on top; undefined in the street. */
export const topScreen = (): DialogBase | undefined => DialogBase.opened.at(-1);
const isIn = (node: Node | null, root: Node): boolean => node === root || (node !== null && isIn(node.parent, root));

/** Returns what a tap anywhere on the screen does, if it continues a text: a talk, a dream, or words on a dark screen. */
export const tapOf = ({ nodeResource }: DialogBase): (() => void) | undefined => (nodeResource ? tapHandlerOf(nodeResource) : undefined);
/** Whether arrows and letters belong to a game on this screen. */
export const isPlayed = (screen: DialogBase): boolean =>
  MsgHandler.ownersOf('MSG_ON_KEY_DOWN').some((owner) => isIn(owner instanceof Node ? owner : ((owner as { node?: Node }).node ?? null), screen));

const isSeen = (node: Node): boolean => node.active && (node.getComponent(Visual) !== null || node.children.some(isSeen));
/** Whether the node does something when it is tapped. Backgrounds, lists, joysticks and sliders don't. */
export function answers(node: Node): boolean {
  if (node.isButton || node.isKeyStop) return true;
  if (node.blocksTouch || !(node.hasListener(TOUCH.start, false) || node.hasListener(TOUCH.end, false))) return false;
  const { width, height } = node.worldBounds;
  return Math.min(width, height) < GROUND && !node.getComponent(Slider) && isSeen(node);
}
function targetOf(node: Node): Target | undefined {
  const rect = node.worldBounds;
  for (const [x, y] of PLACES) {
    const at = { x: rect.x + x * rect.width, y: rect.y + y * rect.height };
    const bOnScreen = at.x > 0 && at.y > 0 && at.x < engine.width && at.y < engine.height;
    if (bOnScreen && engine.touches.under(at).findLast(answers) === node) return { node, at, rect };
  }
  return undefined;
}
/**
 * Returns all that a finger can press: first key stops such as tasks, then the rest, line by line. People and things in the street aren't
 * included, because a key reaches them by the large button.
 */
export function targets(): Target[] {
  const found: Target[] = [];
  const screen = topScreen();
  const look = (node: Node): void => {
    if (!node.activeInHierarchy || (node.isGround && !(screen && isIn(node, screen)))) return;
    const target = answers(node) ? targetOf(node) : undefined;
    if (target) found.push(target);
    node.orderedChildren.forEach(look);
  };
  // The shade of a dialog covers all that lies behind it. Its parent is searched too, because a lesson may lie above the dialog.
  look((screen?.layerShadow && screen.parent) || engine.scene);
  const line = ({ rect }: Target) => Math.round((rect.y + rect.height / 2) / 24);
  const stop = ({ node }: Target) => Number(node.isKeyStop);
  return found.sort((a, b) => stop(b) - stop(a) || line(b) - line(a) || a.rect.x - b.rect.x);
}

// ——— choice of the marked target

const shines = ({ node }: Target): boolean => node.getComponent(ScleableButton)?.bShines === true;
const hasWayOut = (all: readonly Target[]): boolean => all.some(({ node }) => isWayOut(node));
/** Returns the targets of one size that cover most of the screen, such as the goods in a shop. */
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
/** Returns the answers in words. Prices don't count, nor buttons that all say 购买, so that no digit buys anything in a shop. */
function answersIn(all: readonly Target[]): Target[] {
  const lines = largest(all.filter(({ node, rect }) => node.isButton && rect.width >= LINE * rect.height));
  const says = new Set(lines.map(({ node }) => wordsOn(node)));
  return says.size === lines.length && ![...says].some((words) => /^\d/.test(words)) ? lines : [];
}
/** Returns the button that a key presses even without a mark: the only one that shines, or the only thing to press on a screen without a way out. */
export function meant(all: readonly Target[]): Target | undefined {
  const main = all.filter(shines);
  const screen = topScreen();
  if (main.length > 0 || !screen || isPlayed(screen)) return main.length === 1 ? main[0] : undefined;
  const choice = answersIn(all);
  const [only, ...others] = choice.length > 0 || tapOf(screen) ? choice : all;
  return others.length > 0 || hasWayOut(all) ? undefined : only;
}
/** Returns the answers that digits choose. */
export function choices(all: readonly Target[]): readonly Target[] {
  const choice = answersIn(all.filter((target) => !shines(target)));
  return choice.length > 1 ? choice.slice(0, DIGITS) : [];
}
/** Whether the player has to choose an answer, so that nothing may be marked for them. */
export const isQuestion = (all: readonly Target[]): boolean => choices(all).length > 0 && !hasWayOut(all);
/** Returns what is marked first: the button that shines, a key stop such as the first task in the street, or one of the largest group. */
export const first = (all: readonly Target[]): Target | undefined =>
  all.find(shines) ?? all.find(({ node }) => node.isKeyStop) ?? largest(all)[0] ?? all[0];

// ——— moving the mark

function scrolls(node: Node, way: Point): boolean {
  const list = node.getComponent(Dragging);
  return list !== null && (way.y ? list.vertical : list.horizontal);
}
const listAround = (node: Node | null, way: Point): Node | null => (!node || scrolls(node, way) ? node : listAround(node.parent, way));
/** Returns the first list in the node that scrolls that way, such as a long text. */
function listIn(node: Node, way: Point): Node | null {
  if (!node.activeInHierarchy || scrolls(node, way)) return node.activeInHierarchy ? node : null;
  for (const child of node.orderedChildren) {
    const list = listIn(child, way);
    if (list) return list;
  }
  return null;
}
/** Scrolls by half of what the list shows, so that the mark stays in sight. */
function scroll(list: Node, way: Point): void {
  const { x, y, width, height } = list.worldBounds;
  engine.emit(MOUSE.wheel, { x: x + width / 2, y: y + height / 2 }, (way.x * width - way.y * height) / 2);
}

const endOf = (rect: Rect, axis: 'x' | 'y'): number => rect[axis] + (axis === 'x' ? rect.width : rect.height);
/** Returns the distance between two rectangles along an axis; below 0 if they overlap on this axis. */
const gap = (a: Rect, b: Rect, axis: 'x' | 'y'): number => Math.max(a[axis] - endOf(b, axis), b[axis] - endOf(a, axis));
/** Returns the nearest target in the direction `way`. Targets straight ahead come before those to the side. */
function nearest(from: Rect, way: Point, all: readonly Target[]): Target | undefined {
  const [along, across] = way.x ? (['x', 'y'] as const) : (['y', 'x'] as const);
  const aside = (to: Rect) => Math.abs(endOf(to, across) + to[across] - endOf(from, across) - from[across]);
  const far = ({ rect }: Target) => gap(from, rect, along) + 3 * Math.max(0, gap(from, rect, across)) + 0.1 * aside(rect);
  const isAhead = ({ rect }: Target) => (rect[along] - from[along]) * way[along] > 0 && gap(from, rect, along) > -OVERLAP;
  return all.filter(isAhead).sort((a, b) => far(a) - far(b))[0];
}

/** Returns the next target in the direction `way`. A list around `from` scrolls along, and the mark leaves the list only at its end. */
export function nextTo(from: Node, way: Point): Target | undefined {
  const next = (list: Node | null) =>
    nearest(
      from.worldBounds,
      way,
      targets().filter(({ node }) => !list || isIn(node, list)),
    );
  const list = listAround(from, way);
  const found = next(list);
  if (found) return found;
  const scrolled = list ?? listIn(topScreen()!, way);
  if (scrolled) scroll(scrolled, way);
  return list ? (next(list) ?? next(null)) : undefined;
}
