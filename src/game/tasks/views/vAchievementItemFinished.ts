import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showAchievement } from '../pieces/showAchievement';
import type prefab from './vAchievementItemFinished.prefab';

/** One of the latest achievements. */
export class vAchievementItemFinished extends view<typeof prefab>() {
  fOnclick: (id: number) => void = () => {};
  private id = 0;

  @requireResourceLoaded
  fillData(id: number): void {
    this.id = id;
    showAchievement(this, id, true);
  }
  onTouchButtonFetch(): void {
    this.fOnclick(this.id);
    this.fillData(this.id);
  }
}
