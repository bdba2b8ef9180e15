import type { TableTalk } from '@/world/home/comforts';

/** What is said over one supper. Whoever speaks must sit at the table. */
export interface SupperTalkRow {
  id: number;
  Condition: string;
  lines: TableTalk;
}

declare module '@/cfg' {
  interface Tables {
    supper_talk_db: SupperTalkRow;
  }
}
