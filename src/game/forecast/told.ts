import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Colours for the names of posters about love and about work. */
export const INK = { love: '#733b1f', work: '#134564' } as const;

/** Tells all views with numbers of votes to refresh them. */
export function told(): void {
  for (const message of ['MSG_REFRESH_RANK_ITEM_LIST', 'MSG_CHANGE_ALL_VOTE_CNT', 'MSG_CHANGE_REWARD_PROGRESS'] as const) MsgHandler.sendMsg(message);
}
/** Votes for a poster with a ticket, or free after a video. */
export function vote(uid: string, bFree = false): void {
  if (!game.mgrForecast.voteItemToRank(uid, bFree)) return;
  game.mgrForecast.addReportVoteToRank();
  told();
}
