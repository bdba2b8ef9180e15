import type { FarmOperation } from '@/game/farm/rows';
import type { TalentEffect } from './codes';

/** A worker for the fields. 1 and 2 are the player's parents. */
export interface FarmWorkerRow {
  id: number;
  name: string;
  /** Who the worker is, in a few characters. */
  identity: string;
  headIcon: string;
  spineId: string;
  spineSkin: string;
  /** Item id of the fragments that bring more stars; 0 for a worker who never gets more than one. */
  fragmentItemId: number;
  /** Item id that stands for the worker in a draw. */
  unlockItemId: number;
  /** Hours between which the worker likes to begin; never empty. */
  willWorkTimePeriod: [from: number, to: number][];
  /** Lines of the worker. The first one introduces them. */
  dialogues: string[];
  /** Whether the worker lives in the farm centre; all others live elsewhere in town. */
  bCreateNewRow?: boolean;
  /** The animation of the worker while they are lazy. */
  lazyAnim: string;
  /** Lines for the fields, at most 16 characters each: at work, while lazy, and when there is nothing to do. */
  says: Record<'work' | 'lazy' | 'stroll', string[]>;
}
export interface FarmWorkerUpgradeRow {
  id: number;
  workerId: number;
  starLevel: number;
  /** Fragments for the next star. */
  needFragment: number;
  /** The talents that the worker has with this many stars, and their levels. */
  talentIds: number[];
  talentLevels: number[];
}
export interface FarmWorkerDevelopRow {
  id: number;
  workerId: number;
  level: number;
  /** Points for the next level, which are also the hours that its training takes. */
  needDevelopValue: number;
  /** 元 for the training. */
  upgradeNeedMoneyAmount: number;
  /** Hours of work a day. */
  workDuration: number;
  /** Percent by which the worker is faster. */
  capability: number;
  /** 0 to 100: the higher, the more rarely the worker is lazy. */
  focus: number;
}
/** A talent at one of its levels. `FARM_WORKER_TALENT_EFFECT` tells what the numbers mean. */
export interface FarmWorkerTalentRow {
  id: number;
  talentId: number;
  level: number;
  effect: TalentEffect;
  parm1: [amount: number] | [toolId: number, amount: number] | [work: FarmOperation, amount: number];
  desc: string;
}

/** A warden, who watches over the workers of all fields. `id` is their NPC id. */
export interface FarmWardenRow {
  id: number;
  name: string;
  headIcon: string;
  spineId: string;
  /** Favour that the player needs before the warden can be hired. */
  minFavorite: number;
  /** 元 a day. */
  wages: number;
  talents: number[];
  /** Items that cheer the warden up, with their price in 元 and the mood that they bring. */
  moodAddItems: [itemId: number, price: number, mood: number][];
  willWorkTimePeriod: [from: number, to: number][];
  condition: string;
  /** Path points of the warden's round. */
  protoPathPoints: string[];
  /** Lines that the warden says at these points. */
  protoDialogues: string[];
}

/** The only row has the id 1. */
export interface FarmWorkerDrawRow {
  id: number;
  previewWorkerIds: [number, number, number];
  previewToolIds: [number, number, number, number];
  singlePrice: number;
  tenDrawPrice: number;
  /** Of this many draws, one brings a new worker for certain. */
  minimumGuarantee: number;
  /** While this condition holds, `minimumGuaranteeDesc` is shown, with the progress in place of `%c`. Otherwise `minimumDesc` is shown. */
  minimumCondition: string;
  minimumGuaranteeDesc: string;
  minimumDesc: string;
  probabilityPublicity: [workerId: number, percent: number][];
}
export interface FarmWorkerDrawPoolRow {
  id: number;
  poolId: number;
  /** How often this entry can be drawn in one call. 0: while its condition holds, nothing else can be drawn. */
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
