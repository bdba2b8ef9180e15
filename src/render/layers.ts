import type { Container } from 'pixi.js';
import { engine } from '@/engine/engine';
import { boundsOf, identity, type Matrix, multiply, type Rect } from '@/engine/geometry';
import { CHANGED, type Node } from '@/engine/node';
import { PartVisual } from '@/engine/partVisual';

/** How far things are drawn beyond the screen, in units of the layer, so that a moving camera rarely has to look again. */
const MARGIN = 200;
/** How far figures reach from their feet, in any direction and whatever size their node has. */
const FIGURE = 300;
/** Changes that make a thing larger or smaller. */
const GROWN = CHANGED.size | CHANGED.children;

/** What is known about a thing on a layer. */
class Sight {
  away = false;
  /** How far it reaches round its position; null when that has to be measured again. */
  reach: Rect | null = null;
}
const sightOf = (thing: Node): Sight => (thing._sight ??= new Sight()) as Sight;

/** The part of each layer in which things are drawn. */
const windows = new Map<Node, Rect>();

const screenIn = (layer: Node): Rect =>
  boundsOf([0, engine.width].flatMap((right) => [0, engine.height].map((up) => layer.toLocal({ x: right, y: up }))));

function reachOf(thing: Node): Rect {
  let left = 0;
  let right = 0;
  let low = 0;
  let high = 0;
  const look = (node: Node, outer: Matrix) => {
    const matrix = multiply(outer, node.localMatrix);
    const figure = node.getComponent(PartVisual) !== null;
    const { x, y, width, height } = figure ? { x: -FIGURE, y: -FIGURE, width: 2 * FIGURE, height: 2 * FIGURE } : node.localBounds;
    for (const across of [x, x + width])
      for (const up of [y, y + height]) {
        const atX = matrix.a * across + matrix.c * up + matrix.e;
        const atY = matrix.b * across + matrix.d * up + matrix.f;
        left = Math.min(left, atX);
        right = Math.max(right, atX);
        low = Math.min(low, atY);
        high = Math.max(high, atY);
      }
    for (const child of node.children) look(child, matrix);
  };
  look(thing, { ...identity(), e: -thing.x, f: -thing.y });
  return { x: left, y: low, width: right - left, height: high - low };
}

/** Takes a thing off the stage when it has left the screen. When it comes back, it is marked with all that may have changed meanwhile. */
function check(thing: Node, window: Rect): void {
  const sight = sightOf(thing);
  const reach = (sight.reach ??= reachOf(thing));
  const x = thing.x + reach.x;
  const y = thing.y + reach.y;
  const away = x > window.x + window.width || y > window.y + window.height || x + reach.width < window.x || y + reach.height < window.y;
  if (away === sight.away) return;
  sight.away = away;
  const mirror = thing._drawn as Container | null;
  if (away) mirror?.removeFromParent();
  else {
    if (mirror) (thing.parent!._drawn as Container).addChild(mirror);
    thing.walk((node) => node.mark(CHANGED.transform | CHANGED.look | CHANGED.order));
  }
}

/** Looks which things are on the screen, if the camera has moved far enough. Called before the changes of a frame are drawn. */
export function lookRound(): void {
  for (const [layer, window] of windows) {
    if (!layer.activeInHierarchy) continue;
    const screen = screenIn(layer);
    const inside =
      screen.x >= window.x &&
      screen.y >= window.y &&
      screen.x + screen.width <= window.x + window.width &&
      screen.y + screen.height <= window.y + window.height;
    if (inside && window.width < 2 * (screen.width + 2 * MARGIN)) continue;
    openWindow(layer, screen);
    for (const thing of layer.children) if (thing.activeInHierarchy) check(thing, windows.get(layer)!);
  }
}

function openWindow(layer: Node, screen = screenIn(layer)): Rect {
  const window = { x: screen.x - MARGIN, y: screen.y - MARGIN, width: screen.width + 2 * MARGIN, height: screen.height + 2 * MARGIN };
  windows.set(layer, window);
  return window;
}

/** Whether a changed node belongs to a thing off the screen, and needn't be drawn now. */
export function isAway(node: Node, bits: number): boolean {
  for (let thing = node, up = node.parent; up; thing = up, up = up.parent) {
    if (!up.isLayer) continue;
    if (bits & GROWN) sightOf(thing).reach = null;
    if (thing === node || bits & GROWN) check(thing, windows.get(up) ?? openWindow(up));
    return sightOf(thing).away;
  }
  return false;
}

export function forgetLayer(node: Node): void {
  node._sight = null;
  if (node.isLayer) windows.delete(node);
}
