import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens } from '@/engine/tween';
import { cover, fill, picture, show, words } from '@/kit/build';
import type { AnyPiece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { color } from '@/kit/style';
import { richText } from '@/kit/words';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';

/** Kinds of nodes that are kept for reuse. */
export const ExpressPoolNodeType = { bubble: 'bubble', title: 'title', goods: 'goods', bubble1: 'bubble1' } as const;
export type ExpressPoolNodeType = (typeof ExpressPoolNodeType)[keyof typeof ExpressPoolNodeType];

/** Pictures of the parcels. Some parcels show what is in them, and have a sound of their own. */
const parcels = 'carton small red blue cool bag pan fish guitar lamp melon vase quilt'.split(' ');
/** The index in `parcels`, for each parcel node. */
const kindOf = new WeakMap<Node, number>();
export const ring = (parcel: Node): void => {
  const sound = SOUND.parcels[kindOf.get(parcel) ?? -1];
  if (sound) game.mgrSound.play(sound);
};
/** Returns the path of a parcel's picture. */
export const pictureOf = (parcel: Node): string => `game/express/${parcels[kindOf.get(parcel) ?? 0]}`;
const PARCEL = { width: 56, height: 48 };

const make: Record<ExpressPoolNodeType, () => Node> = {
  goods: () => picture('game/express/carton', PARCEL),
  bubble: () => speech({ build: () => words('', 'title').node }),
  /** A bubble that is as wide as its text. */
  bubble1: () => speech(richText('', 'title', { width: 0 })),
  title: () => {
    const title = new Node('title');
    const plate = title.addChild(new Node('node'));
    cover(plate, 'pill');
    const { node: label } = words('', 'label');
    label.name = 'label';
    plate.addChild(label);
    fill(plate, 'row', [], { padding: { left: 12, right: 12, top: 4, bottom: 6 } });
    return title;
  },
};

/** Keeps nodes that aren't needed at the moment, for reuse. */
export class PartPool {
  private readonly idle = new Map<ExpressPoolNodeType, Node[]>();
  private closed = false;

  get(kind: ExpressPoolNodeType): Node {
    const node = this.idle.get(kind)?.pop() ?? make[kind]();
    node.active = true;
    if (kind !== ExpressPoolNodeType.goods) return node;
    const parcel = randomOne(parcels)!;
    show(node.getComponent(Sprite)!, `game/express/${parcel}`);
    kindOf.set(node, parcels.indexOf(parcel));
    return node.setContentSize(PARCEL.width, PARCEL.height);
  }
  put(kind: ExpressPoolNodeType, node: Node): void {
    if (!node.isValid) return;
    if (this.closed) {
      node.destroy();
      return;
    }
    stopTweens(node);
    node.removeFromParent();
    Object.assign(node, { scale: 1, angle: 0, opacity: 255, zIndex: 0, x: 0, y: 0 });
    this.idle.set(kind, [...(this.idle.get(kind) ?? []), node]);
  }
  close(): void {
    this.closed = true;
    for (const nodes of this.idle.values()) for (const node of nodes) node.destroy();
    this.idle.clear();
  }
}

/** Builds a sign for above a person's head, hidden at first. */
export function sign(symbol: AnyPiece): Node {
  const node = symbol.build();
  node.active = false;
  return node;
}

/** Builds the number plate below a place of the shelves. */
export function placeNumber(text: string): Node {
  const node = new Node('number');
  cover(node, 'input');
  const { node: label } = words(text, 'number', { size: 14, color: color.ink });
  label.getComponent(Label)!.set({ lineHeight: 15 });
  node.addChild(label);
  return fill(node, 'row', [], { width: 38, height: 18, justify: 'center' });
}
