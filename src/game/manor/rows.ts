/** A house that can stand in the country. */
export interface ManorHouseRow {
  id: number;
  name: string;
  icon: string;
  /** From outside. */
  img: string;
  prosperous: number;
  /** What a new player has of it. */
  defaultAmount: number;
}
declare module '@/cfg' {
  interface Tables {
    manor_house_db: ManorHouseRow;
  }
}
