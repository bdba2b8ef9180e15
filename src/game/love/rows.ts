/** What somebody shows to his friends. */
export interface LoveFriendCycleShowRow {
  id: number;
  content: string;
  picture: string;
  /** What the player may write under it, and what is answered. */
  comment: [says: string, reply: string][];
}
/** A post as it stands in the record. Times in seconds of the game's clock. */
export interface CycleInfo {
  cycleId: number;
  time: number;
  bNew: boolean;
  likeAmount: number;
  bLiked: boolean;
  /** −1: nothing was written. */
  commentIndex: number;
  answerCommentTime: number;
}
declare module '@/cfg' {
  interface Tables {
    love_friend_cycle_show_db: LoveFriendCycleShowRow;
  }
}
