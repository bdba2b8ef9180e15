/** `taskMaxCount`: notices for which the board has room. `oneDayMaxFinishTask`: favours that the player may accept a day without a card. */
export interface TrustConfigRow {
  id: number;
  taskMaxCount: number;
  oneDayMaxFinishTask: number;
}
/** A neighbour with requests. */
export interface TrustNpcRow {
  id: number;
  /** Their name on the map, under which the town also keeps how much they like the player. */
  npcTag: string;
  name: string;
  header: string;
  storyHeadIcon: string;
}
export interface TrustTaskRow {
  id: number;
  npcId: number;
  /** Only the neighbour's favours with the highest priority are drawn, by weight. */
  priority: number;
  weight: number;
  condition: string;
  /** Whether the favour can come again. All others can be done only once. */
  bRepeat: boolean;
  /** First and last step of the favour in `plot_main_task_db`. */
  startTaskId: number;
  endTaskId: number;
  rewardFeel: number;
  trustCoin: number;
  giveUpReduceFeel: number;
  desc: string;
}
export interface TrustShopRow {
  id: number;
  /** Place on the shelf, from 0. Offers that share a place take turns, a week each. */
  slot: number;
  icon: string;
  name: string;
  desc: string;
  price: [itemId: number, amount: number];
  items: [itemId: number, amount: number][];
  /** The good isn't sold to a player who owns one of these items. */
  ownItems: number[];
  /** Purchases a week; −1 for no limit. */
  maxBuyCount: number;
}

/** A person in the book of the town's people. */
export interface CharacterBookRow {
  /** From 1 on. The id gives the place in the book: nine people to a page. */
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
  /** Shown in place of the text while the story is locked. */
  des: string;
  /** Condition that opens the story. */
  contidion: string;
  /** Short text for what the player has to do to open the story. */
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
