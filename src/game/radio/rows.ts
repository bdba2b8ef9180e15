import type { NewsMold } from './effects';

/** From where the week's news are drawn. Of all whose condition holds, the last counts. */
export interface RadioStationNewsPoolRow {
  id: number;
  /** Counts when no other does. */
  bMinimumGuarantee?: 0 | 1;
  condition?: string;
  newIds: number[];
}
export interface RadioStationNewsRow {
  id: number;
  weight: number;
  /** What it changes: a row of `radio_station_effect_db`, and which of its variants, from 1. */
  effects: [effectId: number, variant: number][];
  conversationId: number;
  /** Left and right. */
  hosts: [number, number];
  /** Beside the radio button, before it was heard: at most 14 signs. */
  tip: string;
  /** What is left of it in the end, and in colours what it changes. */
  desc: string;
  highlightDesc: string;
  /** What goes on before the studio's window. */
  picture: string;
}
/** Its id is a number of `RADIO_STATION_EFFECT_TYPE`. */
export interface RadioStationEffectRow {
  id: number;
  mold: NewsMold[];
  /** What is added, or per cent. */
  params: number[];
}
export interface RadioStationHostRow {
  id: number;
  name: string;
  spineId: string;
  scale: number;
  idleAnim: string;
}
export interface RadioStationConversationRow {
  id: number;
  talkName: string;
  conversation: string;
  /** 0 at the end. */
  nextId: number;
}
export interface RadioStationBaseConfigRow {
  id: number;
  /** Days that a piece of news lasts. */
  detectionRadius: number;
}

declare module '@/cfg' {
  interface Tables {
    radio_station_news_pool_db: RadioStationNewsPoolRow;
    radio_station_news_db: RadioStationNewsRow;
    radio_station_effect_db: RadioStationEffectRow;
    radio_station_host_db: RadioStationHostRow;
    radio_station_conversation_db: RadioStationConversationRow;
    radio_station_base_config_db: RadioStationBaseConfigRow;
  }
}
