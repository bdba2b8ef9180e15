import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { FARM_WORKER_TALENT_EFFECT as EFFECT, FARM_WORKER_TASK_TYPE as TASK, type TaskType } from './codes';
import { type FieldInfo, freshTalents, hands, PLACES, type Warden, type Worker, type WorkerTask } from './record';
import {
  getCurWarden,
  getWardenMaxMood,
  getWardenMaxWorkDuration,
  getWorkerByWorkerId,
  getWorkerCapability,
  getWorkerFocus,
  getWorkerWages,
  getWorkerWorkDuration,
  isOutOfTown,
  train,
} from './staff';
import { _useItemFromWareHouse, isFieldHaveDisinsection, isFieldHaveFeed, isFieldHavePlow, isFieldHaveSeed, isFieldHaveWater } from './supplies';
import { wardenTalents } from './talents';
import { _addTool2WareHouse } from './warehouse';

const BEDS = 12;
/** Game hours between two updates of the workers. */
const HOURS_PER_UPDATE = 0.05;
/**
 * `hours`: game hours that a task on a bed takes. `watched`: the most that it may take while the player watches, because the worker may have a long
 * way to the bed.
 */
const HOURS_PER_BED = { hours: 0.12, watched: 0.6 };
/** Game hours of rest after each task. */
const REST_HOURS = 0.05;
/** Workers stay away during the flood: from its stage `stage` on, until the task `over` of its story is done. */
const FLOOD = { stage: 3, over: 19_022_103 };
/** Work begins at `from` or later, and early enough to end by `to`. The latest hour to begin is never before `least`. */
const DAY = { from: 7.5, least: 8.5, to: 21 };
/**
 * Laziness, which can begin with each new task. `most`, `least`: limits of the chance in percent. `hours`: its least and most game hours. `watched`:
 * factor on the chance while a warden is at work.
 */
const LAZY = { most: 25, least: 2, hours: [0.3, 0.8], watched: 0.5 } as const;
/** Workers with at least this capability harvest one more of any crop from each bed. */
const CAPABILITY_FOR_EXTRA_CROP = 50;
/** Workers harvest one less of crops from this farm level on. Otherwise four fields would bring in more than the player's own work. */
const FINE_CROP_LEVEL = 9;
const MOST_MOOD = 100_000;

export const areWorkersAway = (): boolean => game.mgrCataclysm.getCataclysmStage() >= FLOOD.stage && !game.mgrPlot.isTaskFinished(FLOOD.over);
const isAway = (workerId: number): boolean => areWorkersAway() || isOutOfTown(workerId);

// ——— workers on duty

const isOnDuty = ({ lastWorkDayIndex, workDuration, startWorkHour }: Worker | Warden): boolean =>
  lastWorkDayIndex === game.mgrGameTimer.getCurDayIndex() && workDuration > 0 && game.mgrGameTimer.getHour() >= startWorkHour;
export function isWorkerWorking(workerId: number): boolean {
  const worker = getWorkerByWorkerId(workerId);
  return worker !== undefined && worker.hireFields.length > 0 && !isAway(workerId) && isOnDuty(worker);
}
/** Whether the worker earns today's wage on the fields, even if the work there is done. */
export const hasFieldDay = (workerId: number): boolean => getWorkerByWorkerId(workerId)?.lastWorkDayIndex === game.mgrGameTimer.getCurDayIndex();
/** Returns the 元 that the worker takes home from the fields tonight; 0 while the player owes them wages. */
export const getFieldPay = (workerId: number): number =>
  hasFieldDay(workerId) && !getWorkerByWorkerId(workerId)!.owed ? getWorkerWages(workerId) : 0;
export function getWorkerWorkState(workerId: number): 'coming' | 'executing' | 'ending' {
  const worker = getWorkerByWorkerId(workerId);
  if (isWorkerWorking(workerId)) return 'executing';
  return worker?.lastWorkDayIndex === game.mgrGameTimer.getCurDayIndex() && worker.workDuration <= 0 ? 'ending' : 'coming';
}
export function isWardenWorking(): boolean {
  const warden = getCurWarden();
  return warden !== undefined && isOnDuty(warden);
}
export const isWorkerLazy = (workerId: number): boolean => (getWorkerByWorkerId(workerId)?.lazyDuration ?? 0) > 0;
export const isWorkerRest = (workerId: number): boolean => (hands.atWork.get(workerId)?.rest ?? 0) > 0;
export const calcWorkerSpeedRatio = (workerId: number): number => getWorkerCapability(workerId) / 100;
export const calcHarvestExtraAmount = (workerId: number): number => (getWorkerCapability(workerId) >= CAPABILITY_FOR_EXTRA_CROP ? 1 : 0);

