import type { TableTalk } from '@/world/home/comforts';

/** A talk over supper. All its speakers must be at the table. */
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
