type Range = [least: number, most: number];

export interface SecondHandBaseConfigRow {
  id: number;
  /** Seconds of riding after which a neighbour has other items. */
  refreshCd: number;
}
/** A neighbour with things to sell. */
export interface SecondHandNpcRow {
  /** Id in `fix_NPC_feedback_db`. */
  id: number;
  /** Kinds of items that the neighbour can have. */
  itemIdPool: number[];
  /** Greetings. */
  initWards: string[];
  spineId: string;
}
export interface SecondHandItemRow {
  id: number;
  /** Item id in the bag. */
  itemId: number;
  name: string;
  /** Kilograms. */
  weight: number;
  icon: string;
  bigIcon: string;
  /** Picture of the button that turns the item over. Only for kinds with something to see on their back. */
  flipBtnIcon?: string;
  /** Flaws that such an item can have. */
  flawIds: number[];
  /** 元 that neighbours ask for the item. */
  originPriceRange: Range;
  /** 元 for a working item, drawn anew each day. */
  basePriceRange: Range;
  /** Chance that a repair succeeds, 0 to 1. */
  repairSuccessRatio: Range;
  /** Price without a repair, as a factor for the day's price times the chance that a repair succeeds. */
  sellItemParam: number;
  /** Share of the price without a repair that a failed repair takes away. */
  failedDeductionRatio: number;
}
export interface SecondHandItemFlawRow {
  id: number;
  /** Change of the price if the player asks about the flaw: −0.08 makes the item 8 % cheaper. */
  priceDeltaRatio: number;
  /** Whether the flaw is on the back. */
  bFlip: boolean;
  /** Position from the middle of the large picture. */
  pos: [x: number, y: number];
  zIndex: number;
  icon: string;
}
export interface SecondHandNpcConversationRow {
  id: number;
  npcId: number;
  flawId: number;
  contents: string[];
}

declare module '@/cfg' {
  interface Tables {
    second_hand_base_config_db: SecondHandBaseConfigRow;
    second_hand_npc_db: SecondHandNpcRow;
    second_hand_item_db: SecondHandItemRow;
    second_hand_item_flaw_db: SecondHandItemFlawRow;
    second_hand_npc_conversation_db: SecondHandNpcConversationRow;
  }
}
