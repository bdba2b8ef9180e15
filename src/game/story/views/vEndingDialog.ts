import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { canHaveSameDay, freeRestarts, VIDEO } from '../sameDay';
import type prefab from './vEndingDialog.prefab';

const sighs = [
  '心态崩溃,打工不易,我想放弃。',
  '打工之路，怎么会如此艰难啊！',
  '究竟我要怎么努力，才能生存下去？',
  '打工烦，打工难，真的好想把家还！',
  '打工是不可能再打工的了，这辈子都不可能！',
  '累了，为什么我一定要受这种苦啊？',
];

/** The end of a life that has failed, with two ways to try again. */
export class vEndingDialog extends dialog<typeof prefab, { reason?: string }>() {
  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.beginToday(),
    });
    this.labelDesc.string = randomOne(sighs)!;
    Object.assign(this.nodeFail, { scale: 6, angle: -12, opacity: 0 });
    tween(this.nodeFail).delay(0.2).to(0, { opacity: 255 }).to(0.3, { scale: 1 }, ease.circIn).start();
    const free = freeRestarts();
    const video = free === 0 && canHaveSameDay();
    this.buttonResetToday.node.active = free > 0 || video;
    this.labelLeftCount.string = free > 0 ? `延期剩余次数:${free}次` : '';
    this.nodeAd.active = video;
    if (!video) return;
    CustomTween.scaleForever(this.nodeAd, 0.5, 0.05);
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }

  onTouchButtonResetToday(): void {
    if (freeRestarts() > 0) this.beginToday();
    else game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  private beginToday(): void {
    game.mgrGameTimer.reStartToday();
    game.mgrGame.enterGameScene();
  }
  onTouchButtonRestart(): void {
    game.mgrTip.alertLoss('新游戏', '开启新游戏会【清空当前角色存档】, 是否继续?', '否', '是', () => {
      game.mgrOpening.beginLife(true);
      game.mgrGame.enterGameScene();
    });
  }
}
