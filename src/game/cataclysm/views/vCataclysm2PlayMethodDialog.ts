import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { type MedalPlace, medalTrack } from '../work/medalTrack';
import type prefab from './vCataclysm2PlayMethodDialog.prefab';
import type { vCataclysm2PlayMethodItem } from './vCataclysm2PlayMethodItem';
import type { vCataclysm2PlayMethodMedalItem } from './vCataclysm2PlayMethodMedalItem';

/** Seconds for which the effect of a medal is shown. */
const TOLD = 3;
const NONE = -1;

/** The jobs for the town, with the levels and medals that the player has reached in each. */
export class vCataclysm2PlayMethodDialog extends dialog<typeof prefab, { playMethodId?: number }>() {
  private playMethodId = 0;
  private medalId = NONE;
  private showTipTimer: Timer | null = null;

  override onResourceLoaded(): void {
    const ids = Object.values(cfg.get_play_method_db_map()).map(({ id }) => id);
    this.nodeLevelList.setCells('vCataclysm2PlayMethodMedalItem', (cell: vCataclysm2PlayMethodMedalItem, place: MedalPlace) => {
      cell.fOnClick = (medalId) => this.tell(medalId);
      cell.fillData(place);
    });
    this.nodeList.setCells('vCataclysm2PlayMethodItem', (cell: vCataclysm2PlayMethodItem, id: number) => {
      cell.fOnClick = (chosen) => this.select(chosen);
      cell.fillData(id, this.playMethodId);
    });
    this.nodeList.setDatas(ids);
    const { playMethodId } = this.context;
    this.select(playMethodId ?? 1);
    if (playMethodId) this.nodeList.scrollToIndex(ids.indexOf(playMethodId));
  }

  private select(playMethodId: number): void {
    const row = cfg.get_play_method_db(playMethodId);
    if (!row || playMethodId === this.playMethodId) return;
    this.playMethodId = playMethodId;
    this.hideTip();
    this.nodeList.refreshActiveCells();
    const bOpen = Condition.holds(row.unlockCondition, `play_method_db ${playMethodId}`);
    this.buttonGo.node.active = bOpen;
    this.nodeLockDesc.active = !bOpen;
    this.labelLockDesc.string = row.lockDesc;
    this.nodeLevelList.setDatas(medalTrack(playMethodId));
    this.labelDesc.string = row.desc;
    this.labelPlace.string = row.workPlace;
    for (const n of [1, 2, 3, 4] as const) {
      const icon = cfg.get_item_template_db(row.rewards[n - 1] ?? 0)?.icon;
      this[`reward${n}`].active = icon !== undefined;
      if (icon) show(this[`icon${n}`], icon);
    }
  }

  private hideTip(): void {
    this.showTipTimer?.stop();
    this.showTipTimer = null;
    this.nodeTip.active = false;
    this.medalId = NONE;
  }
  private tell(medalId: number): void {
    const medal = cfg.get_medal_db(medalId);
    // Some medals have no effect.
    if (!medal?.effDesc) return;
    const bShown = this.medalId === medalId;
    this.hideTip();
    if (bShown) return;
    this.medalId = medalId;
    this.labelTip.string = medal.effDesc;
    this.nodeTip.active = true;
    this.showTipTimer = Timer.callLater(TOLD, () => this.hideTip(), this);
  }

  onTouchButtonGo(): void {
    const pathPoint = cfg.get_play_method_db(this.playMethodId)?.pathPoint;
    if (!pathPoint) return;
    game.mgrDirector.closeAllViews();
    leadTo(pathPoint);
  }
}
