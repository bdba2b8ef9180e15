import { Node } from '@/engine/node';
import type { AnyPiece } from './piece';
import { bubble, deco } from './words';

/** Words in a bubble. The node stands at the tip of its tail; `paper` colours it. */
export function speech(words: AnyPiece, paper = 0xffffff): Node {
  const node = new Node('bubble');
  const tail = node.addChild(deco('speechTail').build());
  const box = node.addChild(bubble('speech', [words], { padding: { left: 16, right: 16, top: 9, bottom: 11 } }).build());
  tail.color = paper;
  box.color = paper;
  tail.scale = 0.7;
  tail.y = 7;
  box.y = box.height / 2 + 12;
  return node;
}
