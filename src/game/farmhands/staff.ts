import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { getFieldInfoByFieldId } from './fields';
import { freshWorker, hands, PLACES, type Warden, type Worker } from './record';
import type { FarmWardenRow, FarmWorkerDevelopRow } from './rows';
import { calcWorkerAddWorkDuration, calcWorkerExtraFocus, calcWorkerSubWages } from './talents';

// ——— the workers

export const getAllWorkers = (): Record<number, Worker> => hands.record.allWorkers;
export const getWorkerByWorkerId = (workerId: number): Worker | undefined => hands.record.allWorkers[workerId];
/** Ids of the player's parents, who are out of town during the flood. All other workers live here. */
const PARENTS = [1, 2];
export const isOutOfTown = (workerId: number): boolean => PARENTS.includes(workerId) && !game.mgrHouseBuy.isFamilyInTown();
export function addNewWorker(workerId: number): void {
  if (cfg.get_farm_worker_db(workerId)) hands.record.allWorkers[workerId] ??= freshWorker(workerId);
}

export const getStartLevel = (workerId: number): number => getWorkerByWorkerId(workerId)?.startLevel ?? 1;
export const getDevelopLevel = (workerId: number): number => getWorkerByWorkerId(workerId)?.level ?? 1;
const last = (levels: object | undefined): number => Math.max(1, ...Object.keys(levels ?? {}).map(Number));
export const getMaxStarLevel = (workerId: number): number => last(hands.workerStarCfgs[workerId]);
const LEVELS_A_STAR = 4;
export const getCurMaxLevel = (workerId: number): number => Math.min(last(hands.workerLevelCfgs[workerId]), LEVELS_A_STAR * getStartLevel(workerId));

const levelRow = (workerId: number): Partial<FarmWorkerDevelopRow> => hands.workerLevelCfgs[workerId]?.[getDevelopLevel(workerId)] ?? {};
export const getWorkerWorkDuration = (workerId: number): number => (levelRow(workerId).workDuration ?? 0) + calcWorkerAddWorkDuration(workerId);
export const getWorkerCapability = (workerId: number): number => levelRow(workerId).capability ?? 0;
export const getWorkerFocus = (workerId: number): number => (levelRow(workerId).focus ?? 0) + calcWorkerExtraFocus(workerId);

const WAGES = { start: 40, more: 10, least: 10 };
/** Returns the wage in 元 a day, which grows with the worker's level and stars. */
export const getWorkerWages = (workerId: number): number =>
  Math.max(WAGES.least, WAGES.start + WAGES.more * (getDevelopLevel(workerId) + getStartLevel(workerId) - 2) - calcWorkerSubWages(workerId));
const STARS_FOR_TWO = 4;
export const getWorkerCanWorkFieldAmount = (workerId: number): number => (getStartLevel(workerId) >= STARS_FOR_TWO ? 2 : 1);

// ——— the places on the fields

export function _removeWorkerFromField(fieldId: number, workerId: number): void {
  const field = getFieldInfoByFieldId(fieldId);
  if (!field) return;
  field.workerIds = PLACES.map((place) => (field.workerIds[place] === workerId ? 0 : (field.workerIds[place] ?? 0)));
  delete field.workerTasks[workerId];
}
export function _removeFieldFromWorker(workerId: number, fieldId: number): void {
  const worker = getWorkerByWorkerId(workerId);
  if (worker) worker.hireFields = worker.hireFields.filter((one) => one !== fieldId);
}
function leave(fieldId: number, workerId: number, bPaid: boolean): void {
  _removeWorkerFromField(fieldId, workerId);
  _removeFieldFromWorker(workerId, fieldId);
  if (bPaid && getWorkerByWorkerId(workerId)?.hireFields.length === 0) game.mgrBag.charge(getWorkerWages(workerId));
}

