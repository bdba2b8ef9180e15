export interface CopRow {
  /** The parameter's key. */
  id: string;
  /** Holds until the host delivers another value. */
  defaultValue: string;
}
export interface CopProcessRow {
  /** Key of the parameter to split. */
  id: string;
  splitChar: string;
  /** Keys of the pieces, in their order. */
  outputFieldNames: string[];
}
declare module '@/cfg' {
  interface Tables {
    cop_db: CopRow;
    cop_process_db: CopProcessRow;
  }
}
