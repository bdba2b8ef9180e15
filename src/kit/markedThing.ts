import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { Graphics } from '@/engine/graphics';
import { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { name, type Place, settle, show } from './build';
import { partsOf } from './partsOf';
import { type Piece, piece } from './piece';
import { color } from './style';
import { image } from './words';

/** A spot on the thing, as it is shown. */
export interface ShownMark {
  /** Distance from the middle of the picture. */
  x: number;
  y: number;
  picture: string;
  scale?: number;
  /** Scale of the whole spot, with its rings and the area for a thumb; 1 if missing. */
  size?: number;
  bBack?: boolean;
  /** Whether nothing of it is left to see. */
  bGone?: boolean;
  bDone?: boolean;
  /** Change of the price when the player asked about the spot. Its ring is green below 0, and red above. */
  changePrice?: number;
}

interface Spot {
  node: Node;
  picture: Sprite;
  chosen: Node;
  asked: Node;
  ring: Graphics;
}
/** Width of a spot, large enough for a thumb. */
const TOUCH = 52;
const TURN = 0.14;

const ring = (tint: number): Graphics => {
  const graphics = new Node().addComponent(Graphics);
  Object.assign(graphics, { strokeColor: tint, lineWidth: 5 });
  return graphics.circle(0, 0, TOUCH / 2).stroke();
};

/** A large picture of one thing, with the spots on both of its sides. */
export class MarkedThing extends Component {
  /** Called for a spot that the player touches and hasn't asked about yet. */
  fOnChosen: ((index: number) => void) | null = null;
  /** Called for a spot that is done. */
  fOnDone: ((index: number) => void) | null = null;
  /** Index of the chosen spot; −1 for none. */
  chosen = -1;
  bBack = false;
  /** Scale of the picture against the size for which the places of the spots are given. */
  private share = 1;
  private sprite!: Sprite;
  private sides: readonly [front: string, back: string] = ['', ''];
  private marks: readonly ShownMark[] = [];
  private readonly spots: Spot[] = [];

  use(sprite: Sprite, share: number): void {
    this.sprite = sprite;
    this.share = share;
  }
  /** Shows the front of a thing. Without a picture of its back, the front is mirrored for the back. */
  show(front: string, marks: readonly ShownMark[], back = ''): void {
    this.sides = [front, back];
    this.chosen = -1;
    this.bBack = false;
    stopTweens(this.node);
    this.node.scaleX = 1;
    this.refresh(marks);
  }
  /** Draws the thing again after its spots have changed. */
  refresh(marks = this.marks): void {
    this.marks = marks;
    const [front, back] = this.sides;
    show(this.sprite, this.bBack && back ? back : front);
    this.sprite.node.scaleX = this.bBack && !back ? -1 : 1;
    for (let i = this.spots.length; i < marks.length; i++) this.spots.push(this.addSpot(i));
    for (const [i, spot] of this.spots.entries()) {
      const mark = marks[i];
      spot.node.active = mark !== undefined && !mark.bGone && Boolean(mark.bBack) === this.bBack;
      if (!mark) continue;
      spot.node.setPosition(mark.x * this.share, mark.y * this.share);
      spot.node.scale = (mark.size ?? 1) * this.share;
      spot.picture.node.scale = mark.scale ?? 1;
      show(spot.picture, mark.picture);
      spot.chosen.active = i === this.chosen && !mark.bDone;
      spot.asked.active = Boolean(mark.bDone);
      const change = mark.changePrice ?? 0;
      spot.ring.strokeColor = change === 0 ? color.ink : change < 0 ? color.leafDark : color.tomatoDark;
      spot.ring
        .clear()
        .circle(0, 0, TOUCH / 2)
        .stroke();
    }
  }
  choose(index: number): void {
    this.chosen = index;
    this.refresh();
  }
  /** Turns to the other side. The chosen spot is let go, because the player asks only about what they see. */
  flip(): void {
    stopTweens(this.node);
    tween(this.node)
      .to(TURN, { scaleX: 0.04 }, ease.quadIn)
      .call(() => {
        this.bBack = !this.bBack;
        this.choose(-1);
      })
      .to(TURN, { scaleX: 1 }, ease.quadOut)
      .start();
  }
  /** Returns the node of a spot, from which something can fly. */
  placeOf(index: number): Node {
    return this.spots[index]!.node;
  }

  private addSpot(index: number): Spot {
    const node = this.node.addChild(new Node().setContentSize(TOUCH, TOUCH));
    const { node: face, picture } = partsOf(image('picture', 40));
    node.addChild(face);
    const [chosen, asked] = [ring(color.tomato), ring(color.ink)];
    for (const one of [chosen, asked]) node.addChild(one.node);
    node.addComponent(ScleableButton).registerOnTouchCallback(() => {
      if (this.marks[index]?.bDone) this.fOnDone?.(index);
      else this.fOnChosen?.(index);
    });
    return { node, picture, chosen: chosen.node, asked: asked.node, ring: asked };
  }
}

/**
 * A large picture of one thing, with spots that can be chosen and asked about. `this.vase.show(icon, marks)` shows it, and it can be turned over.
 * `full`: size for which the places of the spots are given, if the thing is shown smaller here. The spots of an item that the player owns are stored
 * in its params, and go where it goes (`world/items/marks`).
 * @piece screens
 */
export const markedThing = <const N extends string>(field: N, size: number, place: Place = {}, full = size): Piece<{ [K in N]: MarkedThing }> =>
  piece(() => {
    const node = new Node().setContentSize(size, size);
    const { node: picture, sprite } = partsOf(image('sprite', size));
    node.addChild(picture);
    const control = node.addComponent(MarkedThing);
    control.use(sprite, size / full);
    return name(settle(node, place), field, control, place);
  });
