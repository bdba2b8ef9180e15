/** A lost letter that the player can find. */
export interface FoundLetterRow {
  id: number;
  to: string;
  content: string;
  from: string;
  /** The player's words after reading it. */
  thinks: string;
}

declare module '@/cfg' {
  interface Tables {
    found_letter_db: FoundLetterRow;
  }
}
