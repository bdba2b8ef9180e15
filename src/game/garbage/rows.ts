/** A letter that somebody lost, and somebody else finds. */
export interface FoundLetterRow {
  id: number;
  to: string;
  content: string;
  from: string;
  /** What the finder thinks of it. */
  thinks: string;
}

declare module '@/cfg' {
  interface Tables {
    found_letter_db: FoundLetterRow;
  }
}
