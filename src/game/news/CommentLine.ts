/*
 * Builds the box of one comment, a rich text on an inset background, complete as soon as it is
 * constructed.
 */
import { Node } from '@/engine/node';
import { RichText } from '@/engine/richText';
import { cover, fill } from '@/kit/build';
import { textStyles } from '@/kit/style';

const WIDTH = 276;
const PADDING = 10;
const { face, size, weight } = textStyles.label;

/** A reader's comment on an article. */
export class CommentLine extends Node {
  constructor(richText: string) {
    super('comment');
    cover(this, 'inset');
    const words = this.addChild(new Node()).addComponent(RichText);
    // The text wraps at 276 - 2 * 10 = 256, which leaves the padding free on both sides.
    words.set({ string: richText, face, weight, fontSize: size, lineHeight: 24, maxWidth: WIDTH - 2 * PADDING });
    fill(this, 'column', [], { width: WIDTH, padding: PADDING, items: 'start' });
  }
}
