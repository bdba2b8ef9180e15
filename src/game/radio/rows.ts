import type { NewsMold } from './effects';

/** A pool from which the week's news is drawn. Of all pools whose condition holds, the last is used. */
export interface RadioStationNewsPoolRow {
  id: number;
  /** Marks the pool that is used if no condition of another pool holds. */
  bMinimumGuarantee?: 0 | 1;
  condition?: string;
  newIds: number[];
}
export interface RadioStationNewsRow {
  id: number;
  weight: number;
  /** The changes that the news brings: rows of `radio_station_effect_db`, each with the number of a variant, from 1. */
  effects: [effectId: number, variant: number][];
  conversationId: number;
  /** Ids of the hosts at the left and at the right. */
  hosts: [number, number];
  /** Hint beside the radio button until the news is heard: at most 14 characters. */
  tip: string;
  /** `desc`: summary at the end. `highlightDesc`: the changes, in colours. */
  desc: string;
  highlightDesc: string;
  /** Picture in the studio's window. */
  picture: string;
}
/** A change that news can bring; `id`: a number of `RADIO_STATION_EFFECT_TYPE`. */
export interface RadioStationEffectRow {
  id: number;
  mold: NewsMold[];
  /** For each variant, the number or the percent that is added. */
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
  /** Id of the next line; 0 at the end. */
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
