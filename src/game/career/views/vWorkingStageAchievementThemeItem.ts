/*
 * Fills a tile with a theme's icon, name and count, and hands its id to the owner when tapped.
 */
import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWorkingStageAchievementThemeItem.prefab';

export class vWorkingStageAchievementThemeItem extends view<typeof prefab>() {
  fOnClick: (themeId: number) => void = () => {};
  private themeId = 0;

  @requireResourceLoaded
  fillData(themeId: number): void {
    this.themeId = themeId;
    const row = cfg.get_achievement_theme_db(themeId);
    if (!row) return;
    const { mgrAchievement } = game;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    // Counts rewards already claimed and those ready to claim. With 3 claimed and 2 ready out of 8
    // the tile reads 5/8.
    this.labelFinishedNum.string = String(mgrAchievement.getCanReceiveAndObtainedAchievementNumByThemeId(themeId));
    this.labelAchievementNum.string = `/${mgrAchievement.getAchievementIdsByTheme(themeId).length}`;
    // Looks only at rewards still to be claimed, so the gift goes once they are all taken.
    this.nodeTip.active = mgrAchievement.getCanReceiveAchievementNumByThemeId(themeId) > 0;
    if (this.nodeTip.active) CustomTween.tipShake(this.nodeTip);
  }
  onTouchButtonOpen(): void {
    this.fOnClick(this.themeId);
  }
}
