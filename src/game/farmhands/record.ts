import { mendStacks } from '@/world/items/ItemRecord';
import type { ItemStack } from '@/world/items/ItemStack';
import type { ItemDatas } from '@/world/items/stacks';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { FARM_WORKER_TASK_TYPE } from './codes';
import type { FarmWorkerDevelopRow, FarmWorkerDrawPoolRow, FarmWorkerTalentRow, FarmWorkerUpgradeRow } from './rows';

/** A worker, as stored in the save. All hours are game hours. */
export interface Worker {
  id: number;
  startLevel: number;
  level: number;
  developValue: number;
  /** The present training: hours that are left, and points that it will bring; 0 points if there is none. */
  lastDevelopDuration: number;
  lastDevelopValue: number;
  /** Ids of the fields, beginning with the one that was taken first. */
  hireFields: number[];
  /** The day of the latest plan, the hour at which work begins, and its hours; −1 before the first plan. */
  lastWorkDayIndex: number;
  startWorkHour: number;
  curMaxWorkDuration: number;
  /** `workDuration`: hours of work left today. `lazyDuration`: hours for which the worker is still lazy. `totalLazyTime`: lazy hours so far today. */
  workDuration: number;
  lazyDuration: number;
  totalLazyTime: number;
  /** Hours on duty since the worker last did anything. */
  lastWorkGap: number;
  /** 元 that the player still owes, because the worker had to leave without wages. */
  owed: number;
  /** How often each talent has saved seeds or tools today. */
  talentParams: { FREE_SEED_X_TIMES: number; FREE_X_TOOL_Y: Record<number, number>; FREE_X_CATEGORY_TOOL_Y: Record<string, number> };
}
export interface Warden {
  id: number;
  startWorkHour: number;
  lastWorkDayIndex: number;
  curMaxWorkDuration: number;
  workDuration: number;
  curMaxMood: number;
  /** Mood of the warden. Treats may raise it above `curMaxMood`. */
  mood: number;
  /** 元 that the player still owes, because the warden had to leave without wages. */
  owed: number;
}
export interface WorkerTask {
  workerId: number;
  fieldId: number;
  gridId: number;
  /** `FARM_WORKER_TASK_TYPE` */
  type: number;
}
export const wareHouses = ['seedWareHouse', 'plowWareHouse', 'feedWareHouse', 'waterWareHouse', 'disinsectionWareHouse', 'harvestWareHouse'] as const;
export type WareHouse = (typeof wareHouses)[number];
export type FieldInfo = Record<WareHouse, ItemDatas> & {
  id: number;
  /** Id of the worker at each place; 0 for none. */
  workerIds: number[];
  workerTasks: Record<number, WorkerTask>;
};
export interface HandsRecord {
  /** Hours since day 0 at the last update; −1 before the first. */
  lastUpdateTime: number;
  drawCount: number;
  tenDrawCount: number;
  allWardens: Record<number, Warden>;
  curWardenId: number;
  allWorkers: Record<number, Worker>;
  allFieldInfos: Record<number, FieldInfo>;
  /** The last day for which the wages were paid. */
  lastPaidDay: number;
}

export const freshTalents = (): Worker['talentParams'] => ({ FREE_SEED_X_TIMES: 0, FREE_X_TOOL_Y: mapOf(0), FREE_X_CATEGORY_TOOL_Y: mapOf(0) });
export const freshWorker = (id = 0): Worker => ({
  id,
  startLevel: 1,
  level: 1,
  developValue: 0,
  lastDevelopDuration: 0,
  lastDevelopValue: 0,
  hireFields: listOf(0),
  lastWorkDayIndex: -1,
  startWorkHour: -1,
  curMaxWorkDuration: -1,
  workDuration: -1,
  lazyDuration: 0,
  totalLazyTime: 0,
  lastWorkGap: 0,
  owed: 0,
  talentParams: freshTalents(),
});
export const freshWarden = (id = 0, hours = 0, mood = 0): Warden => ({
  id,
  startWorkHour: -1,
  lastWorkDayIndex: -1,
  curMaxWorkDuration: hours,
  workDuration: hours,
  curMaxMood: mood,
  mood,
  owed: 0,
});
const stacks = (): ItemDatas => mapOf(listOf<ItemStack>({ itemId: 0, amount: 0 }));
export const freshField = (id = 0): FieldInfo => ({
  id,
  seedWareHouse: stacks(),
  plowWareHouse: stacks(),
  feedWareHouse: stacks(),
  waterWareHouse: stacks(),
  disinsectionWareHouse: stacks(),
  harvestWareHouse: stacks(),
  workerIds: listOf(0),
  workerTasks: mapOf<WorkerTask>({ workerId: 0, fieldId: 0, gridId: 0, type: FARM_WORKER_TASK_TYPE.NONE }),
});
export const freshRecord = (): HandsRecord => ({
  lastUpdateTime: -1,
  drawCount: 0,
  tenDrawCount: 0,
  allWardens: mapOf(freshWarden()),
  curWardenId: 0,
  allWorkers: mapOf(freshWorker()),
  allFieldInfos: mapOf(freshField()),
  lastPaidDay: 0,
});

/** Indices of the places for workers on a field. */
export const PLACES = [0, 1, 2] as const;

/** Repairs the stacks in the stores of a field, and drops empty ones. */
export function mendWareHouses(field: FieldInfo): void {
  for (const name of wareHouses)
    field[name] = Object.fromEntries(
      Object.entries(field[name]).map(([itemId, list]) => [itemId, mendStacks(Number(itemId), list).filter(({ amount }) => amount > 0)]),
    );
}

interface AtWork {
  /** Hours spent on the present task, and hours that are left to rest. */
  hours: number;
  rest: number;
  /** Whether the player has watched the worker since the last update. */
  bSeen: boolean;
}
type ByLevel<Row> = Record<number, Record<number, Row>>;
/** State of the manager during a life. Only `record` is saved; the lookups are built from the tables, and views read them, too. */
export const hands = {
  record: freshRecord(),
  poolDatas: {} as Record<number, FarmWorkerDrawPoolRow[]>,
  workerStarCfgs: {} as ByLevel<FarmWorkerUpgradeRow>,
  workerLevelCfgs: {} as ByLevel<FarmWorkerDevelopRow>,
  talentConfigs: {} as ByLevel<FarmWorkerTalentRow>,
  fragment2WorkerId: {} as Record<number, number>,
  item2WorkerId: {} as Record<number, number>,
  /** Progress of each worker at the moment. */
  atWork: new Map<number, AtWork>(),
  /** Hours that have passed since the last update. */
  passed: 0,
  save: (): void => {},
};
