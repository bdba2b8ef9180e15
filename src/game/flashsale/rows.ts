/** What lies on the racks. */
export interface FlashSaleItemRow {
  /** The item that goes into the bag: one for each unit. */
  id: number;
  /** At most three signs: it stands on a small tag. */
  name: string;
  icon: string;
}
/** A shopper of the great sale. */
export interface FlashSaleNpcRow {
  id: number;
  /** Of `spine_db`. */
  spineId: string;
  /** While there is nothing to be had, while somebody rolls on the floor, while somebody drums, and before a line that nobody may cross. */
  noFindWords: string[];
  skillWords1: string[];
  skillWords2: string[];
  skillWords3: string[];
}
/** What is no good manners, and helps: 1 rolls on the floor, 2 drums, 3 draws a line before a rack. */
export interface FlashSaleSkillRow {
  id: number;
  icon: string;
  name: string;
  desc: string;
  /** Seconds until it can be used again, and how long it lasts. */
  cd: number;
  duration: number;
  /** What one calls out meanwhile. */
  words: string[];
}
/** A place for a helper: ids 1 to 4, one after the other. */
export interface FlashSaleFriendSlotRow {
  id: number;
  /** 元 */
  cost: number;
  /** A video opens it, too. */
  bAd: boolean;
  /** From the start. */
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
