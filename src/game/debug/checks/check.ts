export type Row = Record<string, unknown>;

/** Tables of which a check knows neither whether they exist yet nor whether their rows are whole: that is what it finds out. */
export interface TableReader {
  row(table: string, id: unknown): Row | undefined;
  rows(table: string): Row[];
}
export interface Inspection extends TableReader {
  /** One line for one fault. */
  report(line: string): void;
  /** Pictures that rows name; one that is missing is reported by the loader. */
  request(picture: unknown): void;
}
export interface TableCheck {
  heading: string;
  run(inspection: Inspection): void;
}

/** Neither missing, nor 0, nor an empty text. */
export const isSet = (value: unknown): boolean => value !== undefined && value !== null && value !== 0 && value !== '';
export const isMissing = (value: unknown): boolean => value === undefined || value === null;
export const holds = (value: unknown, count: number): boolean => Array.isArray(value) && value.length === count;
/** What is no list counts as an empty one. */
export const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
export const pairsOf = (value: unknown): unknown[][] => listOf(value).map(listOf);
