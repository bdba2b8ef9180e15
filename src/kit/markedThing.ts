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

/** A spot on the thing, such as a crack in a vase. */
export interface ShownMark {
  /** Distance from the middle of the picture. */
  x: number;
  y: number;
  picture: string;
  scale?: number;
  /** Scale of the whole spot, with its rings and the area for a thumb; 1 if missing. */
  size?: number;
  bBack?: boolean;
  /** Whether the spot has disappeared, as after a repair. */
  bGone?: boolean;
  bDone?: boolean;
  /** How much the price changed when the player asked about the spot. Below 0 the ring round the spot is green, and above it red. */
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

/** A large picture of one thing, such as a vase, with spots on its front and back that the player can choose. */
export class MarkedThing extends Component {
  /** Called when the player touches a spot that isn't done. */
  fOnChosen: ((index: number) => void) | null = null;
  /** Called when the player touches a spot that is done, such as one that they have already asked about. */
  fOnDone: ((index: number) => void) | null = null;
  /** Index of the chosen spot; −1 for none. */
  chosen = -1;
  bBack = false;
  /** Size of the picture, as a share of the size for which the places of the spots are given. */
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
  /** Turns to the other side. Then no spot is chosen, because the player asks only about what they see. */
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
  /** Returns the node of a spot, for instance as the start of something that flies. */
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
 * A large picture of one thing, with spots that can be chosen and asked about.
 * `this.vase.show(icon, marks)` shows the thing, and `flip()` turns it over. `full`: size for which the places of the spots are given, if the thing
 * is shown smaller here. If the player owns the thing, its spots are stored in the params of the item (`world/items/marks`).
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
