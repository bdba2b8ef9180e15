import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';

/** One of ten: three who may look alike, and what they invite for. */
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
