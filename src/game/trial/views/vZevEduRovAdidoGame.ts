import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import type prefab from './vZevEduRovAdidoGame.prefab';

/** Shown above everything during a trial: its name, and the way back. */
export class vZevEduRovAdidoGame extends view<typeof prefab>() {
  override onResourceLoaded(): void {
    this.labelName.string = `【${game.mgrZevEduRovAdido.modeOnTrialInfo.timeData?.name ?? ''}】`;
  }
  onTouchButtonClose(): void {
    game.mgrZevEduRovAdido.leaveModeOnTrial();
  }
}
