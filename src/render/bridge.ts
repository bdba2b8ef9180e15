import { AlphaFilter, Container, Graphics, Matrix } from 'pixi.js';
import { Daylight } from '@/engine/daylight';
import { engine } from '@/engine/engine';
import type { Rect } from '@/engine/geometry';
import { Mask } from '@/engine/mask';
import { CHANGED, type Node } from '@/engine/node';
import { Visual } from '@/engine/visual';
import { daylightOn, multiplyColors } from './colors';
import { forgetLayer, isAway, lookRound } from './layers';
import { Leaf } from './leaf';
import { cutOut } from './masks';
import { type Painter, painterFor } from './painters';

/** Stands in Pixi for a node: a container with the node's own picture below its children. */
class Mirror extends Container {
  painter: Painter | null = null;
  clipper: Graphics | null = null;
  /** The rectangle that the clipper shows. */
  clip: Rect | null = null;
  /** The masked node, if this one is the shape that cuts it out. */
  cuts: Node | null = null;
  /** Fades the node as one picture. */
  veil: AlphaFilter | null = null;
  /** Colour of the daylight on everything in this node. */
  daylight = 0xffffff;
}

/** A `zIndex` below all children. */
const BOTTOM = -1e300;
/** Factor for `zIndex`, so that the order of arrival decides between equal ones. No session has as many arrivals. */
const ARRIVALS = 2 ** 32;

/** Destroys a picture with all that was made for it alone. Texts share their styles, and pictures their textures. */
const WHOLE = { children: true, context: true } as const;

const matrix = new Matrix();

const drawnOf = (node: Node): Mirror | Leaf | null => node._drawn as Mirror | Leaf | null;

/** Returns the container of a node. A `Leaf` can't hold others, so it is replaced by one. */
function mirrorOf(node: Node): Mirror | null {
  const drawn = drawnOf(node);
  if (!(drawn instanceof Leaf)) return drawn;
  const mirror = new Mirror();
  mirror.zIndex = drawn.zIndex;
  mirror.visible = drawn.visible;
  node._drawn = mirror;
  drawn.parent?.addChild(mirror);
  drawn.destroy();
  move(node, mirror);
  paint(node, mirror);
  return mirror;
}

function create(node: Node, root: Container): Mirror | Leaf {
  const drawn = Leaf.suits(node) ? new Leaf() : new Mirror();
  node._drawn = drawn;
  // A node that has moved into a new parent can be listed before it, so the parent is made first.
  if (node.parent && !node.parent._drawn) create(node.parent, root);
  const parent = node.parent ? mirrorOf(node.parent) : root;
  parent?.addChild(drawn);
  return drawn;
}

function move(node: Node, mirror: Mirror): void {
  // Then moving the camera costs one matrix, and screens above the map aren't laid out again.
  if (node.isGround && !mirror.isRenderGroup) mirror.isRenderGroup = true;
  if (node.skewX === 0) {
    mirror.position.set(node.x, -node.y);
    mirror.scale.set(node.scaleX, node.scaleY);
    mirror.rotation = (-node.angle * Math.PI) / 180;
  } else {
    const { a, b, c, d, e, f } = node.localMatrix;
    // y points up here and down in Pixi, so both mixed terms change their sign.
    matrix.set(a, -b, -c, d, e, -f);
    mirror.setFromMatrix(matrix);
  }
}

/** Sets the depth of a picture. A walker's depth changes in each frame but rarely the order, and Pixi would sort the whole layer each time. */
function order(drawn: Mirror | Leaf, zIndex: number): void {
  const { parent } = drawn;
  if (parent && !parent.sortDirty) {
    const at = parent.children.indexOf(drawn);
    const [below, above] = [parent.children[at - 1], parent.children[at + 1]];
    if ((!below || below.zIndex < zIndex) && (!above || above.zIndex > zIndex)) {
      drawn._zIndex = zIndex;
      // Lets Pixi sort pictures that are added later.
      parent.sortableChildren = true;
      return;
    }
  }
  drawn.zIndex = zIndex;
}

