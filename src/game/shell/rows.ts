/** A line of what is new. Rows that follow each other with one `noticeId` are one notice; the last notice is the newest. */
export interface UpdateNoticeRow {
  id: number;
  noticeId: number;
  year: number;
  month: number;
  day: number;
  /** New things, changes, and mended faults. */
  update: string;
  optimize: string;
  bug: string;
}
/** An account that may take its save to another channel. */
export interface RecordMoveOutRow {
  id: number;
  /** user_channel */
  uuid: string;
}
declare module '@/cfg' {
  interface Tables {
    update_notice_db: UpdateNoticeRow;
    record_move_out_uuid_db: RecordMoveOutRow;
  }
}
