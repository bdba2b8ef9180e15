import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSmallGame01EnterDialog.prefab';

const FILM = AD_EVENT_DB_ID.kvideo_unlock_small_game01;

/** The entry to 顶门: three videos unlock it for good. */
export class vSmallGame01EnterDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.refresh();
    MsgHandler.registerListeners(this, { MSG_SMALLGAME_UNLOCK_PROGRESS_CHANGED: () => this.refresh() });
    game.mgrSdk.statisVideoPointEvent(FILM, 1);
    for (const [i, { node }] of [this.spriteMelon1, this.spriteMelon2, this.spriteMelon3].entries()) {
      const { x, y } = node;
      tween(node)
        .delay(0.5 * i)
        .to(1.1, { x: -60, angle: 300 })
        .to(0.35, { y: -56 }, ease.quadIn)
        .delay(0.8)
        .to(0.2, { opacity: 0 })
        .set({ x, y, angle: 0, opacity: 255 })
        .repeat()
        .start();
    }
  }
  private refresh(): void {
    const bOpen = game.mgrSmallGame01.isUnlock();
    const [watched, needed] = game.mgrSmallGame01.getAdCount();
    this.buttonAd.node.active = !bOpen;
    this.buttonEnter.node.active = bOpen;
    this.nodeLocked.active = !bOpen;
    this.labelUnlockProgress.string = `解锁${watched}/${needed}`;
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(FILM, {}, true);
  }
  onTouchButtonEnter(): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    game.mgrDirector.openDialog('vSmallGame01Dialog');
  }
}
