import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import { remark } from './agronomist';
import { showLevelGifts } from './levelGifts';
import type prefab from './vFarmLevelUpDialog.prefab';

/** Shows a new farm level and what it brings. */
export class vFarmLevelUpDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { level } = game.mgrFarm.getLevelInfo();
    game.mgrSound.play(SOUND.levelUp);
    CustomTween.rotateForever(this.nodeTitleBg);
    this.labelLastLevel.string = String(level - 1);
    this.labelCurLevel.string = String(level);
    showLevelGifts(this.nodeLayout, level - 1);
    remark(this.keeper, 'level');
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
