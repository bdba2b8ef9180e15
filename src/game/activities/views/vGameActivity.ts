import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { view } from '@/zvframework/view/view';
import { entries } from '../entries';
import type prefab from './vGameActivity.prefab';

const FOLD = 0.2;
/** Width for the row beside the button that unfolds it, in design units, on the narrowest screen. */
const FREE_WIDTH = 728;

/** The row of buttons for events in the town, which folds away. */
export class vGameActivity extends view<typeof prefab>() {
  private _bShowing = false;
  /** The game day on which the row was unfolded. */
  private day = 0;

  override onResourceLoaded(): void {
    const panel = this.nodeResource!;
    // Makes the row smaller if its buttons need more than the free width.
    const keepRight = () => {
      panel.scale = Math.min(1, FREE_WIDTH / panel.width);
      panel.setPosition((-panel.scale * panel.width) / 2, 0);
    };
    panel.on('size-changed', keepRight);
    keepRight();
    this.scaleX = 0;
    panel.active = false;
    game.mgrNewActivity.unfold(false);
    for (const entry of entries) {
      const { button, name } = entry;
      this[button].registerOnTouchCallback(() => {
        game.mgrDirector.openDialog(entry.opens);
        game.mgrNewActivity.onTouchButton(name);
        if (!entry.bStays) this.doBack();
      });
    }
    Timer.callLoop(1, () => panel.active && this.keepUp(), this);
    // Folds away when another dialog opens, so that the street is free afterwards.
    MsgHandler.registerListeners(this, {
      MSG_DIALOG_ONLOAD: ({ viewName }) => entries.some(({ bStays, opens }) => bStays && opens === viewName) || this.doBack(),
    });
  }
  private keepUp(): void {
    this.updateBtns();
    if (game.mgrGameTimer.getCurDayIndex() !== this.day) this.doBack();
  }
  private updateBtns(): void {
    for (const { button, name, isOpen, count } of entries) {
      const { node } = this[button];
      node.active = isOpen();
      game.mgrTip.setCountBadgeValue(node, (count?.() ?? 0) + Number(game.mgrNewActivity.bNeedTipOnOneButton(name)));
    }
  }

  doShow(): void {
    this.fold(true);
  }
  doBack(): void {
    this.fold(false);
  }
  doShowOrBack(): void {
    this.fold(!this._bShowing);
  }
  private fold(bShow: boolean): void {
    if (this._bShowing === bShow) return;
    this._bShowing = bShow;
    game.mgrNewActivity.unfold(bShow);
    this.day = game.mgrGameTimer.getCurDayIndex();
    const panel = this.nodeResource!;
    this.updateBtns();
    panel.active = true;
    stopTweens(this);
    tween<vGameActivity>(this)
      .to(FOLD, { scaleX: bShow ? 1 : 0 })
      .call(() => {
        panel.active = bShow;
      })
      .start();
  }
  onTouchButtonBack(): void {
    this.doBack();
  }
}
