import { cfg } from '@/cfg';
import type { BoardPlayer } from '@/kit/BoardGame';
import { game } from '@/zvframework/game';

/** Somebody of the street behind a board. */
export function passerby(id: number): BoardPlayer {
  const row = cfg.get_pedestrain_db(id);
  return { name: game.mgrGame.getNpcFeedbackConfig(row?.npcTag ?? '')?.npcName ?? '过路人', who: row?.spineId ?? '' };
}