function clip(node: Node, mirror: Mirror): void {
  if (!node.clip) {
    if (mirror.clipper) {
      mirror.mask = null;
      mirror.clipper.destroy(WHOLE);
      mirror.clipper = null;
      mirror.clip = null;
    }
    return;
  }
  if (!mirror.clipper) {
    mirror.clipper = new Graphics();
    mirror.clipper.zIndex = BOTTOM;
    mirror.addChild(mirror.clipper);
    mirror.mask = mirror.clipper;
  }
  const { x, y, width, height } = node.clip;
  const { clip: shown } = mirror;
  // A fading node is painted in each frame, but its window rarely changes. The values are compared, because a mask's window is one object that
  // follows its node.
  if (shown && shown.x === x && shown.y === y && shown.width === width && shown.height === height) return;
  mirror.clip = { x, y, width, height };
  mirror.clipper
    .clear()
    .rect(x, -y - height, width, height)
    .fill(0xffffff);
}

function fade(mirror: Mirror, alpha: number): void {
  const bFades = alpha > 0 && alpha < 1;
  mirror.alpha = bFades ? 1 : alpha;
  if (bFades) {
    mirror.veil ??= new AlphaFilter({ alpha, resolution: 'inherit', antialias: 'inherit' });
    mirror.veil.alpha = alpha;
  }
  if (mirror.veil) mirror.filters = bFades ? [mirror.veil] : [];
}

function paint(node: Node, mirror: Mirror): void {
  if (node.fadesAsOne) fade(mirror, node.opacity / 255);
  else mirror.alpha = node.opacity / 255;
  const daylight = node.getComponent(Daylight)?.color ?? 0xffffff;
  if (daylight !== mirror.daylight) {
    mirror.daylight = daylight;
    node.walk((one) => one.mark(CHANGED.look));
  }
  const visual = node.getComponent(Visual);
  const painter = visual?.enabled ? painterFor(visual) : null;
  if (mirror.painter && mirror.painter.constructor !== painter) {
    mirror.painter.view.destroy(WHOLE);
    mirror.painter = null;
  }
  if (visual && painter) {
    if (!mirror.painter) {
      mirror.painter = new painter();
      mirror.painter.view.zIndex = BOTTOM;
      mirror.addChild(mirror.painter.view);
    }
    mirror.painter.show(visual, node, multiplyColors(node.color, daylightOn(mirror, visual)));
  }
  clip(node, mirror);
  if (node.getComponent(Mask) || (!mirror.clipper && (mirror.mask || mirror.filters?.length))) masked.push(node);
  if (mirror.cuts) masked.push(mirror.cuts);
}

function forget(node: Node): void {
  node.walk((one) => {
    // A picture out of sight isn't in its parent's container, so each is destroyed by itself.
    const drawn = drawnOf(one);
    if (drawn && !drawn.destroyed) drawn.destroy(WHOLE);
    one._drawn = null;
    forgetLayer(one);
  });
}

/** Masked nodes of this frame. They wait for the pictures of all others, because the shape that cuts a node out usually lies below it. */
const masked: Node[] = [];

function mask(node: Node): void {
  const mirror = mirrorOf(node);
  if (!mirror || mirror.clipper) return;
  const own = node.getComponent(Mask);
  const stencil = own?._running && own.stencil ? mirrorOf(own.stencil) : null;
  if (stencil) stencil.cuts = node;
  cutOut(mirror, own, stencil, stencil?.painter?.view ?? null);
}

/** Copies what has changed to Pixi in each frame. Nodes at rest cost nothing. */
export function startBridge(root: Container): void {
  engine.draw = (changed, left) => {
    // A node that came back meanwhile is also among the changed ones, and gets a new picture.
    for (const node of left) forget(node);
    lookRound();
    for (const node of changed) {
      if (!node._changes || !node.isValid) continue;
      let drawn = drawnOf(node);
      if (!node.activeInHierarchy) {
        if (drawn) drawn.visible = node.active;
        continue;
      }
      // A node out of sight marks everything as changed when it comes back, perhaps in this very call.
      const away = isAway(node, node._changes);
      const bits = node._changes;
      // Reset before painting, so that a picture that can't be drawn doesn't stop all others in every frame.
      node._changes = 0;
      if (away) continue;
      drawn ??= create(node, root);
      if (drawn instanceof Leaf && (bits & ~(CHANGED.transform | CHANGED.order) || node.skewX !== 0) && !Leaf.suits(node)) drawn = mirrorOf(node)!;
      drawn.visible = true;
      if (drawn instanceof Leaf) {
        if (bits & CHANGED.look) drawn.paint(node);
        else drawn.move(node);
      } else {
        if (bits & CHANGED.transform) move(node, drawn);
        if (bits & CHANGED.look) paint(node, drawn);
      }
      if (bits & CHANGED.order) order(drawn, node.zIndex * ARRIVALS + node._arrival);
    }
    for (const node of masked) mask(node);
    masked.length = 0;
  };
}
