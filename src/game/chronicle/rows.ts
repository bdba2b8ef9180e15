/** A stage of an era. */
export interface TimesProgressRow {
  id: number;
  times: number;
  stage: number;
  name: string;
  /** Game days, both included. */
  startTimes: number;
  endTimes: number;
  /** Condition of a stage that not every life reaches. If the condition holds, this stage replaces the stage before it. */
  condition?: string;
  timeNewsId: number;
  quickReportDesc: string;
  hightLightPlaceId: number[];
  questionPlaceId: number[];
  plaintPlaceId: number[];
}
export interface TimesNewsRow {
  id: number;
  conversationId: number;
  newsMapIcon: string;
}
export interface TimesNewsConversationRow {
  id: number;
  desc: string;
  /** Id of the next line; 0 at the end. */
  nextIds: number;
}
export interface TimesPlaceDescRow {
  id: number;
  /** The place's name on the map. */
  placeName: string;
  desc: string;
}
interface Note {
  id: number;
  /** Number of the era. */
  age: number;
  stage: number;
  text: string;
  /** The note is shown only if this condition holds. */
  condition?: string;
}
export type TimesNewsNotesTaskRow = Note;
export interface TimesNewsNotesFamilyRow extends Note {
  /** The person whom the note is about; −1: for players without a partner. */
  npcId: number;
  bMinimum?: 0 | 1;
}
export interface TimesNewsNotesOpportunityRow extends Note {
  /** Position of the note in the list. */
  index: number;
}

declare module '@/cfg' {
  interface Tables {
    times_progress_db: TimesProgressRow;
    times_news_db: TimesNewsRow;
    times_news_conversation_db: TimesNewsConversationRow;
    times_place_desc_db: TimesPlaceDescRow;
    times_news_notes_task_db: TimesNewsNotesTaskRow;
    times_news_notes_family_db: TimesNewsNotesFamilyRow;
    times_news_notes_opportunity_db: TimesNewsNotesOpportunityRow;
  }
}
