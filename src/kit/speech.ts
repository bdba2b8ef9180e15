import { Node } from '@/engine/node';
import { words } from './build';
import { type AnyPiece, type Piece, piece } from './piece';
import { bubble, deco, say } from './words';

const TAIL = 24;
const TIP = -1.4;
const OVER_TIP = 12;

/** A speech bubble. Its node is at the tip of the tail; `paper` is its colour. */
export function speech(what: AnyPiece, paper = 0xffffff): Node {
  const node = new Node('bubble');
  const tail = node.addChild(deco('speechTail').build());
  const box = node.addChild(bubble('speech', [what], { padding: { left: 16, right: 16, top: 9, bottom: 11 } }).build());
  tail.color = paper;
  box.color = paper;
  tail.scale = 0.7;
  lean(node, 0, 0);
  return node;
}

/** `signs`: most characters of a text that stays in one line. `width`: width at which longer texts break. */
const LINE = { signs: 13, width: 250 } as const;
/** The text of a speech bubble, as narrow as its words. */
export const said = (line: string): Piece =>
  piece(() => {
    if ([...line].length <= LINE.signs) return say(line, 'title').build();
    const { node, label } = words(line, 'title', { width: LINE.width, textAlign: 'center' });
    node.width = Math.ceil(label.textWidth);
    return node;
  });
/** A speech bubble with this line. */
export const spoken = (line: string, paper?: number): Node => speech(said(line), paper);

/** Returns the size of a bubble, with its tail. */
export const roomOf = ({ children: [, box] }: Node): { width: number; height: number } => ({ width: box!.width, height: box!.height + OVER_TIP });

/** Moves the text of a bubble sideways and up. The tail grows, and stays at the speaker. */
export function lean({ children: [tail, box] }: Node, aside: number, up: number): void {
  tail!.scaleY = 0.7 + up / TAIL;
  tail!.y = TIP + (tail!.scaleY * TAIL) / 2;
  box!.setPosition(aside, OVER_TIP + up + box!.height / 2);
}
