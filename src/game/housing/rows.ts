/** What a parent works at. */
export interface ParentsWorkRow {
  id: number;
  name: string;
}
declare module '@/cfg' {
  interface Tables {
    parents_work_db: ParentsWorkRow;
  }
}
