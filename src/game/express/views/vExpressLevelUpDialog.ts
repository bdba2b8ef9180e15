/*
 * Plays the level-up sound and shows the old title's icon beside the new one, with rays turning
 * behind it and the gifts of the level below. The level comes in through the context, and the one
 * button closes the dialog.
 */
import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import { showLevelGifts } from './levelGifts';
import type prefab from './vExpressLevelUpDialog.prefab';

/** Tells that the station's reputation has reached a new level. */
export class vExpressLevelUpDialog extends dialog<typeof prefab, { lv: number }>() {
  override onResourceLoaded(): void {
    const { lv } = this.context;
    game.mgrSound.play(SOUND.levelUp);
    CustomTween.rotateForever(this.nodeTitleBg);
    // The row for lv - 1 may be missing and is then passed over; the row for lv itself must exist,
    // or the next line throws.
    this.spriteLast.loadSpriteFrame(cfg.get_express_title_db(lv - 1)?.icon ?? '');
    this.spriteCur.loadSpriteFrame(cfg.get_express_title_db(lv)!.icon);
    showLevelGifts(this, lv);
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
