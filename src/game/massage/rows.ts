/** What an answer does: a code, and what it needs. */
export type MassageEffect = readonly [code: number, first?: number, second?: number];

export interface MassageTherapistRow {
  id: number;
  name: string;
  desc: string;
  /** 元 */
  price: number;
  /** Of the stories. */
  npcId: number;
  portrait: string;
  skillIds: number[];
  /** Whose hands they are. */
  massageSpineId: string;
}
export interface MassageSkillRow {
  id: number;
  /** 1 massage, 2 cupping. */
  item: number;
  /** Seconds, and as many minutes of the game. */
  consumeTime: number;
  b1Ratio?: number;
  b2Ratio?: number;
  /** What each jar does to the satisfaction, and how much it hurts. */
  cuppingStartValues?: [number, number];
}
export interface MassageOilRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** More mood, and more health, in the end. */
  buff1: number;
  buff2: number;
  globalBuffId?: number;
  adEventId?: string;
  price: number;
}
export interface MassageEventRow {
  id: number;
  bFirst?: 0 | 1;
  therapistId: number;
  item: number;
  Condition?: string;
  conversationId: number;
  nextEventIds?: number[];
}
export interface MassageEndEventRow {
  id: number;
  therapistId: number;
  serviceType: number;
  Condition?: string;
  endTag: 1 | 2 | 3;
  expression: string;
  fell: number;
  health: number;
  conversationId: number;
  nextEventIds?: number[];
}
export interface MassageEventConversationRow {
  id: number;
  conversation: string;
  optionTexts?: string[];
  optionEffect?: (MassageEffect | null)[];
  optionEffect2?: (MassageEffect | null)[];
  optionNextId?: (number | null)[];
  optionDelay?: number[];
  nextId?: number;
  nextDelay?: number;
  /** The therapist speaks of what fits how well one knows him. */
  bDefault?: 0 | 1;
  Condition?: string;
}
export interface MassagePhaseConversationEventRow {
  id: number;
  npcId: number;
  favorability: [least: number, most: number];
  conversationIds1: number[];
  conversationIds2: number[];
  conversationIds3: number[];
}
declare module '@/cfg' {
  interface Tables {
    massage_therapist_db: MassageTherapistRow;
    massage_skill_db: MassageSkillRow;
    massage_oil_db: MassageOilRow;
    massage_event_db: MassageEventRow;
    massage_end_event_db: MassageEndEventRow;
    massage_event_conversation_db: MassageEventConversationRow;
    massage_phase_conversation_event_db: MassagePhaseConversationEventRow;
  }
}
