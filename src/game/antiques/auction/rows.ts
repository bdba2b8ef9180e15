import type { AuctionWordRow, BidderRow } from '@/world/auction/AuctionNpc';

export interface TreasureIdentificationBaseConfigRow {
  id: number;
  auctionNpcNumRange: [least: number, most: number];
  /** Parts of the price that the auction house keeps: `fail…` if nobody bid, `success…` if somebody did. */
  failDeductionRatio: number;
  successDeductionRatio: number;
  /** Fine in 元 when a sold thing is confiscated. */
  fakeFine: number;
}
/** How one bidder bids for one kind of treasure. */
export interface TreasureIdentificationNpcRow extends BidderRow {
  id: number;
  /** Id of a row in `treasure_identification_item_db`. */
  itemId: number;
}

declare module '@/cfg' {
  interface Tables {
    treasure_identification_base_config_db: TreasureIdentificationBaseConfigRow;
    treasure_identification_npc_db: TreasureIdentificationNpcRow;
    treasure_not_add_word_db: AuctionWordRow;
  }
}
