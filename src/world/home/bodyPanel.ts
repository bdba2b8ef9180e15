import type { Node } from '@/engine/node';
import { bubble, group, spot } from '@/kit/words';
import { game } from '@/zvframework/game';

const SIZE = 0.62;

/** The player's state, which eating and resting at home change. */
export const bodyPanel = group(
  'nodeBody',
  bubble('panelSmall', [spot('nodeStates', { width: 178, height: 52 })], { padding: { left: 8, right: 8, top: 6, bottom: 10 } }),
  { x: -400, y: 244, anchor: 'LLT' },
);
export function showBody(nodeStates: Node): void {
  nodeStates.addChild(game.mgrDirector.createView('vBodyStates')).scale = SIZE;
}
