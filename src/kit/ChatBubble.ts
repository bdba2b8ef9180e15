import type { Label } from '@/engine/label';
import { wish } from '@/engine/layout';
import { Node } from '@/engine/node';
import { widthOf } from '@/engine/text/font';
import { sizesOf } from '@/engine/text/legible';
import { cover, fill, words } from './build';
import { textStyles } from './style';

const WIDEST = 214;
const { face, size, line, weight } = textStyles.label;

/** A chat message. Its width is that of the whole text from the start, so that it doesn't change while the text is typed. */
export class ChatBubble extends Node {
  readonly label: Label;

  constructor(text: string, bMine: boolean, first = '') {
    super('message');
    const width = Math.min(WIDEST, Math.ceil(widthOf(text, { face, size: sizesOf(size, line, 'ample')[0]!, weight })) + 1);
    const { node, label } = words(first, 'label', { width, inLine: true });
    this.label = label;
    cover(this, bMine ? 'cardDone' : 'insetLight');
    this.addChild(node);
    fill(this, 'column', [], { padding: { left: 12, right: 12, top: 8, bottom: 8 } });
    wish(this, { align: bMine ? 'end' : 'start' });
  }
}
