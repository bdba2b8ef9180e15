import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerOperateDescItem.prefab';

export const TALENT_STATE = { has: 1, locked: 2, comes: 3 } as const;
export interface TalentEntry {
  talentId: number;
  category: (typeof TALENT_STATE)[keyof typeof TALENT_STATE];
  level: number;
}

/** A talent with the worker's present stars, or with one more. */
export class vFarmWorkerOperateDescItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ talentId, category, level }: TalentEntry, bNext: boolean): void {
    const { has, locked, comes } = TALENT_STATE;
    this.labelEffectDesc.string = game.mgrFarmWorker.talentConfigs[talentId]?.[level]?.desc ?? '';
    this.nodeBgNextLock.active = this.nodeEffectLock.active = category === locked;
    this.nodeBgCur.active = this.nodeEffectCur.active = !bNext && category === has;
    this.nodeBgNext.active = bNext && category !== locked;
    this.nodeEffectUp.active = bNext && category === has;
    this.nodeEffectAdd.active = this.nodeEffectNew.active = bNext && category === comes;
  }
}
