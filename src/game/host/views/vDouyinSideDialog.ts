/*
 * Uses one button for two steps: it leads to the side bar first, and takes the reward once mgrGame
 * reports another state. A refresh message updates the caption while the dialog is open.
 */
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDouyinSideDialog.prefab';

const NOT_YET = 0;

/** The reward for starting the game from the channel's side bar. */
export class vDouyinSideDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_DOUYIN_SIDE_STATE_REFRESH: this.show });
    this.show();
  }
  private show(): void {
    const notYet = game.mgrGame.getDouyinSideState() === NOT_YET;
    this.labelAct.string = notYet ? '跳转到侧边栏' : '领取奖励';
    if (!notYet) CustomTween.scaleForever(this.buttonAct.node);
  }
  onTouchButtonAct(): void {
    if (this.bClosing) return;
    // The state is read again at the tap. If the reward can't be taken, the dialog stays open.
    if (game.mgrGame.getDouyinSideState() === NOT_YET) game.mgrSdk.navigateLaunchRewardScene();
    else if (game.mgrGame.doTakeDouyinSideReward()) this.closeDialog();
  }
}
