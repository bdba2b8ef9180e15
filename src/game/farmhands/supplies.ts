import { cfg } from '@/cfg';
import type { FarmOperation, FarmSeedRow, FarmToolRow } from '@/game/farm/rows';
import { countOf, singleOut } from '@/world/items/stacks';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { FARM_WORKER_TALENT_EFFECT as EFFECT, FARM_WORKER_TASK_TYPE as TASK, type TaskType } from './codes';
import { hands } from './record';
import type { FarmWorkerTalentRow } from './rows';
import { talentsOf } from './talents';
import { getWareHouseByOperateType } from './warehouse';

/** The operation that each kind of task does to a bed. */
export const operationOf: Partial<Record<TaskType, FarmOperation>> = {
  [TASK.PLOW]: 'plow',
  [TASK.SEEDING]: 'seeding',
  [TASK.WATTERING]: 'water',
  [TASK.FEEDING]: 'feeding',
  [TASK.DISINSECTION]: 'disinsection',
};

// ——— seeds

function isPlantable(seed: FarmSeedRow | undefined, fieldId: number, gridId: number): boolean {
  const { mgrFarm } = game;
  const grid = mgrFarm.getGridInfo(fieldId, gridId);
  return seed !== undefined && grid !== undefined && mgrFarm.isSeedCanRipen(fieldId, grid.type, seed.id);
}
export const isWorkerHaveFreeSeed = (workerId: number): boolean => {
  const talent = talentsOf(workerId).find(({ effect }) => effect === EFFECT.FREE_SEED_X_TIMES);
  return talent !== undefined && Number(talent.parm1[0]) > (hands.record.allWorkers[workerId]?.talentParams.FREE_SEED_X_TIMES ?? 0);
};
/** Returns the first seed in the store that would grow on this bed; 0 for none. */
function seedInStore(fieldId: number, gridId: number): number {
  const found = Object.entries(getWareHouseByOperateType(fieldId, 'seeding') ?? {}).find(
    ([seedId, stacks]) => countOf(stacks) > 0 && isPlantable(cfg.get_farm_seed_db(seedId), fieldId, gridId),
  );
  return Number(found?.[0] ?? 0);
}
export const isFieldHaveSeed = (fieldId: number, gridId: number, workerId: number): boolean =>
  isWorkerHaveFreeSeed(workerId) || seedInStore(fieldId, gridId) > 0;
/** Returns a seed that the worker has brought along; 0 if no seed would grow on this bed today. */
export function useWorkerFreeSeed(fieldId: number, gridId: number, workerId: number): number {
  hands.record.allWorkers[workerId]!.talentParams.FREE_SEED_X_TIMES += 1;
  return randomOne(Object.values(cfg.get_farm_seed_db_map()).filter((seed) => isPlantable(seed, fieldId, gridId)))?.id ?? 0;
}

// ——— tools

/** Returns the first talent that saves the worker a tool today, with a function that uses it up. */
function freeOperate(workerId: number, operateType: FarmOperation): { toolId: number; use(): void } | undefined {
  const used = hands.record.allWorkers[workerId]?.talentParams;
  if (!used) return undefined;
  for (const { effect, parm1 } of talentsOf(workerId)) {
    const [what, times = 0] = parm1;
    if (effect === EFFECT.FREE_X_TOOL_Y) {
      const toolId = Number(what);
      const count = used.FREE_X_TOOL_Y[toolId] ?? 0;
      if (cfg.get_farm_tool_db(toolId)?.operateType === operateType && times > count)
        return { toolId, use: () => Object.assign(used.FREE_X_TOOL_Y, { [toolId]: count + 1 }) };
    } else if (effect === EFFECT.FREE_X_CATEGORY_TOOL_Y && what === operateType) {
      const count = used.FREE_X_CATEGORY_TOOL_Y[operateType] ?? 0;
      if (times > count) return { toolId: 0, use: () => Object.assign(used.FREE_X_CATEGORY_TOOL_Y, { [operateType]: count + 1 }) };
    }
  }
  return undefined;
}
export const isWorkerHaveFreeOperate = (workerId: number, operateType: FarmOperation): boolean => freeOperate(workerId, operateType) !== undefined;
/** Returns the tool that the worker has brought along: 0 if bare hands are enough, −1 for none. */
export function useWorkerHaveFreeOperate(workerId: number, operateType: FarmOperation): number {
  const free = freeOperate(workerId, operateType);
  free?.use();
  return free ? free.toolId : -1;
}
const isFieldHave =
  (operateType: FarmOperation) =>
  (fieldId: number, workerId: number): boolean =>
    isWorkerHaveFreeOperate(workerId, operateType) ||
    Object.values(getWareHouseByOperateType(fieldId, operateType) ?? {}).some((stacks) => countOf(stacks) > 0);