/** Returns a text about the wages still owed to a worker or warden, who won't come back without them; '' for none. */
export const tellOwed = (who: Worker | Warden | undefined): string => (who?.owed ? `上回的工钱还欠${formatNumToStr(who.owed)}块，补上才肯来。` : '');
/** Returns a text about the debt that these wages would leave, or ''. Workers who are dismissed are paid at once, even if the money isn't enough. */
export function tellDebtAfter(wages: number): string {
  const lacks = wages - game.mgrBag.gold;
  return lacks > 0 ? `口袋里不够，付完倒欠${formatNumToStr(lacks)}块。` : '';
}
function payOwed(who: Worker | Warden): boolean {
  if (who.owed > 0 && !game.mgrBag.pay(who.owed)) return game.mgrTip.refuse(tellOwed(who));
  who.owed = 0;
  return true;
}
export function hireWorker(fieldId: number, workerId: number, workerIndex: number): boolean {
  const field = getFieldInfoByFieldId(fieldId);
  if (!field) return game.mgrTip.refuse(`区域不存在${fieldId}!`);
  const worker = getWorkerByWorkerId(workerId);
  if (!worker) return game.mgrTip.refuse(`员工不存在${workerId}!`);
  const former = field.workerIds[workerIndex];
  if (former === workerId) return true;
  if (!payOwed(worker)) return false;
  if (former) leave(fieldId, former, true);
  // A change of the place or of the field is no dismissal, so nothing is paid.
  if (worker.hireFields.includes(fieldId)) leave(fieldId, workerId, false);
  if (worker.hireFields.length >= getWorkerCanWorkFieldAmount(workerId)) leave(worker.hireFields[0]!, workerId, false);
  field.workerIds[workerIndex] = workerId;
  worker.hireFields.push(fieldId);
  hands.save();
  game.mgrTask.commitData('MSG_FARMWORKER_HIRE', 1);
  return true;
}
export function dismissWorkerByField(fieldId: number, workerIndex: number): void {
  const workerId = getFieldInfoByFieldId(fieldId)?.workerIds[workerIndex];
  if (!workerId) return;
  leave(fieldId, workerId, true);
  hands.save();
}
/** Takes a worker off all fields. The player pays them one day's wages. */
export function dismissWorker(workerId: number): void {
  for (const fieldId of [...(getWorkerByWorkerId(workerId)?.hireFields ?? [])]) leave(fieldId, workerId, true);
  hands.save();
}

// ——— learning

export function starLevelUp(workerId: number): boolean {
  const worker = getWorkerByWorkerId(workerId);
  if (!worker || worker.startLevel >= getMaxStarLevel(workerId)) return game.mgrTip.refuse('已升到最大等级!');
  const { fragmentItemId } = cfg.get_farm_worker_db(workerId)!;
  const { needFragment } = hands.workerStarCfgs[workerId]![worker.startLevel]!;
  if (game.mgrBag.getItemAmount(fragmentItemId) < needFragment) return game.mgrTip.refuse('碎片不足!');
  game.mgrBag.addItemAmount(fragmentItemId, -needFragment, '');
  worker.startLevel += 1;
  hands.save();
  return true;
}
export function develop(workerId: number): boolean {
  const worker = getWorkerByWorkerId(workerId);
  if (!worker || worker.level >= getCurMaxLevel(workerId)) return game.mgrTip.refuse('已到达最大等级!');
  if (worker.lastDevelopDuration > 0) return game.mgrTip.refuse('正在培养中...');
  const { upgradeNeedMoneyAmount = 0, needDevelopValue = 0 } = levelRow(workerId);
  if (!game.mgrBag.pay(upgradeNeedMoneyAmount)) return game.mgrTip.refuse('钱不够了！！');
  worker.lastDevelopDuration = needDevelopValue;
  worker.lastDevelopValue = needDevelopValue;
  hands.save();
  game.mgrTask.commitData('MSG_FARMWORKER_DEVELOP', 1);
  return true;
}
export function tryWorkerLevelUp(workerId: number): void {
  const worker = getWorkerByWorkerId(workerId);
  if (!worker) return;
  for (;;) {
    const { needDevelopValue = 0 } = levelRow(workerId);
    if (needDevelopValue <= 0 || worker.developValue < needDevelopValue || worker.level >= getCurMaxLevel(workerId)) break;
    worker.developValue -= needDevelopValue;
    worker.level += 1;
  }
  hands.save();
}
/** Lets hours of a training pass. */
export function train(worker: Worker, hours: number): void {
  if (worker.lastDevelopValue <= 0) return;
  worker.lastDevelopDuration -= hours;
  if (worker.lastDevelopDuration > 0) return;
  worker.developValue += worker.lastDevelopValue;
  worker.lastDevelopValue = 0;
  worker.lastDevelopDuration = 0;
  tryWorkerLevelUp(worker.id);
}
/** Hours of a training that a video saves. */
const HOURS_PER_VIDEO = 15;
export function speedUpCultivate(workerId: number): boolean {
  const worker = getWorkerByWorkerId(workerId);
  if (!worker) return false;
  if (worker.lastDevelopDuration <= 0) return game.mgrTip.refuse('当前员工没有进行培养');
  train(worker, HOURS_PER_VIDEO);
  hands.save();
  return true;
}

