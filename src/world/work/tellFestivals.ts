import { MsgHandler } from '@/zvframework/MsgHandler';
import type { WorkKind } from './kinds';

/** A work or a game that is over, as festivals see it. */
export interface FestiveWork {
  workId?: WorkKind;
  /** There was something to be glad about in it. */
  bWell?: boolean;
}

/**
 * Tells festivals of a work or a game that `endWork` does not settle: each rewards it in its own way, with paddles, marbles and whatever else it
 * gives. The player keeps what he has earned also when one of them fails.
 * @piece work
 */
export function tellFestivals(work: FestiveWork): void {
  try {
    MsgHandler.sendMsg('MSG_FESTIVE_WORK', work);
  } catch (error) {
    console.error('a festival failed over', work, error);
  }
}
