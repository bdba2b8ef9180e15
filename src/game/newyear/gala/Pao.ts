import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { widthOf } from '@/engine/text/font';
import { cover, fill, picture, words } from '@/kit/build';
import { piece } from '@/kit/piece';
import { textStyles } from '@/kit/style';

const SIZE = 31;
/** Greatest width of a line. */
const WIDEST = 260;

/** A speech bubble on the stage. The origin of the node is its middle. */
export class Pao extends Node {
  private readonly label: Label;
  private readonly tail = this.addChild(picture('2d/ui/kit/speechTail'));
  private readonly box = this.addChild(new Node());

  constructor() {
    super('nodePao');
    const { node, label } = words('', 'title', { size: SIZE, width: WIDEST, textAlign: 'center' });
    node.name = 'labelTip';
    this.label = label;
    cover(this.box, 'speech');
    fill(this.box, 'row', [piece(() => node)], { padding: { left: 22, right: 22, top: 12, bottom: 14 } });
  }
  say(text: string): void {
    const width = widthOf(text, { ...textStyles.title, size: SIZE });
    const lines = Math.ceil(width / WIDEST);
    this.label.node.width = lines > 1 ? Math.min(WIDEST, Math.ceil(width / lines + SIZE)) : Math.ceil(width) + 2;
    this.label.string = text;
  }
  /** Places the bubble beside the speaker, with the tail pointing back. `right`: where the curtain begins. */
  hang(x: number, y: number, right: number): void {
    this.setPosition(Math.min(x, right - this.box.width / 2), y);
    const room = this.box.width / 2 - 34;
    this.tail.setPosition(Math.max(-room, Math.min(room, 24 - this.x)), -this.box.height / 2 - 9);
  }
}
