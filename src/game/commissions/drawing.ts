import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';
import type { TrustTaskRow } from './rows';

/** Favours that a neighbour can ask for now. */
export const drawable = (npcId: number): TrustTaskRow[] =>
  (game.mgrTrust.trustNpc2Task.get(npcId) ?? []).filter(
    ({ id, bRepeat, condition }) => (bRepeat || !game.mgrTrust.isOnceAcceptNpcTrust(npcId, id)) && Condition.holds(condition, `trust_task_db ${id}`),
  );

/** Draws one of a neighbour's favours with the highest priority, by weight. */
export function drawOne(npcId: number): TrustTaskRow | undefined {
  const rows = drawable(npcId);
  const first = Math.max(...rows.map(({ priority }) => priority));
  return RoundTableProbability(
    rows.filter(({ priority }) => priority === first),
    'weight',
  );
}
