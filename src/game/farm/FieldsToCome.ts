import { GameManager } from '@/zvframework/GameManager';

/** A piece of land, as far as others ask. */
interface FarmGrid {
  /** The gene that was given to what grows there. */
  hybridizationItemId: number;
}
type Grid = FarmGrid | undefined;
type Check = (itemId: number, onOk: () => void) => void;
type CheckThere = (itemId: number, grid: Grid, onOk: () => void) => void;
type Operate = (itemId: number, grid: Grid) => boolean;

const refuse = (): void => {};
const never: Operate = () => false;

/** What the farm bar asks of `mgrFarm`. Until there are fields the player owns none. */
export class FieldsToCome extends GameManager {
  static baseConfig = { showGeneCondition: '0==1' };
  /** Farm tools in the bag. */
  static getTools = (): number[] => [];
  /** `season_type` */
  static getSeedIdsBySeason = (_season: number, _bOnlyOwned: boolean): number[] => [];

  static getDryGridNum = (): number => 0;
  static getPestGridNum = (): number => 0;
  static getHarvestGridNum = (): number => 0;

  static enterNextDay = (): void => {};
  static sendTaskMsg = (): void => {};

  /** The land on which the player stands. */
  static getCurStayGridInfo = (): Grid => undefined;
  static isCanShowBtnHarvest = (): boolean => false;

  // Each says what is in the way, or calls back, after a question where something would be lost.
  static preCheckPlayerCanPlow: Check = refuse;
  static preCheckPlayerCanSeeding: Check = refuse;
  static preCheckPlayerCanFeeding: Check = refuse;
  static preCheckPlayerCanWatering: Check = refuse;
  static preCheckPlayerCanDisinsection: Check = refuse;
  static preCheckPlayerCanExtractGene: CheckThere = refuse;
  static preCheckPlayerCanRelieveHybridization: CheckThere = refuse;
  static preCheckPlayerCanHybridization: CheckThere = refuse;

  // Each answers whether it was done.
  static plow = never;
  static seeding = never;
  static feeding = never;
  static watering = never;
  static disinsection = never;
  static extractFarmItemGene = never;
  static relieveHybridization = never;
  static hybridization = never;
  static harvest = (_grid: Grid): { itemId: number; amount: number } | null => null;
  /** What grew from a gene, after a harvest of that crop. */
  static harvestHybridizationItem = (_grid: Grid, _ripeItemId: number): void => {};
}
