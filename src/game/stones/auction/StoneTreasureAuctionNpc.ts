import { cfg } from '@/cfg';
import { AuctionNpc } from '@/world/auction/AuctionNpc';
import type { GambleStoneAuctionNpcRow } from '../rows';

/** A bidder for raw stones. */
export class StoneTreasureAuctionNpc extends AuctionNpc<GambleStoneAuctionNpcRow> {
  get auctionDataId(): number {
    return this.row.id;
  }
  get bidderId(): number {
    return this.auctionDataId;
  }
  protected wordOf(wordId: number): string | undefined {
    return cfg.get_stone_auction_not_add_word_db(wordId)?.content;
  }
}