/** Makes a worker lazy by chance, at the beginning of a task. */
export function checkWorkerLazy(workerId: number): void {
  const chance = clamp(LAZY.most - getWorkerFocus(workerId) / 4, LAZY.least, LAZY.most) * (isWardenWorking() ? LAZY.watched : 1);
  if (random() * 100 < chance) getWorkerByWorkerId(workerId)!.lazyDuration = randomFloat(...LAZY.hours);
}
/** Returns how fast the hours of work are used up: 1, and up to 1.5 under a warden in a bad mood. */
export function getWorkerTimeScale(): number {
  const warden = getCurWarden();
  return warden && isWardenWorking() ? 1.5 - 0.5 * clamp(warden.mood / Math.max(1, warden.curMaxMood), 0, 1) : 1;
}
export const calcWardenMoodConsumeSpeed = (_wardenId: number): number => 5;

// ——— start of the working day

function startHour(hours: number, periods: readonly (readonly [number, number])[] = []): number {
  const window = [DAY.from, clamp(DAY.to - hours, DAY.least, DAY.to)] as const;
  const liked = periods
    .filter(([from, to]) => from <= window[1] && to >= window[0])
    .map(([from, to]) => [clamp(from, ...window), clamp(to, ...window)] as const);
  return randomFloat(...(randomOne(liked) ?? window));
}
export const randomWorkerWorkStartTime = (workerId: number): number =>
  startHour(getWorkerWorkDuration(workerId), cfg.get_farm_worker_db(workerId)?.willWorkTimePeriod);
export const randomWardenWorkStartTime = (wardenId: number): number =>
  startHour(getWardenMaxWorkDuration(wardenId), cfg.get_farm_warden_db(wardenId)?.willWorkTimePeriod);

// ——— choice of a task for a bed and worker; worker 0: anybody

export function getGridOperateType(fieldId: number, gridId: number, workerId: number, bIgnoreStock = false): TaskType {
  const { mgrFarm } = game;
  const { grid_state, seed_stage } = mgrFarm;
  const grid = mgrFarm.getGridInfo(fieldId, gridId);
  const can = (type: TaskType, has: () => boolean): TaskType => (bIgnoreStock || has() ? type : TASK.NONE);
  const plow = () => can(TASK.PLOW, () => isFieldHavePlow(fieldId, workerId));
  if (!grid?.bUnlock) return TASK.NONE;
  if (grid.state === grid_state.unturned) return plow();
  if (grid.state === grid_state.turned) return can(TASK.SEEDING, () => isFieldHaveSeed(fieldId, gridId, workerId));
  if (grid.seedStage === seed_stage.withered) return plow();
  if (grid.seedStage === seed_stage.mature) return TASK.HARVEST;
  return (
    (grid.state === grid_state.pest && can(TASK.DISINSECTION, () => isFieldHaveDisinsection(fieldId, workerId))) ||
    (grid.state === grid_state.dry && can(TASK.WATTERING, () => isFieldHaveWater(fieldId, workerId))) ||
    (!grid.bFed && can(TASK.FEEDING, () => isFieldHaveFeed(fieldId, workerId))) ||
    TASK.NONE
  );
}

/** Returns a text about what the workers on the fields are waiting for, because it isn't in their store; '' for nothing. */
export function tellShortage(): string {
  const waitsFor = (type: TaskType): boolean =>
    Object.values(hands.record.allFieldInfos).some(
      ({ id, workerIds }) =>
        workerIds.some((workerId) => workerId > 0 && !isAway(workerId)) &&
        Array.from({ length: BEDS }, (_, i) => i + 1).some(
          (gridId) => getGridOperateType(id, gridId, 0, true) === type && getGridOperateType(id, gridId, 0) === TASK.NONE,
        ),
    );
  const lacks = (waitsFor(TASK.SEEDING) && '能种的种子') || (waitsFor(TASK.PLOW) && '锄头');
  return lacks ? `仓库里没${lacks}，人和地都在等` : '';
}

/** The order in which tasks are done, the highest number first. */
const priority: Partial<Record<TaskType, number>> = {
  [TASK.HARVEST]: 6,
  [TASK.DISINSECTION]: 5,
  [TASK.WATTERING]: 4,
  [TASK.SEEDING]: 3,
  [TASK.PLOW]: 2,
  [TASK.FEEDING]: 1,
};

/** Returns the worker's task. A worker with two fields begins with the field that they took first. */
export function getWorkerTask(workerId: number): WorkerTask | undefined {
  for (const fieldId of getWorkerByWorkerId(workerId)?.hireFields ?? []) {
    const task = hands.record.allFieldInfos[fieldId]?.workerTasks[workerId];
    if (task) return task;
  }
  return undefined;
}

// ——— work in each hour

