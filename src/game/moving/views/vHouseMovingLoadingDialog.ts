import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHouseMovingLoadingDialog.prefab';

/** The way to the family. It gives the player time to read the password again. */
export class vHouseMovingLoadingDialog extends dialog<typeof prefab, { loveHouseMovingId?: number; fOnHelped?(): void }>() {
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { loveHouseMovingId } = this.context;
    const taskId = loveHouseMovingId ? cfg.get_love_house_moving_db(loveHouseMovingId)?.taskId : game.mgrHouseMoving.getCurTaskInfo()?.taskId;
    const row = cfg.get_house_moving_task_db(taskId ?? 0);
    this.nodeSlip.active = row !== undefined;
    this.labelPlace.string = row?.placeName ?? '';
    this.labelSecret.string = row?.secretSignal ?? '';
    this.labelTip.string = randomOne(cfg.get_house_moving_base_config_db(1)?.loadingTips) ?? '';
    const seconds = 2 + random();
    this.progressBarLoading.progress = 0;
    tween(this.progressBarLoading)
      .to(seconds, { progress: 1 })
      .call(() => this.arrive())
      .start();
    const { node: truck } = this.spriteTruck;
    tween(truck).to(seconds, { x: 120 }, ease.quadOut).start();
    tween(truck).by(0.12, { y: 3 }).by(0.12, { y: -3 }).repeat().start();
  }
  private arrive(): void {
    if (this.bClosing) return;
    const { loveHouseMovingId, fOnHelped } = this.context;
    game.mgrDirector.openDialog(
      'vHouseMovingDialog',
      { ...(loveHouseMovingId && { loveHouseMovingId, fOnHelped }), fOnLoadedFunc: () => this.closeDialog(true) },
      true,
    );
  }
}
