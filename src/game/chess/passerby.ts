import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { ChessPlayer } from './views/ChessGame';

/** Somebody of the street behind a board. */
export function passerby(id: number): ChessPlayer {
  const row = cfg.get_pedestrain_db(id);
  return { name: game.mgrGame.getNpcFeedbackConfig(row?.npcTag ?? '')?.npcName ?? '过路人', portrait: `portrait/${row?.spineId}/face` };
}
