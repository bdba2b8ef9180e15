/*
 * Connects the door game's controller to its screen and to the prize for repeated wins. The
 * controller reports motion, time, piston and end through callbacks, and the dialog turns these
 * into pictures, text and a result dialog. Separately, update keeps the hero at the door and the
 * prize display up to date.
 */
import { cfg } from '@/cfg';
import { isInterrupted } from '@/kit/isInterrupted';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSmallGame01Dialog.prefab';

/** Distance from the door to the people who hold it. */
const ARMS = 58;
/** Seconds between the end of the game and its result. */
const RESULT_DELAY = 1;

/** The game 顶门: a lorry of melons, a wall of crates, and a door that has to hold for a minute. */
export class vSmallGame01Dialog extends dialog<typeof prefab>() {
  /**
   * The dialog opened last, which the result's callback closes.
   */
  static ins: vSmallGame01Dialog | null = null;
  /**
   * -1 lies outside the percentages, so the first update fills in the display even at 0.
   */
  private shownProgress = -1;

  constructor(context?: DialogContext) {
    super(Object.assign(context ?? {}, { bImmediately: true }));
    vSmallGame01Dialog.ins = this;
    this.bFullScreen = true;
  }
  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.spriteLight.node, 10);
    const prize = cfg.get_item_template_db(game.mgrSmallGame01.getRewardId());
    this.spriteReward.loadSpriteFrameAdaptDouble(prize?.icon ?? '');
    this.labelReward.string = `顶住六回送${prize?.name ?? ''}`;
    const { controller } = this;
    // Asked as a function, so the answer follows closing and interruptions as they happen.
    controller.isRunning = () => !this.bClosing && !isInterrupted(this);
    controller.fOnMotion = (motion) => this.figureHero.show(game.mgrGameRole.figure, motion);
    controller.fOnTime = (left) => (this.labelTime.string = left);
    controller.fOnPiston = (x) => (this.nodePiston.x = x);
    controller.fOnEnd = (bWin) => this.end(bWin);
    // Comes after the callbacks are set, so that none of the first reports is lost.
    controller.begin(this.nodeDoor, this.nodeTouch);
  }
  protected override onDestroy(): void {
    // After a restart the new dialog may already stand here, and the old one must not erase it.
    if (vSmallGame01Dialog.ins === this) vSmallGame01Dialog.ins = null;
    super.onDestroy();
  }
  private end(bWin: boolean): void {
    const callback = (bNext: boolean): void => {
      vSmallGame01Dialog.ins?.closeDialog(true);
      if (bNext) game.mgrDirector.openDialog('vSmallGame01Dialog');
    };
    Timer.callLater(
      RESULT_DELAY,
      () => game.mgrDirector.openDialog(bWin ? 'vSmallGame01SuccessDialog' : 'vSmallGame01FailDialog', { callback }),
      this,
    );
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    // Follows the door in each frame: at the door's first x of -177 the hero stands at -235.
    this.nodeHero.x = this.nodeDoor.x - ARMS;
    const { mgrSmallGame01 } = game;
    const progress = mgrSmallGame01.getRewardProgress();
    // Set before the early return, because taking the prize can change this while the progress
    // stays at 100.
    this.nodeGeted.active = mgrSmallGame01.isObtained();
    if (progress === this.shownProgress) return;
    this.shownProgress = progress;
    this.progressBar.progress = progress / 100;
    this.labelProgress.string = `${progress}%`;
    this.spriteLight.node.opacity = progress >= 100 ? 255 : 0;
  }
  onTouchButtonReward(): void {
    const { mgrSmallGame01, mgrTip } = game;
    // Checked first, so a full bar doesn't hand out the prize again.
    if (mgrSmallGame01.isObtained()) mgrTip.showMsgTip('已领取');
    else if (mgrSmallGame01.getRewardProgress() < 100) mgrTip.showMsgTip('进度100%可领取哦, 继续加油吧!');
    else for (const { itemId, amount } of mgrSmallGame01.obtainReward()) mgrTip.addGotItemTip(itemId, amount);
  }
  onTouchButtonRestart(): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    game.mgrDirector.openDialog('vSmallGame01Dialog');
  }
  onTouchButtonExit(): void {
    this.closeDialog(true);
  }
}
