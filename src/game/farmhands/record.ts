import { mendStacks } from '@/world/items/ItemRecord';
import type { ItemStack } from '@/world/items/ItemStack';
import type { ItemDatas } from '@/world/items/stacks';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { FARM_WORKER_TASK_TYPE } from './codes';
import type { FarmWorkerDevelopRow, FarmWorkerDrawPoolRow, FarmWorkerTalentRow, FarmWorkerUpgradeRow } from './rows';

/** Hours are those of the game. */
export interface Worker {
  id: number;
  startLevel: number;
  level: number;
  developValue: number;
  /** Of the training under way: hours that are left, and what it will give. Nothing to give: there is none. */
  lastDevelopDuration: number;
  lastDevelopValue: number;
  /** The oldest first. */
  hireFields: number[];
  /** When today was planned for him, and how: −1 not yet. */
  lastWorkDayIndex: number;
  startWorkHour: number;
  curMaxWorkDuration: number;
  /** Left today. */
  workDuration: number;
  lazyDuration: number;
  totalLazyTime: number;
  /** On duty since he has last done anything. */
  lastWorkGap: number;
  /** 元 that he had not got when he left. */
  owed: number;
  /** What he has brought along and used up today. */
  talentParams: { FREE_SEED_X_TIMES: number; FREE_X_TOOL_Y: Record<number, number>; FREE_X_CATEGORY_TOOL_Y: Record<string, number> };
}
export interface Warden {
  id: number;
  startWorkHour: number;
  lastWorkDayIndex: number;
  curMaxWorkDuration: number;
  workDuration: number;
  curMaxMood: number;
  /** What cheers him up may lift it above the maximum. */
  mood: number;
  /** 元 that he had not got when he left. */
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
  /** By their places; 0 is free. */
  workerIds: number[];
  workerTasks: Record<number, WorkerTask>;
};
export interface HandsRecord {
  /** Hours since day 0; −1 before the first look. */
  lastUpdateTime: number;
  drawCount: number;
  tenDrawCount: number;
  allWardens: Record<number, Warden>;
  curWardenId: number;
  allWorkers: Record<number, Worker>;
  allFieldInfos: Record<number, FieldInfo>;
  /** The last day for which everybody has his wages. */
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

/** Places of a field. */
export const PLACES = [0, 1, 2] as const;

/** What lies in a warehouse is there, or it is not. */
export function mendWareHouses(field: FieldInfo): void {
  for (const name of wareHouses)
    field[name] = Object.fromEntries(
      Object.entries(field[name]).map(([itemId, list]) => [itemId, mendStacks(Number(itemId), list).filter(({ amount }) => amount > 0)]),
    );
}

interface AtWork {
  /** At what he is doing. */
  hours: number;
  rest: number;
  /** The player has seen him at it since the last look. */
  bSeen: boolean;
}
type ByLevel<Row> = Record<number, Record<number, Row>>;
/** What the manager knows while a life is played; only `record` is kept. The lookups are read by screens. */
export const hands = {
  record: freshRecord(),
  poolDatas: {} as Record<number, FarmWorkerDrawPoolRow[]>,
  workerStarCfgs: {} as ByLevel<FarmWorkerUpgradeRow>,
  workerLevelCfgs: {} as ByLevel<FarmWorkerDevelopRow>,
  talentConfigs: {} as ByLevel<FarmWorkerTalentRow>,
  fragment2WorkerId: {} as Record<number, number>,
  item2WorkerId: {} as Record<number, number>,
  /** What each of them is doing at this moment: hours at his task, and hours that he still rests. */
  atWork: new Map<number, AtWork>(),
  /** Hours that have passed since everybody was last looked after. */
  passed: 0,
  save: (): void => {},
};
