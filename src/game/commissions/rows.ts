/** How many notices the board has room for, and how many may be taken a day without a card. */
export interface TrustConfigRow {
  id: number;
  taskMaxCount: number;
  oneDayMaxFinishTask: number;
}
/** A neighbour with requests. */
export interface TrustNpcRow {
  id: number;
  /** His name on the map, under which the town keeps what he thinks of the player. */
  npcTag: string;
  name: string;
  header: string;
  storyHeadIcon: string;
}
export interface TrustTaskRow {
  id: number;
  npcId: number;
  /** Of one neighbour's favours only those with the highest priority are drawn, by their weight. */
  priority: number;
  weight: number;
  condition: string;
  /** Comes again and again; others are done once. */
  bRepeat: boolean;
  /** First and last step of its series in `plot_main_task_db`. */
  startTaskId: number;
  endTaskId: number;
  rewardFeel: number;
  trustCoin: number;
  giveUpReduceFeel: number;
  desc: string;
}
export interface TrustShopRow {
  id: number;
  /** Place on the shelf, from 0. Those that share one take turns, a week each. */
  slot: number;
  icon: string;
  name: string;
  desc: string;
  price: [itemId: number, amount: number];
  items: [itemId: number, amount: number][];
  /** Things that the player gets only once. */
  ownItems: number[];
  /** A week; −1 as many as one likes. */
  maxBuyCount: number;
}

/** Somebody in the book of the town's people. */
export interface CharacterBookRow {
  /** From 1 on: nine to a page. */
  id: number;
  name: string;
  header: string;
  introduction: string;
  npcTag: string;
  storyIds: number[];
}
export interface CharacterStoryRow {
  id: number;
  title: string;
  content: string;
  /** In place of the text while it is locked. */
  des: string;
  /** Opens the story. */
  contidion: string;
  /** What has to be done for it, in a few words. */
  unlockDesc: string;
  rewards: [itemId: number, amount: number][];
}

declare module '@/cfg' {
  interface Tables {
    trust_config_db: TrustConfigRow;
    trust_npc_db: TrustNpcRow;
    trust_task_db: TrustTaskRow;
    trust_shop_db: TrustShopRow;
    character_book_db: CharacterBookRow;
    character_story_db: CharacterStoryRow;
  }
}
