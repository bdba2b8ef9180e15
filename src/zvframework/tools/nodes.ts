/*
 * Helpers around engine nodes: lookup, positions and bounds, hit tests, and text that is split
 * into one label per line and then typed out. Hit tests work in the node's own space, where the
 * anchor is the origin, so world points are converted first. For typed text, the label nodes come
 * from the line splitter and go to the player, which reads their full strings before it shortens
 * them.
 */
import { contains, type Point, type Rect } from '@/engine/geometry';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { Skeleton } from '@/engine/skeleton';
import { breakLines } from '@/engine/text/breakLines';
import { Timer } from '../Timer';
import { pDistance } from './geometry';

export const findChild = (node: Node, path: string): Node | null => node.getChildByPath(path);
/**
 * Starts at the children, so `visit` isn't called here for `node` itself.
 */
export function recursionChildren(node: Node, visit: (node: Node) => void): void {
  for (const child of node.children) child.walk(visit);
}
export function setNodeVisible(node: Node, visible: boolean): void {
  node.active = visible;
}
export const getNodeWorldPosAR = (node: Node): Point => node.toWorld();
/** Returns the node's world position, which is its place on the screen, because cameras move what they show. */
export function convertNodeToScreenPos(node: Node, _camera?: unknown, out: Point = { x: 0, y: 0 }): Point {
  return Object.assign(out, node.toWorld());
}
export const calcNodeBoundingBoxToWorld = (node: Node): Rect & { contains(point: Point): boolean } => {
  const box = node.worldBounds;
  return { ...box, contains: (point) => contains(box, point) };
};
export const calcNodeDistance = (a: Node, b: Node): number => pDistance(a.toWorld(), b.toWorld());
/**
 * Offset from the node's origin to a relative position on its width. With width 100 and anchorX
 * 0.5, anchor 0 gives −50 and anchor 1 gives 50.
 */
const getNodeXByAnchorX = (node: Node, anchor: number): number => (anchor - node.anchorX) * node.width;
const getNodeYByAnchorY = (node: Node, anchor: number): number => (anchor - node.anchorY) * node.height;
/**
 * With `inParentSpace` only the node's position is subtracted, so rotation and scale play no part
 * there. Points on the edge count as inside, and positive margins widen the area on both sides.
 */
function isLocalPosInNode(point: Point, node: Node, inParentSpace = false, marginX = 0, marginY = 0): boolean {
  const x = point.x - (inParentSpace ? node.x : 0);
  const y = point.y - (inParentSpace ? node.y : 0);
  return (
    x >= getNodeXByAnchorX(node, 0) - marginX &&
    x <= getNodeXByAnchorX(node, 1) + marginX &&
    y >= getNodeYByAnchorY(node, 0) - marginY &&
    y <= getNodeYByAnchorY(node, 1) + marginY
  );
}
export const isWorldLocaInNodeAR = (node: Node, point: Point): boolean => isLocalPosInNode(node.toLocal(point), node);
export const getSkeketonAnimationDuration = (skeleton: Skeleton, animation: string): number => skeleton.lengthOf(animation);
/** Returns the scale at which a picture fits into a box. */
export const calSpriteNodeScale = (node: Node, width: number, height: number): number =>
  node.width && node.height ? Math.min(width / node.width, height / node.height) : 1;

/** Returns a label for each line of a text. Labels of an earlier call can be used again. */
export function getLabelArr(maxWidth: number, text: string, fontSize: number, reuse: Node[] = []): Node[] {
  const lines = breakLines(text, maxWidth, { face: 'text', size: fontSize, weight: 600 });
  return lines.map((line, i) => {
    // Fills gaps in the caller's array itself, so passing the same array again reuses the nodes.
    // Nodes beyond the last line stay in it untouched and are missing from the result.
    reuse[i] ??= new Node();
    const node = reuse[i];
    node.needComponent(Label).set({ fontSize, lineHeight: fontSize + 2, overflow: 'none', string: line });
    return node;
  });
}

/** Shows the lines letter by letter. */
export function playLabelArr(labels: readonly Node[], interval: number, done: () => void): Timer {
  // The full texts must be read first, because the labels' own strings are overwritten with
  // prefixes below.
  const texts = labels.map((node) => node.getComponent(Label)!.string);
  let line = 0;
  let shown = 0;
  return Timer.callLoop(
    interval,
    (timer) => {
      // Both the end of the list and a node that is no longer valid finish the run, and `done` is
      // called either way.
      const label = labels[line]?.isValid ? labels[line]!.getComponent(Label)! : undefined;
      if (!label) {
        timer.stop();
        done();
        return;
      }
      label.node.active = true;
      // A line takes one tick per character and one more to move on: "ab" shows "a", then "ab",
      // and the third tick only selects the next line.
      if (shown < texts[line]!.length) label.string = texts[line]!.slice(0, ++shown);
      else {
        line++;
        shown = 0;
      }
    },
    true,
  );
}
