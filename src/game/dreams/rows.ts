/** What a day has in store. The phone's lock page shows it like a leaf of an almanac. */
export interface FateRow {
  id: number;
  weight: number;
  /** Begins as the fate is drawn. */
  buffId: number;
  /** What one should do today, and what one shouldn't; both are written downwards. */
  title1: string;
  title2: string;
  desc1: string;
  /** What the buff is about, and its percentage. */
  desc2: string;
  addParam: number;
  /** When it can be drawn at all. */
  condition?: string;
}

export type DreamPlace = 'nodePos1' | 'nodePos2' | 'nodePos3' | 'nodePos4' | 'nodePos5';
/** Up to five figures that talk to each other in the clouds. The lists of the figures run in parallel. */
export interface DreamRow {
  id: number;
  Condtion: string;
  posArr: DreamPlace[];
  /** Portraits, or things that speak. */
  roleIcons: string[];
  /** Looks to the other side. */
  bFlip: boolean[];
  /** Rows of `dream_word_db`, in the order in which they are said. */
  wordIds: number[];
}
export interface DreamWordRow {
  id: number;
  /** Where the speaker stands. */
  sayName: DreamPlace;
  /** Rich text. */
  word: string;
  /** Seconds. */
  duration: number;
}

declare module '@/cfg' {
  interface Tables {
    dream_db: DreamRow;
    dream_word_db: DreamWordRow;
    fate_db: FateRow;
  }
}
