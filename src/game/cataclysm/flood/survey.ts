import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { disaster, takeAll } from '../disaster';
import { calcDiscountValue } from '../rebuilding/discount';
import { type RewardState, reward_state } from '../record';
import type { NightmareTaskMaterialRow } from '../rows';
import { getCurNightmareStage } from './stage';

const materialsOf = (stage: number): readonly number[] => cfg.get_nightmare_stage_db(stage)?.materialIds ?? [];
const taskOf = (stage: number, slot: number): NightmareTaskMaterialRow | undefined =>
  cfg.get_nightmare_task_material_db(materialsOf(stage)[slot] ?? 0);

const known: readonly unknown[] = Object.values(reward_state);
/** Gives each material of each stage a state. */
export function layOutSurvey(): void {
  const { stageRewardInfo } = disaster.nightmares;
  cfg.forDb_nightmare_stage_db((_, { id, materialIds }) => {
    const states = (stageRewardInfo[id] ??= {});
    // With an unknown state the material could neither be handed in nor rewarded, and the survey would never end.
    for (const slot of materialIds.keys()) if (!known.includes(states[slot])) states[slot] = reward_state.none;
  });
}

export const getRewardState = (stage: number, slot: number): RewardState => disaster.nightmares.stageRewardInfo[stage]?.[slot] ?? reward_state.none;
const isReceived = (stage: number, slot: number): boolean => getRewardState(stage, slot) === reward_state.received;
/** Number of rewards that the player has taken in a stage. */
export const getStageRewardedNum = (stage: number): number => materialsOf(stage).filter((_, slot) => isReceived(stage, slot)).length;
export const isReceivedAllReward = (stage: number): boolean =>
  materialsOf(stage).length > 0 && getStageRewardedNum(stage) === materialsOf(stage).length;

export function submitMaterial(stage: number, slot: number): boolean {
  const task = taskOf(stage, slot);
  if (!task || getRewardState(stage, slot) !== reward_state.none) return false;
  const [itemId, amount] = task.material;
  if (!takeAll([[itemId, calcDiscountValue(amount)]])) return false;
  disaster.nightmares.stageRewardInfo[stage]![slot] = reward_state.submitted;
  game.mgrCataclysm.saveRecord();
  return true;
}
export function receiveReward(stage: number, slot: number): boolean {
  const task = taskOf(stage, slot);
  if (!task || getRewardState(stage, slot) !== reward_state.submitted) return false;
  disaster.nightmares.stageRewardInfo[stage]![slot] = reward_state.received;
  game.mgrBag.giveAndShow(game.mgrDrop.drop(task.rewardDropId).map(({ itemId, amount }) => [itemId, amount] as const));
  if (isReceivedAllReward(stage)) game.mgrTask.commitData('MSG_FINISH_NIGHTMARE_STAGE', stage);
  game.mgrCataclysm.saveRecord();
  return true;
}

/** For testers: puts all that the doctor asks for now into the bag. */
export function _debugAddNightmareMaterial(): void {
  const stage = getCurNightmareStage();
  for (const slot of materialsOf(stage).keys()) {
    const [itemId, amount] = taskOf(stage, slot)!.material;
    if (getRewardState(stage, slot) === reward_state.none) game.mgrBag.addItemAmount(itemId, amount, ITEM_REASON_DB_ID.forTesters);
  }
}

/** Reports a finished stage again, for a player who took all its rewards before the task asked for them. */
export function tellSurvey(): void {
  const stage = getCurNightmareStage();
  if (isReceivedAllReward(stage)) game.mgrTask.commitData('MSG_FINISH_NIGHTMARE_STAGE', stage);
}
