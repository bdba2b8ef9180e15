import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import type { vExpressBubble } from './vExpressBubble';

const SIZE = 0.82;

/** Shows a person in a dialog, with the feet at the lower edge of the node, and what they say. The figure goes back to its pool with the node. */
export function figureIn(node: Node, npcId: number, says?: string, side: 1 | -1 = -1): vExpressBubble | null {
  const { spineId, idleAnim, height } = cfg.get_express_npc_db(npcId)!;
  const feet = 8 - node.height / 2;
  const figure = node.addChild(game.mgrPool.get('spine', spineId)!);
  figure.setPosition(0, feet);
  figure.scaleX = side * SIZE;
  figure.scaleY = SIZE;
  figure.play(idleAnim);
  node.on('destroyed', () => game.mgrPool.put(figure));
  if (says === undefined) return null;
  const bubble = node.addChild(game.mgrDirector.createView('vExpressBubble') as vExpressBubble);
  bubble.setStr(says);
  // `height` is that in the station, where figures are half as large.
  bubble.setPosition(0, feet + 2 + height * 2 * SIZE);
  return bubble;
}
