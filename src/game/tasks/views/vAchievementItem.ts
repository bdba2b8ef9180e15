import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showAchievement } from '../pieces/showAchievement';
import type prefab from './vAchievementItem.prefab';

/** A row for a series of achievements. It shows the first one whose reward hasn't been taken. */
export class vAchievementItem extends view<typeof prefab>() {
  fOnclick: (id: number) => void = () => {};
  private firstId = 0;

  @requireResourceLoaded
  fillData(firstId: number): void {
    this.firstId = firstId;
    showAchievement(this, game.mgrAchievement.forwardOneAchievement(firstId));
  }
  onTouchButtonFetch(): void {
    this.fOnclick(game.mgrAchievement.forwardOneAchievement(this.firstId));
    this.fillData(this.firstId);
  }
}
