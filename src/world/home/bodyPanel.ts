import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { watchPurse } from '@/kit/purse';
import { bubble, group, pill, spot } from '@/kit/words';
import { game } from '@/zvframework/game';

const SIZE = 0.8;

/** The player's state and his purse, which supper and rest at home change. */
export const bodyPanel = group(
  'nodeBody',
  bubble('panelSmall', [spot('nodeStates', { width: 224, height: 67 }), pill('labelMoney', 'coin')], {
    gap: 4,
    padding: { left: 8, right: 8, top: 6, bottom: 12 },
  }),
  { x: -378, y: 216, anchor: 'LLT' },
);
export function showBody({ nodeStates, labelMoney }: { nodeStates: Node; labelMoney: Label }): void {
  nodeStates.addChild(game.mgrDirector.createView('vBodyStates')).scale = SIZE;
  watchPurse(labelMoney);
}
