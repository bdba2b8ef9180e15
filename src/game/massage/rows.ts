/** The effect of an answer: a code with its parameters. */
export type MassageEffect = readonly [code: number, first?: number, second?: number];

export interface MassageTherapistRow {
  id: number;
  name: string;
  desc: string;
  /** 元 */
  price: number;
  /** Row of `plot_npc_db`. */
  npcId: number;
  portrait: string;
  skillIds: number[];
  /** Figure of the hands. */
  massageSpineId: string;
}
export interface MassageSkillRow {
  id: number;
  /** 1 massage, 2 cupping. */
  item: number;
  /** Seconds of the treatment, and game minutes that pass. */
  consumeTime: number;
  b1Ratio?: number;
  b2Ratio?: number;
  /** Satisfaction and pain from each jar. */
  cuppingStartValues?: [number, number];
}
export interface MassageOilRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** Extra mood and health at the end. */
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
  /** 1: replaced by topics that fit the masseur's favour. */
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
