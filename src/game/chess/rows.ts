/** An endgame that is played in the park. */
export interface ChessBishopEndingRow {
  id: number;
  name: string;
  /** Ten rows from black's edge down, a point for an empty square; see `ChessCommon`. */
  board: string;
  /** For challenges: thinking three moves ahead isn't enough to win. */
  bHard?: boolean;
}
/** A lost game that a neighbour can't forget, and its winner. */
export interface MemoryChessRow {
  id: number;
  npcName: string;
  /** The portrait of who plays. */
  headIcon: string;
  /** A name of `chess_bishop_ending_db`. */
  mapName: string;
  /** What is said before the game, and after it is won or lost once more. */
  begins: string;
  wins: string;
  loses: string;
}

/** What an endgame is called in 聚贤棋社. */
export interface ChallengeEndingRow {
  id: number;
  /** A name of `chess_bishop_ending_db`. */
  name: string;
  endingNmae: string;
}
/** An opponent in 聚贤棋社, by his number in the town. His lines have 16 signs at most. */
export interface ChallengeNpcRow {
  id: number;
  /** How often he is there, compared with the others. */
  refreshWight: number;
  name: string;
  /** At his table, as a round head, whose portrait it is at the board, and as somebody's opponent. */
  headIcon: string;
  headIcon2: string;
  headIcon3: string;
  challengeIcon: string;
  /** What he has always with him. */
  thing: string;
  begins: string;
  /** Said in the middle of a game, about nothing. */
  habits: string[];
  wins: string;
  loses: string;
  /** Words of a loser, who stays seated and helps the next one. */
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
  /** By the stage of the ladder: the step of its story without which it does not open. The first one begins the story. */
  challengeRefreshPlotTaskId: number[];
  /** The player, as `headIcon` and `headIcon2` show others. */
  roleHeadIcon: string;
  roleHeadIcon2: string;
}

/** For so many boards that the player has made. Both ladders rise with the id. */
export interface SelfMadeCountRewardRow {
  id: number;
  madeCount: number;
  reward: [itemId: number, amount: number];
}
/** For so many games on boards of others. */
export interface SelfMadeChallengeRewardRow {
  id: number;
  challengeCount: number;
  reward: [itemId: number, amount: number];
}
/** From which part of the boards, the best first, how many are recommended. */
export interface SelfMadeRecommendRow {
  id: number;
  /** Percent of them all. */
  rateRange: [low: number, high: number];
  weight: number;
}
export interface SelfMadeConfigRow {
  id: number;
  /** Boards that a player may keep. */
  selfMadeMapMaxAmount: number;
  /** How long the lists of others' boards are. */
  recommendMapAmount: number;
  /** Shown at the two doors: what one can get for making boards, and for playing those of others. */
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
