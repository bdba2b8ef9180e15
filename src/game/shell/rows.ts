/** A line of a notice about changes. Rows that follow each other with one `noticeId` are one notice; the last notice is the newest. */
export interface UpdateNoticeRow {
  id: number;
  noticeId: number;
  year: number;
  month: number;
  day: number;
  /** Texts about new things. `optimize`: about changes. `bug`: about repaired faults. */
  update: string;
  optimize: string;
  bug: string;
}
/** An account that may move its save to another channel. */
export interface RecordMoveOutRow {
  id: number;
  /** In the form `user_channel`. */
  uuid: string;
}
declare module '@/cfg' {
  interface Tables {
    update_notice_db: UpdateNoticeRow;
    record_move_out_uuid_db: RecordMoveOutRow;
  }
}
