import type { SpecialNpcType } from './post/special_npc_type';

export interface SecurityPostBaseConfigRow {
  id: number;
  /** Most people with special behaviour at the same time. */
  limitSpecialNpcNum: number;
  /** Seconds between two dogs, and the share of dogs that come with their owner. */
  dogInterval: number;
  leadDogRatio: number;
  /** 元 */
  captureRightAmount: number;
  captureWrongAmount: number;
  notCapturedFine: number;
  leadDogReward: number;
  stopShitReward: number;
  shitFine: number;
  /** Seconds until a mess costs the guard a fine. */
  shitDuration: number;
}
/** An identity card. */
interface Card {
  name: string;
  age: number;
  job: string;
  marriage: string;
  /** Remarks, of which the card shows one. */
  descWords: string[];
  headIcon: string;
}
/** A resident behind the gate. */
export interface SecurityPostNpcRow extends Card {
  /** The person, and the id of their figure. */
  id: string;
  newSpineId?: string;
  newHeadIcon?: string;
  /** Answers when the guard asks: those of the resident, and those of an impostor. */
  storyId: number;
  lieStoryId: number;
  /** Answer of an owner who is warned about the dog. */
  warningStoryId: number;
  specialRatio: number;
  specialWeight: [type: SpecialNpcType, weight: number][];
  idleAnim: string;
  moveAnim: string;
  arrestErrorWords: string[];
  strangeWords: string[];
}
export interface SecurityPostSpecialNpcRow {
  /** A value of `special_npc_type`. */
  id: number;
  /** Most people of this type at the same time. */
  limitNum: number;
  /** Chance that a person of this type is an impostor. */
  ratio: number;
  /** Factor of the walking speed. */
  speed?: number;
  /** Words muttered on the way. */
  words?: string[];
}
/** A forged card. */
export interface SecurityPostWrongCertificateRow extends Card {
  id: number;
  npcId: string;
  /** Difficulty of seeing the fault, from 1 (easy) to 3. */
  hard: 1 | 2 | 3;
}

declare module '@/cfg' {
  interface Tables {
    security_post_base_config_db: SecurityPostBaseConfigRow;
    security_post_npc_db: SecurityPostNpcRow;
    security_post_special_npc_db: SecurityPostSpecialNpcRow;
    security_post_wrong_certificate_db: SecurityPostWrongCertificateRow;
  }
}
