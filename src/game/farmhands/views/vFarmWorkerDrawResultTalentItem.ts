import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerDrawResultTalentItem.prefab';

export type TalentLevel = readonly [talentId: number, level: number];
/** Returns the talents that the worker has with the present stars, and their levels. */
export function talentLevelsOf(workerId: number): TalentLevel[] {
  const { talentIds = [], talentLevels = [] } = game.mgrFarmWorker._getWorkerStarConfig(workerId) ?? {};
  return talentIds.map((id, i) => [id, talentLevels[i] ?? 1]);
}

/** A line with a talent of a worker. */
export class vFarmWorkerDrawResultTalentItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(talentId: number, level: number): void {
    this.labelDesc.string = game.mgrFarmWorker.talentConfigs[talentId]?.[level]?.desc ?? '';
  }
}