// ——— the warden

const favour = (wardenId: number): number => Math.max(0, game.mgrSocialize.getFavoriteByNpcId(wardenId));
export const getWardenMaxWorkDuration = (wardenId: number): number => 6 + favour(wardenId) / 20;
export const getWardenMaxMood = (wardenId: number): number => 50 + favour(wardenId) / 2;
export const calcWardenHireFavaribilityValue = (_wardenId: number): number => 1;
export const getWardenInforByWardenId = (wardenId: number): Warden | undefined => hands.record.allWardens[wardenId];
export const getCurWarden = (): Warden | undefined => getWardenInforByWardenId(hands.record.curWardenId);

export function hireWarden(wardenId: number): boolean {
  const row = cfg.get_farm_warden_db(wardenId);
  if (!row || game.mgrSocialize.getFavoriteByNpcId(wardenId) < row.minFavorite) return game.mgrTip.refuse('好感度不够!');
  const warden = getWardenInforByWardenId(wardenId);
  if (warden && !payOwed(warden)) return false;
  dismissCurWarden();
  hands.record.curWardenId = wardenId;
  game.mgrSocialize.addFavoriteByNpcId(wardenId, calcWardenHireFavaribilityValue(wardenId));
  hands.save();
  MsgHandler.sendMsg('MSG_WARDEN_CHANGED');
  game.mgrTask.commitData('MSG_FARMWORKER_WARDEN', 1);
  return true;
}
export const askToDismiss = ({ name, wages }: FarmWardenRow): string =>
  [`是否解雇:${name}，并支付工资:${wages}块吗？`, tellDebtAfter(wages)].filter(Boolean).join('\n');
export function dismissCurWarden(): void {
  const { curWardenId } = hands.record;
  if (!curWardenId) return;
  game.mgrBag.charge(cfg.get_farm_warden_db(curWardenId)?.wages ?? 0);
  releaseWarden();
}
function releaseWarden(): void {
  hands.record.curWardenId = 0;
  hands.save();
  MsgHandler.sendMsg('MSG_WARDEN_CHANGED');
}

// ——— the evening

/** Whether workers are paid only when they are dismissed, and not at nine: from the day of the flood on. */
const areWagesWaived = (): boolean => game.mgrCataclysm2.hasAgreedToFlood();
/** Returns the text about the wage on the card of a worker or warden. */
export const tellWages = (amount: number): string => (areWagesWaived() ? '晚上不收' : `${formatNumToStr(amount)}/天`);

export interface Wage {
  workerId?: number;
  wardenId?: number;
  amount: number;
}
/** Returns tonight's wages: one entry for each worker with a field, and one for the warden. Workers who are out of town get none. */
export function getWages(): Wage[] {
  const { allFieldInfos, curWardenId, lastPaidDay } = hands.record;
  if (areWagesWaived() || lastPaidDay === game.mgrGameTimer.getCurDayIndex()) return [];
  const workers = new Set(Object.values(allFieldInfos).flatMap(({ workerIds }) => workerIds.filter((id) => id > 0 && !isOutOfTown(id))));
  const warden = cfg.get_farm_warden_db(curWardenId);
  return [
    ...[...workers].map((workerId) => ({ workerId, amount: getWorkerWages(workerId) })),
    ...(warden ? [{ wardenId: warden.id, amount: warden.wages }] : []),
  ];
}
export const getTotalWages = (): number => getWages().reduce((sum, { amount }) => sum + amount, 0);
/** Pays the wages as far as the money goes. Unpaid workers leave, and come back only for what they are owed. Returns their wages. */
export function payWages(): Wage[] {
  const unpaid: Wage[] = [];
  for (const wage of getWages()) {
    if (game.mgrBag.pay(wage.amount)) continue;
    unpaid.push(wage);
    const who = wage.wardenId ? getCurWarden()! : getWorkerByWorkerId(wage.workerId!)!;
    who.owed = wage.amount;
    if (wage.wardenId) releaseWarden();
    else for (const fieldId of [...getWorkerByWorkerId(wage.workerId!)!.hireFields]) leave(fieldId, wage.workerId!, false);
  }
  hands.record.lastPaidDay = game.mgrGameTimer.getCurDayIndex();
  hands.save();
  return unpaid;
}
