import { engine } from '@/engine/engine';
import { contains, overlaps, type Rect } from '@/engine/geometry';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { RichText } from '@/engine/richText';
import { Sprite } from '@/engine/sprite';
import { TOUCH } from '@/engine/touch';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { DebugMouseControlNode } from '@/zvframework/debug/DebugMouseControlNode';
import { bindingOf } from '@/zvframework/view/binding';

/** Least width and height of a button for a finger, in design units. */
const FINGER = 44;
/** Least height of letters that can be read on a phone. */
const SMALLEST_TEXT = 13;
/** How far text may leave its box without looking wrong. */
const SLACK = 2;
/** Texts that overlap by more than this can't be read. */
const CROWD = 5;

interface Seen {
  /** The nearest picture around the node that has an edge, such as a button: text has to stay inside it. Null for none. */
  box: Node | null;
  /** Whether the node is inside something that may be larger than its window, because it scrolls, can be dragged or is cut off. */
  windowed: boolean;
  /** Whether the node is on a stage along which a camera moves, so that parts beyond the sides come into view. */
  onStage: boolean;
}

/** Returns the rectangle of the text itself, which may be smaller than its node. */
function inkOf(node: Node, label: Label | RichText): Rect {
  const bounds = node.worldBounds;
  if (label instanceof RichText) return bounds;
  const scale = node.width > 0 ? bounds.width / node.width : 1;
  const width = label.textWidth * scale;
  const free = bounds.width - width;
  return { ...bounds, x: bounds.x + free * { left: 0, center: 0.5, right: 1 }[label.align], width };
}

const reachesOut = (ink: Rect, box: Rect): boolean =>
  ink.x < box.x - SLACK || ink.y < box.y - SLACK || ink.x + ink.width > box.x + box.width + SLACK || ink.y + ink.height > box.y + box.height + SLACK;

interface Written {
  beside: Node | null;
  ink: Rect;
  text: string;
  says: string;
}
/** Finds texts that stand beside each other and overlap. */
function faultsOfCrowd(written: readonly Written[]): string[] {
  const faults: string[] = [];
  for (const [i, { beside, ink, text, says }] of written.entries())
    for (const other of written.slice(i + 1)) {
      // Equal texts aren't a fault: the second one lies over the first and lights it up.
      if (other.beside !== beside || other.text === text) continue;
      const wide = Math.min(ink.x + ink.width, other.ink.x + other.ink.width) - Math.max(ink.x, other.ink.x);
      const high = Math.min(ink.y + ink.height, other.ink.y + other.ink.height) - Math.max(ink.y, other.ink.y);
      if (wide > CROWD && high > CROWD) faults.push(`${says} lies over ${other.says}`);
    }
  return faults;
}

const where = (node: Node): string => {
  for (let up: Node | null = node; up; up = up.parent) {
    const name = bindingOf(up)?.field ?? up.name;
    if (name) return name;
  }
  return '?';
};

/** Finds text that leaves its box or the screen, or is too small. */
function faultsOfText(node: Node, { box, windowed, onStage }: Seen, screen: Rect): string[] {
  const label = node.getComponent(Label) ?? node.getComponent(RichText);
  if (!label?.string || !overlaps(node.worldBounds, screen)) return [];
  const faults: string[] = [];
  const ink = inkOf(node, label);
  const says = `"${label.string}" (${where(node)})`;
  if (!windowed && box && reachesOut(ink, box.worldBounds)) faults.push(`${says} leaves its box (${where(box)})`);
  else if (!windowed && reachesOut(onStage ? { ...ink, x: screen.x, width: 0 } : ink, screen)) faults.push(`${says} leaves the screen`);
  if (label instanceof Label && label.drawnSize < SMALLEST_TEXT) faults.push(`${says} is ${label.drawnSize.toFixed(1)} high`);
  return faults;
}

