import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';

/** A card of the large ticket: three pictures, which win when they are the same, and an amount. */
export class CardCell extends Component {
  spriteIcon1!: Sprite;
  spriteIcon2!: Sprite;
  spriteIcon3!: Sprite;
  spriteMoney!: Node;
  labelMoney!: Label;
  spriteWin!: Node;
  spriteWinLight!: Node;
  spriteGoldMoney!: Node;
  labelGoldMoney!: Label;
}
