/** A passer-by on a round through the streets. */
export interface PedestrainRow {
  id: number;
  /** Which litter they drop: people from building sites lose sand or stones, `simple` ones ordinary litter. */
  type: 'simple' | 'sand' | 'stone';
  spineId: string;
  /** Path points of the round, in order. */
  pathPoints: string[];
  /** Tag by which the town knows them; empty for nameless people, who have no sign. */
  npcTag: string;
  /** Map units a second. */
  moveSpeed: number;
  /** Game hours between two pieces of litter. One of the values is drawn for each person. */
  throwGarbageIntervals: number[];
  /** Chance that they litter after that time, 0 to 1. */
  throwGarbageRatio: number;
  /** Pieces in the streets at which they litter no more. The more pieces lie there, the less they throw. */
  maxGarbageCount: number;
  /** One of these items is thrown. One with a condition only while it holds. */
  throwGarbageItems: [itemId: number, least: number, most: number, condition?: string][];
  /** Chance that they ignore a first warning, 0 to 1. */
  secondRaito: number;
}

/** A line that a person says in passing. */
export interface RoleConversationRow {
  id: number;
  /** The tag of the person. */
  npcName: string;
  condition: string;
  content: string;
}

/** A scene that takes a person away from their usual place while its condition holds. */
export interface FixNpcBehaviorRow {
  id: number;
  /** The tag of the person. */
  npcName: string;
  condition: string;
  /** Place of the scene, in map units. */
  poss: [x: number, y: number];
  /** Animation that repeats during the scene. */
  action: string;
  /** Lines of which one is said every three seconds. */
  bubbleDescs: string[];
  /** Whether the person stays at the usual place while the player has to see them there. */
  bErrand?: boolean;
}

declare module '@/cfg' {
  interface Tables {
    fix_NPC_behavior_db: FixNpcBehaviorRow;
    pedestrain_db: PedestrainRow;
    role_conversation_db: RoleConversationRow;
  }
}
