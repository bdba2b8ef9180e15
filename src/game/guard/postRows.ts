import type { SpecialNpcType } from './post/special_npc_type';

export interface SecurityPostBaseConfigRow {
  id: number;
  /** So many people at once behave as not everybody does. */
  limitSpecialNpcNum: number;
  /** Seconds between two dogs, and the share of them that has somebody at the other end of the line. */
  dogInterval: number;
  leadDogRatio: number;
  /** 元 */
  captureRightAmount: number;
  captureWrongAmount: number;
  notCapturedFine: number;
  leadDogReward: number;
  stopShitReward: number;
  shitFine: number;
  /** Seconds until somebody steps into it. */
  shitDuration: number;
}
/** What stands on a card. */
interface Card {
  name: string;
  age: number;
  job: string;
  marriage: string;
  /** One of them is written on it. */
  descWords: string[];
  headIcon: string;
}
/** Somebody who lives behind the gate. */
export interface SecurityPostNpcRow extends Card {
  /** Also the figure. */
  id: string;
  newSpineId?: string;
  newHeadIcon?: string;
  /** What one hears when one asks; the second from somebody who only has the card. */
  storyId: number;
  lieStoryId: number;
  /** With a dog. */
  warningStoryId: number;
  specialRatio: number;
  specialWeight: [type: SpecialNpcType, weight: number][];
  idleAnim: string;
  moveAnim: string;
  arrestErrorWords: string[];
  strangeWords: string[];
}
export interface SecurityPostSpecialNpcRow {
  /** The type. */
  id: number;
  /** Of this type at once. */
  limitNum: number;
  /** How often somebody like this is not who he says. */
  ratio: number;
  /** Beside everybody else's. */
  speed?: number;
  /** What such people say on the way. */
  words?: string[];
}
/** A card on which something is wrong. */
export interface SecurityPostWrongCertificateRow extends Card {
  id: number;
  npcId: string;
  /** 1: anybody sees it; 3: it takes an eye. */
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
