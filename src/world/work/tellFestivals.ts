import { MsgHandler } from '@/zvframework/MsgHandler';
import type { WorkKind } from './kinds';

/** A work or a game that is over, as festivals see it. */
export interface FestiveWork {
  workId?: WorkKind;
  /** There was something to be glad about. */
  bWell?: boolean;
}

/** Each festival rewards it in its own way. `endWork` tells them by itself. Whoever has earned something gets it also when one of them fails. */
export function tellFestivals(work: FestiveWork): void {
  try {
    MsgHandler.sendMsg('MSG_FESTIVE_WORK', work);
  } catch (error) {
    console.error('a festival failed over', work, error);
  }
}
