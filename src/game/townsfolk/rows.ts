/** A passer-by. Some leave sand or stones behind. */
export interface PedestrainRow {
  id: number;
  /** Sand and stones come from people's work; the simple ones are out for a walk. */
  type: 'simple' | 'sand' | 'stone';
  spineId: string;
  /** The round, from the first point. */
  pathPoints: string[];
  /** What the town knows them by; without it they have no title. */
  npcTag: string;
  /** Map units a second. */
  moveSpeed: number;
  /** Game hours between two pieces of litter; one is drawn for each person. */
  throwGarbageIntervals: number[];
  /** Chance that littering happens then, 0 to 1. */
  throwGarbageRatio: number;
  /** The more of their kind lies about, the less they throw: nothing more at this many pieces. */
  maxGarbageCount: number;
  /** One of them is thrown; with a condition only while it holds. */
  throwGarbageItems: [itemId: number, least: number, most: number, condition?: string][];
  /** Chance that a first warning is not heard, 0 to 1. */
  secondRaito: number;
}

/** A line that somebody says in passing. */
export interface RoleConversationRow {
  id: number;
  /** The tag of the person. */
  npcName: string;
  condition: string;
  content: string;
}

/** Takes somebody away from his usual place for as long as the condition holds. */
export interface FixNpcBehaviorRow {
  id: number;
  /** The tag of the person. */
  npcName: string;
  condition: string;
  /** Where, in map units. */
  poss: [x: number, y: number];
  /** The animation that goes round meanwhile. */
  action: string;
  /** One of them is said every three seconds. */
  bubbleDescs: string[];
  /** He goes there for himself, and stays where he belongs while the player has something to settle with him. */
  bErrand?: boolean;
}

declare module '@/cfg' {
  interface Tables {
    fix_NPC_behavior_db: FixNpcBehaviorRow;
    pedestrain_db: PedestrainRow;
    role_conversation_db: RoleConversationRow;
  }
}
