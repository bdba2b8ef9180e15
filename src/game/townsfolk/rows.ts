/** Somebody who walks the streets, or who leaves sand and stones behind. */
export interface PedestrainRow {
  id: number;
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
  /** How much of theirs may lie about. */
  maxGarbageCount: number;
  /** [item id, weight] */
  throwGarbageItems: [itemId: number, weight: number][];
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

declare module '@/cfg' {
  interface Tables {
    pedestrain_db: PedestrainRow;
    role_conversation_db: RoleConversationRow;
  }
}
