import type { AuctionWordRow, BidderRow } from '@/world/auction/AuctionNpc';

export interface TreasureIdentificationBaseConfigRow {
  id: number;
  auctionNpcNumRange: [least: number, most: number];
  /** Parts of the price that the house keeps: when nobody wanted it, and when somebody did. */
  failDeductionRatio: number;
  successDeductionRatio: number;
  /** 元, for something that should not have been there. */
  fakeFine: number;
}
/** How somebody bids for one kind of treasure. */
export interface TreasureIdentificationNpcRow extends BidderRow {
  id: number;
  /** Of `treasure_identification_item_db`. */
  itemId: number;
}

declare module '@/cfg' {
  interface Tables {
    treasure_identification_base_config_db: TreasureIdentificationBaseConfigRow;
    treasure_identification_npc_db: TreasureIdentificationNpcRow;
    treasure_not_add_word_db: AuctionWordRow;
  }
}