/** Width of a panel's edge. */
const RIM = 7;
/** Finds buttons that stand half on their panel and half beside it. */
function faultsOfButton(node: Node, { box, windowed }: Seen): string[] {
  const skin = node.getComponent(Sprite)?.spriteFrame?.path ?? '';
  if (windowed || !box || !skin.startsWith('2d/ui/kit/button-')) return [];
  const bounds = node.worldBounds;
  const sheet = box.worldBounds;
  const over = {
    left: sheet.x - bounds.x,
    right: bounds.x + bounds.width - sheet.x - sheet.width,
    below: sheet.y - bounds.y,
    above: bounds.y + bounds.height - sheet.y - sheet.height,
  };
  return Object.entries(over)
    .filter(([side, by]) => by > -RIM && by < (side === 'left' || side === 'right' ? bounds.width : bounds.height))
    .map(([side, by]) => `${where(node)} lies over the rim of its sheet (${where(box)}): ${side} by ${Math.round(by + RIM)}`);
}

/** Names of buttons that leave a screen. */
const WAY_OUT = /^button\w*(Back|Close|Exit)$/;

/** Finds buttons that are too small for a finger, and exits that do nothing. */
function faultsOfTouch(node: Node, screen: Rect): string[] {
  const bounds = node.worldBounds;
  if (WAY_OUT.test(bindingOf(node)?.field ?? '') && node.getComponent(ScleableButton)?.fOnTouchCallback === null)
    return [`nobody hears ${where(node)}`];
  const touchable = bindingOf(node)?.touchable || node.hasListener(TOUCH.end, false);
  if (!touchable || Math.min(bounds.width, bounds.height) >= FINGER - 0.5 || !contains(screen, bounds)) return [];
  return [`${where(node)} can be touched on ${Math.round(bounds.width)} x ${Math.round(bounds.height)} only`];
}

/**
 * Returns everything on a screen that a player would stumble over: text outside its box, overlapping texts, and letters and buttons that are too
 * small.
 */
export function findFaults(root: Node = engine.scene): string[] {
  const screen = engine.scene.worldBounds;
  const written: Written[] = [];
  const look = (node: Node, seen: Seen): string[] => {
    if (!node.activeInHierarchy || node.opacity === 0) return [];
    const below = {
      box: node.getComponent(Sprite)?.type === 'sliced' ? node : seen.box,
      windowed: seen.windowed || node.clip !== null || node.isLayer || node instanceof DebugMouseControlNode,
      onStage: seen.onStage || node.isGround,
    };
    const label = node.getComponent(Label);
    if (label?.string.trim()) {
      const ink = inkOf(node, label);
      const free = Math.max(0, label.lineHeight - label.drawnSize) * (ink.height / Math.max(1, node.height));
      written.push({
        beside: node.parent,
        ink: { ...ink, y: ink.y + free / 2, height: ink.height - free },
        text: label.string,
        says: `"${label.string}" (${where(node)})`,
      });
    }
    return [
      ...faultsOfText(node, seen, screen),
      ...faultsOfButton(node, seen),
      ...faultsOfTouch(node, screen),
      ...node.children.flatMap((child) => look(child, below)),
    ];
  };
  return [...look(root, { box: null, windowed: false, onStage: false }), ...faultsOfCrowd(written)];
}

/** Returns all texts that can be read now, from the back to the front. */
export function textsOnScreen(root: Node = engine.scene): { text: string; face: Label['face'] }[] {
  const texts: { text: string; face: Label['face'] }[] = [];
  const look = (node: Node) => {
    if (!node.activeInHierarchy || node.opacity === 0) return;
    const label = node.getComponent(Label) ?? node.getComponent(RichText);
    if (label?.string)
      texts.push({ text: label instanceof Label ? label.string : label.text, face: label instanceof Label ? label.font.face : label.face });
    for (const child of node.orderedChildren) look(child);
  };
  look(root);
  return texts;
}
