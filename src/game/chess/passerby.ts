import { cfg } from '@/cfg';
import type { BoardPlayer } from '@/kit/BoardGame';
import { game } from '@/zvframework/game';

/** Returns name and figure of a passer-by, for the chess board. */
export function passerby(id: number): BoardPlayer {
  const row = cfg.get_pedestrain_db(id);
  return { name: game.mgrGame.getNpcFeedbackConfig(row?.npcTag ?? '')?.npcName ?? '过路人', who: row?.spineId ?? '' };
}
