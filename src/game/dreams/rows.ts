/** The fate of a day. The phone's lock page shows it like a leaf of an almanac. */
export interface FateRow {
  id: number;
  weight: number;
  /** A buff that begins when the fate is drawn. */
  buffId: number;
  /** Advice of the day: something to do, and something to avoid. Both are written vertically. */
  title1: string;
  title2: string;
  desc1: string;
  /** Words for the value that the buff changes, and its percentage. */
  desc2: string;
  addParam: number;
  /** Condition for drawing this fate. */
  condition?: string;
}

export type DreamPlace = 'nodePos1' | 'nodePos2' | 'nodePos3' | 'nodePos4' | 'nodePos5';
/** A dream: up to five figures in the clouds who talk to each other. `posArr`, `roleIcons` and `bFlip` are parallel lists. */
export interface DreamRow {
  id: number;
  Condtion: string;
  posArr: DreamPlace[];
  /** Icons of the figures: people, or things that talk. */
  roleIcons: string[];
  /** Whether the figure is mirrored. */
  bFlip: boolean[];
  /** Rows of `dream_word_db`, in the order in which they are said. */
  wordIds: number[];
}
export interface DreamWordRow {
  id: number;
  /** Place of the speaker. */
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
