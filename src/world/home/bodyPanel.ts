import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { eye } from '@/engine/text/legible';
import { piece } from '@/kit/piece';
import { watchPurse } from '@/kit/purse';
import { bubble, group, pill, spot } from '@/kit/words';
import { watchBody } from '@/world/role/watchBody';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';

/** Scale of the panel. On a small screen its letters are as large as in the street. */
const sizeNow = (): number => (eye.wants > 0 ? 0.95 : 0.8);
/** `STATES`: size of the body values, with some space around them. `ASIDE`, `DOWN`: distance of the panel from the corner of the screen. */
const [STATES, ASIDE, DOWN] = [{ width: 280, height: 84 }, 14, 10.5] as const;

const panelOf = (size: number) => {
  const [width, height] = [STATES.width * size, Math.floor(STATES.height * size)];
  return group(
    'nodeBody',
    bubble('panelSmall', [spot('nodeStates', { width, height }), pill('labelMoney', 'coin')], {
      gap: 4,
      padding: { left: 8, right: 8, top: 6, bottom: 12 },
    }),
    { x: ASIDE + 8 + width / 2 - 512, y: 288 - DOWN - (height + 56) / 2, anchor: 'LLT' },
  );
};

/** The player's body and purse, which supper and rest at home change. */
export const bodyPanel: ReturnType<typeof panelOf> = piece(() => panelOf(sizeNow()).build());
export function showBody({ nodeStates, labelMoney }: { nodeStates: Node; labelMoney: Label }): void {
  nodeStates.addChild(game.mgrDirector.createView('vBodyStates')).scale = sizeNow();
  watchPurse(labelMoney);
  // A player who gets too hungry or ill is warned here too: at home nobody takes them to the hospital, and supper can still help.
  Timer.callLoop(1, watchBody(), nodeStates);
}
