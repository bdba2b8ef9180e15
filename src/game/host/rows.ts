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
export interface LocalCdkRow {
  id: number;
  /** What the player types, sign by sign. Everybody can read it in the game's files: it may only give small things. */
  key: string;
  rewards: [itemId: number, amount: number][];
  /** With one, the code works as often as this holds. */
  condition?: string;
}
declare module '@/cfg' {
  interface Tables {
    cop_db: CopRow;
    cop_process_db: CopProcessRow;
    local_cdk_db: LocalCdkRow;
  }
}
