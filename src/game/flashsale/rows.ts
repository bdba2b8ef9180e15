/** Goods on the racks. */
export interface FlashSaleItemRow {
  /** The item that goes into the bag: one for each unit. */
  id: number;
  /** At most three characters, because the tag is small. */
  name: string;
  icon: string;
}
/** A shopper in the sale. */
export interface FlashSaleNpcRow {
  id: number;
  /** Id in `spine_db`. */
  spineId: string;
  /**
   * Lines of the shopper. `noFindWords`: no rack has anything left. `skillWords1`: watching somebody on the floor. `skillWords2`: driven off by a
   * drum. `skillWords3`: kept from a rack by a line.
   */
  noFindWords: string[];
  skillWords1: string[];
  skillWords2: string[];
  skillWords3: string[];
}
/**
 * A skill for the sale. 1 rolls on the floor, which draws shoppers away from the racks; 2 drums, which drives them off; 3 draws a line before a rack,
 * which keeps them out.
 */
export interface FlashSaleSkillRow {
  id: number;
  icon: string;
  name: string;
  desc: string;
  /** `cd`: seconds until it can be used again. `duration`: seconds that it lasts. */
  cd: number;
  duration: number;
  /** Lines of the person who uses it. */
  words: string[];
}
/** A place for a helper, with ids 1 to 4. The places are unlocked in this order. */
export interface FlashSaleFriendSlotRow {
  id: number;
  /** Price in 元. */
  cost: number;
  /** Whether the player can also unlock the place with a video. */
  bAd: boolean;
  /** Whether the place is open from the start. */
  bUnlock: boolean;
}

declare module '@/cfg' {
  interface Tables {
    flash_sale_item_db: FlashSaleItemRow;
    flash_sale_npc_db: FlashSaleNpcRow;
    flash_sale_skill_db: FlashSaleSkillRow;
    flash_sale_friend_slot_db: FlashSaleFriendSlotRow;
  }
}
