import { ASSET, assets, type SpriteFrame } from '@/engine/assets';
import { Label, type Overflow } from '@/engine/label';
import { type Align, type Direction, type Justify, Layout, type Padding, wish } from '@/engine/layout';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { type Anchor, bind, keepTo } from '@/zvframework/view/binding';
import type { Pieces } from './piece';
import { type TextKind, textStyles } from './style';

/** Where a piece stands, and how large it is. */
export interface Place {
  width?: number;
  height?: number;
  /** Share of the free space in its row or column. */
  grow?: number;
  align?: Align;
  /** Distance from the middle of the parent. Without `x` and `y` the parent places the piece in its row, column or grid. */
  x?: number;
  y?: number;
  /** Edge of the screen near which the piece stays if the screen is wider than the design. */
  anchor?: Anchor;
  /** Hidden until the view shows it. */
  hidden?: boolean;
}

export function settle(node: Node, place: Place): Node {
  if (place.width !== undefined || place.height !== undefined) node.setContentSize(place.width ?? node.width, place.height ?? node.height);
  if (place.x !== undefined || place.y !== undefined) {
    node.setPosition(place.x ?? 0, place.y ?? 0);
    wish(node, { free: true });
  }
  if (place.grow !== undefined) wish(node, { grow: place.grow });
  if (place.align !== undefined) wish(node, { align: place.align });
  if (place.anchor) keepTo(node, place.anchor);
  if (place.hidden) node.active = false;
  return node;
}

/** Makes `part` a field of the view. If `field` is null or empty, the view doesn't see it. */
export function name(node: Node, field: string | null, part: object, place: Place = {}, touchable = false): Node {
  if (field) bind(node, { field, part, touchable, ...(place.anchor && { anchor: place.anchor }) });
  return node;
}

export interface Flow extends Place {
  gap?: number;
  padding?: number | Partial<Padding>;
  /** Alignment of the children across the row or column; `center` if missing. */
  items?: Align;
  justify?: Justify;
  /** Whether the first child is at one end, and the last at the other. */
  spread?: boolean;
  columns?: number;
}

const sides = (padding: Flow['padding'] = 0): Padding =>
  typeof padding === 'number'
    ? { left: padding, right: padding, top: padding, bottom: padding }
    : { left: 0, right: 0, top: 0, bottom: 0, ...padding };

/** Puts pieces into a node in a row, column or grid. Without a given size the node becomes as large as its children need. */
export function fill(node: Node, type: Direction, children: Pieces, flow: Flow): Node {
  for (const child of children) node.addChild(child.build());
  const layout = node.addComponent(Layout);
  Object.assign(layout, {
    type,
    spacingX: flow.gap ?? 8,
    spacingY: flow.gap ?? 8,
    padding: sides(flow.padding),
    columns: flow.columns ?? 1,
    align: flow.items ?? 'center',
    justify: flow.spread ? 'between' : (flow.justify ?? 'start'),
    hugWidth: flow.width === undefined && flow.grow === undefined && flow.align !== 'stretch',
    hugHeight: flow.height === undefined,
  });
  settle(node, flow);
  layout.follow();
  return node;
}

/** Draws a picture by its path, in the given size or else in its own. */
export function picture(path: string, size?: { width: number; height: number }, type: Sprite['type'] = 'simple'): Node {
  const node = new Node();
  const sprite = node.addComponent(Sprite);
  sprite.type = type;
  sprite.sizeMode = 'custom';
  const own = assets.pictureSize(path) ?? { width: 0, height: 0 };
  node.setContentSize(size?.width ?? own.width, size?.height ?? own.height);
  if (path) show(sprite, path);
  return node;
}

/** Shows a picture on a sprite. A picture that has already loaded appears at once, so that screens don't blink. */
export function show(sprite: Sprite, path: string): void {
  const there = assets.cached<SpriteFrame>(path, ASSET.spriteFrame);
  if (there) sprite.spriteFrame = there;
  else sprite.loadSpriteFrame(path);
}

/** A background of the interface, such as `cardOn`, stretched to this size. */
export const skin = (which: string, width: number, height: number): Node => picture(`2d/ui/kit/${which}`, { width, height }, 'sliced');

/** Gives a node one of the interface's backgrounds, which always has the size of the node. */
export function cover(node: Node, which: string): Sprite {
  const sprite = node.addComponent(Sprite);
  sprite.type = 'sliced';
  sprite.sizeMode = 'custom';
  show(sprite, `2d/ui/kit/${which}`);
  return sprite;
}

export interface Words extends Place {
  color?: number;
  size?: number;
  overflow?: Overflow;
  textAlign?: Label['align'];
  outline?: Label['outline'];
  lineHeight?: number;
  /** Makes all lines similar in length. Centred text always has such lines. */
  evenly?: true;
  /** Whether the pieces beside the text make room for it, when its letters are enlarged on a small screen. */
  inLine?: boolean;
}

export function words(text: string, kind: TextKind, style: Words = {}): { node: Node; label: Label } {
  const node = new Node();
  const label = node.addComponent(Label);
  const type = textStyles[kind];
  const size = style.size ?? type.size;
  const fixed = style.width !== undefined || style.grow !== undefined;
  const lineHeight = style.lineHeight ?? Math.round((type.line * size) / type.size);
  // A text that shrinks to fit stays on one line, so its height is known. Text that wraps is as high as its lines.
  settle(node, style.overflow === 'shrink' ? { height: lineHeight, ...style } : style);
  node.color = style.color ?? type.color;
  if (style.textAlign) label.align = style.textAlign;
  if (style.outline) label.outline = style.outline;
  label.set({
    face: type.face,
    weight: type.weight,
    fontSize: size,
    lineHeight,
    overflow: style.overflow ?? (fixed ? 'wrap' : 'none'),
    evenly: style.evenly ?? false,
    inLine: style.inLine ?? false,
    // Other pieces don't make room for a text with a fixed place, so on a small screen it grows less.
    ...((style.x !== undefined || style.y !== undefined) && { room: 'low' }),
    string: text,
  });
  return { node, label };
}

/** The side of a bubble on which its speaker stands, and the distance of the tail from the middle of that side. */
export interface Speaker {
  speaker?: 'left' | 'right' | 'above' | 'below';
  aside?: number;
}
/** Adds the tail that points to the speaker. It stays in its place when the bubble changes its size. */
export function pointTo(bubble: Node, { speaker, aside = 0 }: Speaker): void {
  if (!speaker) return;
  const [dx, dy] = ({ left: [-1, 0], right: [1, 0], above: [0, 1], below: [0, -1] } as const)[speaker];
  const tail = picture('2d/ui/kit/speechTail');
  tail.angle = { left: -90, right: 90, above: 180, below: 0 }[speaker];
  tail.scale = 0.6;
  wish(tail, { free: true });
  bubble.addChild(tail);
  const stand = () => tail.setPosition(dx * (bubble.width / 2 + 5) || aside, dy * (bubble.height / 2 + 5) || aside);
  bubble.on('size-changed', stand);
  stand();
}
