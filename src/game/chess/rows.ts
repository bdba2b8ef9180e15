/** An endgame that is played in the park. */
export interface ChessBishopEndingRow {
  id: number;
  name: string;
  /** Ten rows from black's edge down, a point for an empty square; see `ChessCommon`. */
  board: string;
  /** Marks hard endgames, which are used for challenges: thinking three moves ahead isn't enough to win them. */
  bHard?: boolean;
}
/** A lost game that a passer-by can't forget, and the person who won it. */
export interface MemoryChessRow {
  id: number;
  npcName: string;
  /** Portrait of the winner. */
  headIcon: string;
  /** A name of `chess_bishop_ending_db`. */
  mapName: string;
  /** Words of the passer-by before the game, and when it is won or lost this time. */
  begins: string;
  wins: string;
  loses: string;
}

/** The name of an endgame in the chess club 聚贤棋社. */
export interface ChallengeEndingRow {
  id: number;
  /** A name of `chess_bishop_ending_db`. */
  name: string;
  endingNmae: string;
}
/** An opponent in the chess club 聚贤棋社, by the person's number in the town. Lines have at most 16 characters. */
export interface ChallengeNpcRow {
  id: number;
  /** Weight in the daily draw. */
  refreshWight: number;
  name: string;
  /** Pictures: at a table, as a round head, at the board, and as the opponent of another person. */
  headIcon: string;
  headIcon2: string;
  headIcon3: string;
  challengeIcon: string;
  /** Picture of something that the person always has on the table. */
  thing: string;
  begins: string;
  /** Remarks in the middle of a game. */
  habits: string[];
  wins: string;
  loses: string;
  /** Words of a beaten opponent, who stays at the table. */
  advice: string;
}
export interface ChallengeRewardRow {
  /** The round of prizes: 1, 2, 3 … */
  id: number;
  reward: [itemId: number, amount: number][];
}
export interface ChallengeConfigRow {
  id: number;
  /** Opponents a day. */
  daliyNpcAmount: number;
  /** For each stage of the ladder: id of the story step that the player must have reached. The first of these steps begins the story. */
  challengeRefreshPlotTaskId: number[];
  /** Pictures of the player, in place of `headIcon` and `headIcon2`. */
  roleHeadIcon: string;
  roleHeadIcon2: string;
}

/** A prize for the number of boards that the player has made. That number rises with the id. */
export interface SelfMadeCountRewardRow {
  id: number;
  madeCount: number;
  reward: [itemId: number, amount: number];
}
/** A prize for the number of games on boards of others. */
export interface SelfMadeChallengeRewardRow {
  id: number;
  challengeCount: number;
  reward: [itemId: number, amount: number];
}
/** A part of the list of boards, from which some are recommended. */
export interface SelfMadeRecommendRow {
  id: number;
  /** Percent of the list, from the best board down. */
  rateRange: [low: number, high: number];
  weight: number;
}
export interface SelfMadeConfigRow {
  id: number;
  /** Most boards that a player may keep. */
  selfMadeMapMaxAmount: number;
  /** Boards in a list of others' boards. */
  recommendMapAmount: number;
  /** Prizes shown at the two entries: for making boards, and for playing other players' boards. */
  rewards1: [itemId: number, amount: number][];
  rewards2: [itemId: number, amount: number][];
}

declare module '@/cfg' {
  interface Tables {
    chess_challenge_bishop_ending: ChallengeEndingRow;
    chiness_chess_challenge_db: ChallengeNpcRow;
    chiness_chess_challenge_reward_db: ChallengeRewardRow;
    chiness_chess_challenge_base_config: ChallengeConfigRow;
    chinese_chess_self_made_count_reward_db: SelfMadeCountRewardRow;
    chinese_chess_self_made_challenge_count_reward_db: SelfMadeChallengeRewardRow;
    chinese_chess_self_made_recommend_db: SelfMadeRecommendRow;
    chinese_chess_self_made_config_db: SelfMadeConfigRow;
    chess_bishop_ending_db: ChessBishopEndingRow;
    memory_chess_bishop_ending_db: MemoryChessRow;
  }
}
