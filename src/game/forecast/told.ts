import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Names of what is about two people, and of what is about work. */
export const INK = { love: '#733b1f', work: '#134564' } as const;

/** Views that show a count read it again. */
export function told(): void {
  for (const message of ['MSG_REFRESH_RANK_ITEM_LIST', 'MSG_CHANGE_ALL_VOTE_CNT', 'MSG_CHANGE_REWARD_PROGRESS'] as const) MsgHandler.sendMsg(message);
}
/** Votes for a ticket, or free after a film. */
export function vote(uid: string, bFree = false): void {
  if (!game.mgrForecast.voteItemToRank(uid, bFree)) return;
  game.mgrForecast.addReportVoteToRank();
  told();
}