export function tryUpdateWorker(hours: number): void {
  const today = game.mgrGameTimer.getCurDayIndex();
  for (const worker of Object.values(hands.record.allWorkers)) {
    train(worker, hours);
    if (worker.hireFields.length === 0 || isAway(worker.id)) continue;
    if (worker.lastWorkDayIndex !== today) planDay(worker, today);
    if (!isOnDuty(worker)) continue;
    if (worker.lazyDuration > 0) {
      worker.lazyDuration -= hours;
      worker.totalLazyTime += hours;
    }
    worker.workDuration -= hours * getWorkerTimeScale();
    worker.lastWorkGap = Math.max(0, worker.lastWorkGap + hours);
  }
  // New tasks are given only after the hours that have passed were counted for the present tasks.
  for (const worker of Object.values(hands.record.allWorkers)) if (isWorkerWorking(worker.id)) goOn(worker.id, hours);
  for (const field of Object.values(hands.record.allFieldInfos)) handOutTasks(field);
}
function planDay(worker: Worker, today: number): void {
  const hours = getWorkerWorkDuration(worker.id);
  Object.assign(worker, {
    lastWorkDayIndex: today,
    startWorkHour: randomWorkerWorkStartTime(worker.id),
    curMaxWorkDuration: hours,
    workDuration: hours,
    lazyDuration: 0,
    totalLazyTime: 0,
    talentParams: freshTalents(),
  });
}

function handOutTasks(field: FieldInfo): void {
  if (!field.workerIds.some((workerId) => workerId > 0)) return;
  const taken = new Set<number>();
  keepTasks(field, taken);
  const isFree = (workerId: number) => workerId > 0 && !field.workerTasks[workerId] && !isWorkerLazy(workerId) && isWorkerWorking(workerId);
  const free = PLACES.map((place) => field.workerIds[place] ?? 0).filter(isFree);
  if (free.length === 0) return;
  const beds = bedsByNeed(field.id);
  for (const workerId of free) findTask(field, workerId, beds, taken);
}
/** Keeps the tasks that workers have begun, as long as the bed needs them and no other worker is at it. */
function keepTasks({ workerIds, workerTasks }: FieldInfo, taken: Set<number>): void {
  for (const task of Object.values(workerTasks)) {
    const type = workerIds.includes(task.workerId) && !isWorkerLazy(task.workerId) ? typeNow(task) : TASK.NONE;
    if (type === TASK.NONE || taken.has(task.gridId)) delete workerTasks[task.workerId];
    else {
      task.type = type;
      taken.add(task.gridId);
    }
  }
}
/** Returns the beds that need something, the most urgent first. */
const bedsByNeed = (fieldId: number): number[] =>
  Array.from({ length: BEDS }, (_, i) => ({ gridId: i + 1, first: priority[getGridOperateType(fieldId, i + 1, 0, true)] ?? 0 }))
    .filter(({ first }) => first > 0)
    .sort((a, b) => b.first - a.first)
    .map(({ gridId }) => gridId);
function findTask({ id: fieldId, workerTasks }: FieldInfo, workerId: number, beds: readonly number[], taken: Set<number>): void {
  for (const gridId of beds) {
    const type = taken.has(gridId) ? TASK.NONE : getGridOperateType(fieldId, gridId, workerId);
    if (type === TASK.NONE) continue;
    checkWorkerLazy(workerId);
    workerTasks[workerId] = { workerId, fieldId, gridId, type };
    taken.add(gridId);
    return;
  }
}
const typeNow = ({ fieldId, gridId, workerId }: WorkerTask): TaskType => getGridOperateType(fieldId, gridId, workerId);

/**
 * Does a worker's task after enough hours if the worker's figure hasn't done it, because the player doesn't see the worker or because hours were
 * skipped.
 */
function goOn(workerId: number, hours: number): void {
  const task = getWorkerTask(workerId);
  const now = hands.atWork.get(workerId) ?? { hours: 0, rest: 0, bSeen: false };
  hands.atWork.set(workerId, now);
  now.rest = Math.max(0, now.rest - hours);
  if (!task || isWorkerLazy(workerId)) {
    now.hours = 0;
    return;
  }
  now.hours += hours;
  const enough = (now.bSeen ? HOURS_PER_BED.watched : HOURS_PER_BED.hours) / (1 + calcWorkerSpeedRatio(workerId));
  now.bSeen = false;
  if (now.hours < enough) return;
  // The hours that are left over count for the next bed.
  const over = now.hours - enough;
  doTask(workerId, task.type as TaskType);
  now.hours = over;
}
/** Notes that the player watches this worker, so that the figure gets the time to do the task itself. */
export function watchWorker(workerId: number): void {
  const now = hands.atWork.get(workerId);
  if (now) now.bSeen = true;
}

// ——— carrying out a task