export const isFieldHavePlow = isFieldHave('plow');
export const isFieldHaveWater = isFieldHave('water');
export const isFieldHaveFeed = isFieldHave('feeding');
export const isFieldHaveDisinsection = isFieldHave('disinsection');

/** Returns the durability that one use by this worker takes off a tool. */
export function calcDurabilityConsume(workerId: number, toolId: number, perDurability: number): number {
  const operateType = cfg.get_farm_tool_db(toolId)?.operateType;
  const spares = ({ effect, parm1 }: FarmWorkerTalentRow): boolean =>
    (effect === EFFECT.SUB_TOOL_DURABILITY_CONSUME && parm1[0] === toolId) ||
    (effect === EFFECT.SUB_TOOLCATEGORY_DURABILITY_CONSUME && parm1[0] === operateType);
  const percent = talentsOf(workerId)
    .filter(spares)
    .reduce((sum, { parm1 }) => sum + (parm1[1] ?? 0), 0);
  return (perDurability * (100 - Math.min(100, Math.max(0, percent)))) / 100;
}

// ——— taking things

type House = ReturnType<typeof getWareHouseByOperateType>;
function takeSeed(house: House, fieldId: number, gridId: number): number {
  const seedId = seedInStore(fieldId, gridId);
  const stack = house?.[seedId]?.find(({ amount }) => amount > 0);
  if (!stack) return 0;
  stack.amount -= 1;
  house![seedId] = house![seedId]!.filter(({ amount }) => amount > 0);
  return seedId;
}
/** Wears a single tool of the store, and returns its id; 0 for none. */
function wearTool(house: House, workerId: number): number {
  const [id, stacks] = Object.entries(house ?? {}).find(([, held]) => countOf(held) > 0) ?? [];
  if (!stacks) return 0;
  const toolId = Number(id);
  const [used, ...others] = [stacks[0]!, ...stacks.slice(1)];
  const rest = [used];
  singleOut(rest, used);
  const { param } = used;
  if (param) param.durability = (param.durability ?? 0) - calcDurabilityConsume(workerId, toolId, cfg.get_farm_tool_db(toolId)?.perDurability ?? 0);
  house![id!] = [...(param && param.durability! > 0 ? rest : rest.slice(1)), ...others];
  return toolId;
}
/** Takes what a task needs, and returns its item id; 0 if there is nothing. */
export function _useItemFromWareHouse(fieldId: number, gridId: number, type: TaskType, workerId: number): number {
  const operateType = operationOf[type];
  if (!operateType) return 0;
  const house = getWareHouseByOperateType(fieldId, operateType);
  if (type === TASK.SEEDING) return isWorkerHaveFreeSeed(workerId) ? useWorkerFreeSeed(fieldId, gridId, workerId) : takeSeed(house, fieldId, gridId);
  if (isWorkerHaveFreeOperate(workerId, operateType)) return useWorkerHaveFreeOperate(workerId, operateType) || cheapest(operateType);
  return wearTool(house, workerId);
}
/** Returns the cheapest tool for an operation: it stands for bare hands, which do as much. */
const cheapest = (operateType: FarmOperation): number =>
  Object.values(cfg.get_farm_tool_db_map())
    .filter((tool: FarmToolRow) => tool.operateType === operateType)
    .reduce<FarmToolRow | undefined>((best, tool) => (best && best.price <= tool.price ? best : tool), undefined)?.id ?? 0;
