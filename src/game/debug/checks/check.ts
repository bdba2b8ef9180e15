export type Row = Record<string, unknown>;

/** Reads tables for the checks, which can't rely on a table or a field to be there. */
export interface TableReader {
  row(table: string, id: unknown): Row | undefined;
  rows(table: string): Row[];
}
export interface Inspection extends TableReader {
  /** Reports one fault in one line. */
  report(line: string): void;
  /** Loads a picture that a row names, because the loader reports a missing one. */
  request(picture: unknown): void;
}
export interface TableCheck {
  heading: string;
  run(inspection: Inspection): void;
}

/** Whether a value is neither missing, 0 nor an empty text. */
export const isSet = (value: unknown): boolean => value !== undefined && value !== null && value !== 0 && value !== '';
export const isMissing = (value: unknown): boolean => value === undefined || value === null;
export const holds = (value: unknown, count: number): boolean => Array.isArray(value) && value.length === count;
/** Returns the value if it is a list, else an empty one. */
export const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
export const pairsOf = (value: unknown): unknown[][] => listOf(value).map(listOf);
