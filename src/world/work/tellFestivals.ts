import { MsgHandler } from '@/zvframework/MsgHandler';
import type { WorkKind } from './kinds';

/** What festivals are told about a finished job or game. */
export interface FestiveWork {
  workId?: WorkKind;
  /** Whether the job or game went well. */
  bWell?: boolean;
}

/**
 * Tells festivals of a job or game that `endWork` doesn't settle, so that they can reward it. If one of them fails, the player still keeps what they
 * have earned.
 * @piece work
 */
export function tellFestivals(work: FestiveWork): void {
  try {
    MsgHandler.sendMsg('MSG_FESTIVE_WORK', work);
  } catch (error) {
    console.error('a festival failed over', work, error);
  }
}