/** Does a task only if the bed still needs it, because the player may have been quicker. */
function doTask(workerId: number, type: TaskType): void {
  const task = getWorkerTask(workerId);
  const grid = task && game.mgrFarm.getGridInfo(task.fieldId, task.gridId);
  if (!task || !grid || task.type !== type) return;
  if (typeNow(task) === type) {
    if (type === TASK.HARVEST) gather(task);
    else use(type, _useItemFromWareHouse(task.fieldId, task.gridId, type, workerId), grid);
    getWorkerByWorkerId(workerId)!.lastWorkGap = 0;
    const now = hands.atWork.get(workerId);
    if (now) Object.assign(now, { hours: 0, rest: REST_HOURS });
  }
  task.type = typeNow(task);
  if (task.type === TASK.NONE) delete hands.record.allFieldInfos[task.fieldId]!.workerTasks[workerId];
  hands.save();
}
function use(type: TaskType, itemId: number, grid: NonNullable<ReturnType<typeof game.mgrFarm.getGridInfo>>): void {
  const { mgrFarm } = game;
  if (itemId <= 0) return;
  if (type === TASK.PLOW) mgrFarm.plow(itemId, grid, true);
  else if (type === TASK.SEEDING) mgrFarm.seeding(itemId, grid, true);
  else if (type === TASK.FEEDING) mgrFarm.feeding(itemId, grid, true);
  else if (type === TASK.WATTERING) mgrFarm.watering(itemId, grid, true);
  else mgrFarm.disinsection(itemId, grid, true);
}
function gather({ fieldId, gridId, workerId }: WorkerTask): void {
  const { mgrFarm } = game;
  const grid = mgrFarm.getGridInfo(fieldId, gridId);
  const bFine = (cfg.get_farm_seed_db(grid?.seedId ?? 0)?.buyNeedLevel ?? 0) >= FINE_CROP_LEVEL;
  const crop = mgrFarm.harvest(grid, calcHarvestExtraAmount(workerId) - (bFine ? 1 : 0), false);
  if (!crop) return;
  const hybrid = mgrFarm.harvestHybridizationItem(grid, crop.itemId, false);
  for (const { itemId, amount } of [hybrid, crop]) if (itemId > 0 && amount > 0) _addTool2WareHouse(fieldId, itemId, amount, false);
  game.mgrTask.commitData('MSG_FARMWORKER_HARVEST', 1);
}
const deed =
  (type: TaskType) =>
  (workerId: number): void =>
    doTask(workerId, type);
export const plow = deed(TASK.PLOW);
export const seeding = deed(TASK.SEEDING);
export const feeding = deed(TASK.FEEDING);
export const watering = deed(TASK.WATTERING);
export const disinsection = deed(TASK.DISINSECTION);
export const harvest = deed(TASK.HARVEST);

// ——— the warden's day

export function tryUpdateWarden(hours: number): void {
  const warden = getCurWarden();
  if (!warden) return;
  const today = game.mgrGameTimer.getCurDayIndex();
  if (warden.lastWorkDayIndex !== today) {
    const [curMaxWorkDuration, curMaxMood] = [getWardenMaxWorkDuration(warden.id), getWardenMaxMood(warden.id)];
    Object.assign(warden, {
      lastWorkDayIndex: today,
      startWorkHour: randomWardenWorkStartTime(warden.id),
      curMaxWorkDuration,
      workDuration: curMaxWorkDuration,
      curMaxMood,
      mood: Math.max(curMaxMood, warden.mood),
    });
    addSomeToolsAtDayStart(warden.id);
  } else if (isOnDuty(warden)) {
    warden.workDuration -= hours;
    warden.mood = clamp(warden.mood - hours * calcWardenMoodConsumeSpeed(warden.id), 0, MOST_MOOD);
  }
}
export function addSomeToolsAtDayStart(wardenId: number): void {
  for (const { effect, parm1 } of wardenTalents(wardenId)) {
    const tool = effect === EFFECT.ADD_SOME_TOOLS_EVERYDAY && randomOne(Object.values(cfg.get_farm_tool_db_map()));
    if (tool) game.mgrItems.addItemAmount(tool.id, Number(parm1[0]), '');
  }
}

// ——— the clock

const hoursNow = (): number => game.mgrGameTimer.getCurDayIndex() * 24 + game.mgrGameTimer.getHour();
/** Lets game time pass for the workers. Trainings go on at night, too. */
export function workThrough(gameSeconds: number): void {
  hands.passed += gameSeconds / HOUR;
  if (hands.passed < HOURS_PER_UPDATE) return;
  const { record, passed } = hands;
  const now = hoursNow();
  const slept = record.lastUpdateTime < 0 ? 0 : now - record.lastUpdateTime - passed;
  if (slept > HOURS_PER_UPDATE) for (const worker of Object.values(record.allWorkers)) train(worker, slept);
  hands.passed = 0;
  record.lastUpdateTime = now;
  tryUpdateWorker(passed);
  tryUpdateWarden(passed);
}
