type Range = [least: number, most: number];

export interface SecondHandBaseConfigRow {
  id: number;
  /** Seconds of collecting after which somebody has other things. */
  refreshCd: number;
}
/** A neighbour with things to sell. */
export interface SecondHandNpcRow {
  /** As he answers in the street. */
  id: number;
  /** What he may have. */
  itemIdPool: number[];
  /** How he greets. */
  initWards: string[];
  spineId: string;
}
export interface SecondHandItemRow {
  id: number;
  /** What it is in the bag. */
  itemId: number;
  name: string;
  /** Kilograms. */
  weight: number;
  icon: string;
  bigIcon: string;
  /** Only for what has something to see on its back. */
  flipBtnIcon?: string;
  /** What may be seen on one of them. */
  flawIds: number[];
  /** 元 that are asked for it. */
  originPriceRange: Range;
  /** 元 that it brings when it works, drawn anew each day. */
  basePriceRange: Range;
  /** How likely a repair succeeds, 0 to 1. */
  repairSuccessRatio: Range;
  /** What it brings without a repair, in parts of price and chance. */
  sellItemParam: number;
  /** What a failed repair takes from that. */
  failedDeductionRatio: number;
}
export interface SecondHandItemFlawRow {
  id: number;
  /** What speaking of it changes about the price. */
  priceDeltaRatio: number;
  /** On the back. */
  bFlip: boolean;
  /** From the middle of the large picture. */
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
