import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { canInitPos, type ManPool } from './grid';

/** A piece in the board editor: on the board, under the finger, or in a box, where a single piece stands for all of its kind. */
export class ChessManSelfMade extends Node {
  key = '';
  row = -1;
  col = -1;
  readonly numLabel: Label;
  /** Picture of an animal for the chess piece "elephant". It appears while the player drags that piece over a square where it may not stand. */
  private readonly elephant: Node[] = [];

  constructor(
    readonly pater: string,
    readonly manPool: ManPool,
  ) {
    super(pater);
    this.setContentSize(54, 54);
    const letter = pater.toLowerCase();
    const face = picture(`game/chess/${pater === letter ? 'r' : 'b'}_${letter}`);
    if (letter === 'x') this.elephant.push(picture('game/chessClub/elephantBehind'), picture('game/chessClub/elephantBefore'));
    this.addChild(face, 1);
    for (const [i, part] of this.elephant.entries()) this.addChild(part, 2 * i);
    const { node, label } = words('', 'number', { size: 18, color: color.white, outline: { color: color.ink, width: 2 } });
    node.setPosition(18, -24);
    this.addChild(node, 3);
    this.numLabel = label;
    this.refuse(false);
  }

  get bPut(): boolean {
    return this.key !== '';
  }
  get rest(): string[] {
    return this.manPool[this.pater]!;
  }
  canInitPos(row: number, col: number): boolean {
    return canInitPos(this.pater, row, col);
  }
  /** Shows how many pieces of this kind are left in the box. */
  updateRestNum(): void {
    this.numLabel.string = `x${this.rest.length}`;
    this.children[0]!.opacity = this.rest.length > 0 ? 255 : 70;
  }
  refuse(bRefuses: boolean): void {
    for (const part of this.elephant) part.active = bRefuses;
  }
}
