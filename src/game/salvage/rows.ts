/** Something that was lost long ago, and may be worth a lot. */
export interface TreasureIdentificationItemRow {
  id: number;
  /** What it is in the bag. */
  itemId: number;
  icon: string;
}

declare module '@/cfg' {
  interface Tables {
    treasure_identification_item_db: TreasureIdentificationItemRow;
  }
}
