import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vStallUpgradeDialog.prefab';

const TURN = 10;

/** Shows the vendor's new title. */
export class vStallUpgradeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { icon, name } = cfg.get_stall_title_level_db(game.mgrStall.stallTitleLevel)!;
    game.mgrSound.play(SOUND.levelUp);
    CustomTween.rotateForever(this.nodeLight, TURN);
    this.spriteTitle.loadSpriteFrame(icon);
    this.labelName.string = name;
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
