/** A stage of an era. */
export interface TimesProgressRow {
  id: number;
  times: number;
  stage: number;
  name: string;
  /** Game days, both included. */
  startTimes: number;
  endTimes: number;
  /** Of a stage that not every life comes to: where it holds, it takes the place of the one before it. */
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
  /** 0 at the end. */
  nextIds: number;
}
export interface TimesPlaceDescRow {
  id: number;
  /** As the map calls it. */
  placeName: string;
  desc: string;
}
interface Note {
  id: number;
  /** The era. */
  age: number;
  stage: number;
  text: string;
  /** Nobody is sent where there is nothing for him. */
  condition?: string;
}
export type TimesNewsNotesTaskRow = Note;
export interface TimesNewsNotesFamilyRow extends Note {
  /** The sweetheart who reads it; −1: nobody's. */
  npcId: number;
  bMinimum?: 0 | 1;
}
export interface TimesNewsNotesOpportunityRow extends Note {
  /** Its place in the list. */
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
