import { cfg } from '@/cfg';
import { AuctionNpc } from '@/world/auction/AuctionNpc';

export class TreasureAuctionNpc extends AuctionNpc {
  get bidderId(): number {
    return this.row.npcId;
  }
  protected wordOf(wordId: number): string | undefined {
    return cfg.get_treasure_not_add_word_db(wordId)?.content;
  }
}
