import type { FarmOperation } from '@/game/farm/rows';
import type { TalentEffect } from './codes';

/** A worker for the fields. 1 and 2 are the player's parents. */
export interface FarmWorkerRow {
  id: number;
  name: string;
  /** What kind of person that is, in a few signs. */
  identity: string;
  headIcon: string;
  spineId: string;
  spineSkin: string;
  /** The fragments for more stars; 0 for a worker with a single star. */
  fragmentItemId: number;
  /** Stands for the person in a draw. */
  unlockItemId: number;
  /** Hours between which he likes to begin; never empty. */
  willWorkTimePeriod: [from: number, to: number][];
  /** The first one introduces him. */
  dialogues: string[];
  /** Comes out of the farm centre; all others live somewhere else in town. */
  bCreateNewRow?: boolean;
  /** How he rests from work that he has not done: a motion of his figure. */
  lazyAnim: string;
  /** Said on the fields, at most 16 signs: at work, while he is lazy, and when there is nothing to do. */
  says: Record<'work' | 'lazy' | 'stroll', string[]>;
}
export interface FarmWorkerUpgradeRow {
  id: number;
  workerId: number;
  starLevel: number;
  /** To the next star. */
  needFragment: number;
  /** What he can do with so many stars, and how well. */
  talentIds: number[];
  talentLevels: number[];
}
export interface FarmWorkerDevelopRow {
  id: number;
  workerId: number;
  level: number;
  /** Points to the next level, and hours in which he learns so much. */
  needDevelopValue: number;
  /** 元. */
  upgradeNeedMoneyAmount: number;
  /** Hours a day. */
  workDuration: number;
  /** Percent that he is faster. */
  capability: number;
  /** Of 100. */
  focus: number;
}
/** A talent: for whom, and how much; what the numbers mean stands with `FARM_WORKER_TALENT_EFFECT`. */
export interface FarmWorkerTalentRow {
  id: number;
  talentId: number;
  level: number;
  effect: TalentEffect;
  parm1: [amount: number] | [toolId: number, amount: number] | [work: FarmOperation, amount: number];
  desc: string;
}

/** A warden for the fields, by his number in town. */
export interface FarmWardenRow {
  id: number;
  name: string;
  headIcon: string;
  spineId: string;
  /** Favour that he wants to see first. */
  minFavorite: number;
  /** 元 a day. */
  wages: number;
  talents: number[];
  /** Coke and chocolate: what they cost, and how much they cheer up. */
  moodAddItems: [itemId: number, price: number, mood: number][];
  willWorkTimePeriod: [from: number, to: number][];
  condition: string;
  /** Points of his round. */
  protoPathPoints: string[];
  /** Said at each of them. */
  protoDialogues: string[];
}

/** The only row has the id 1. */
export interface FarmWorkerDrawRow {
  id: number;
  previewWorkerIds: [number, number, number];
  previewToolIds: [number, number, number, number];
  singlePrice: number;
  tenDrawPrice: number;
  /** Among so many draws there is somebody new for certain. */
  minimumGuarantee: number;
  /** While it holds, the progress is shown: `%c` in the first text. */
  minimumCondition: string;
  minimumGuaranteeDesc: string;
  minimumDesc: string;
  probabilityPublicity: [workerId: number, percent: number][];
}
export interface FarmWorkerDrawPoolRow {
  id: number;
  poolId: number;
  /** At most so often in one call; 0: nothing else can come while its condition holds. */
  randomCount: number;
  condition: string;
  dropId: number;
}

declare module '@/cfg' {
  interface Tables {
    farm_worker_db: FarmWorkerRow;
    farm_worker_upgrade_db: FarmWorkerUpgradeRow;
    farm_worker_develop_db: FarmWorkerDevelopRow;
    farm_worker_talent_db: FarmWorkerTalentRow;
    farm_warden_db: FarmWardenRow;
    farm_worker_draw_db: FarmWorkerDrawRow;
    farm_worker_draw_pool_db: FarmWorkerDrawPoolRow;
  }
}
