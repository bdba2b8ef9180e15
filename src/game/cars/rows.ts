/** What can be built into a car. */
export interface CarPartRow {
  /** The item. */
  id: number;
  /** What it does, in a few words for the bag. */
  bagDesc: string;
}

declare module '@/cfg' {
  interface Tables {
    car_part_db: CarPartRow;
  }
}
