/*
 * Shows an app's icon and name and reports taps to its owner through `fOnClick`. During an
 * installation it lays a progress view over the icon and ignores taps until that view calls back.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPhoneBtn.prefab';

/** The button of an app on the phone. */
export class vPhoneBtn extends view<typeof prefab, { id: number; fOnClick(id: number): void }>() {
  /** Whether the app is being installed. */
  bProgress = false;

  override onResourceLoaded(): void {
    this.labelName.string = cfg.get_phone_app_db(this.context.id)!.appName;
    // White is read against the new phone's wallpaper, dark ink on the old phone.
    this.labelName.node.color = game.mgrPhone.isUseNewPhone() ? color.white : color.ink;
    this.refreshTheme();
  }
  refreshTheme(): void {
    // The theme's number picks the column: `idx` 2 reads `appBtnIcon2`.
    show(this.spriteIcon, cfg.get_phone_app_db(this.context.id)![`appBtnIcon${game.mgrPhone.getCurTheme().idx}`]);
  }
  @requireResourceLoaded
  showProgress(): void {
    this.bProgress = true;
    this.labelName.string = '正在加载...';
    const progress = game.mgrDirector.createView('vPhoneBtnProgress', {
      // Runs when the bar is full, long after `progress` has been assigned, so the callback can
      // hide the view it belongs to.
      fProgressOver: () => {
        this.bProgress = false;
        this.labelName.string = cfg.get_phone_app_db(this.context.id)!.appName;
        progress.active = false;
      },
    });
    this.nodeProgress.addChild(progress);
  }
  onTouchButtonItem(): void {
    if (!this.bProgress) this.context.fOnClick(this.context.id);
  }
}
