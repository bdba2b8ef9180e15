/*
 * Runs the wheel of fortune on screen. Holding the wheel fills the force bar; letting go checks
 * the points, settles the time and pays, and then the state machine moves to ST_TURN. There
 * `Wheel` works out the angle frame by frame until it returns a reward, and ST_OVER opens the
 * dialog that gives the prize. Points stay staked in `mgrTurnTable` until a prize comes, so a turn
 * that is broken off can be paid back.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { pop } from '@/kit/bite';
import { isInterrupted } from '@/kit/isInterrupted';
import { purseText } from '@/kit/purse';
import { takeTime } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { dialog } from '@/zvframework/view/view';
import { held } from '../mgrTurnTable';
import { MINUTES, REWARD } from '../prizes';
import { TurntableItem } from '../TurntableItem';
import { Wheel } from '../Wheel';
import type prefab from './vTurntableDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_turntable_free;
const VIDEO_POINTS = 300;
const [ST_INIT, ST_TURN, ST_OVER] = [1, 2, 3] as const;
/** Share of full force that is added in a second while the finger holds the wheel. */
const FORCE = 0.4;
/**
 * Half past nine in the evening, as hours with a fraction.
 */
const LATEST_HOUR = 21.5;
const REFRESH = 0.1;
/**
 * The same five minutes as `MINUTES`, in seconds, for a turn without a prize.
 */
const TURN_SECONDS = 300;

const says = {
  welcome: ['花一块，攒一分。转一次，一百分。', '按住，别眨眼，松手。', '上一位转走了一个轮子，还差三样。'],
  turning: ['慢点慢点……不是说你，说它。', '别吹气，没用。', '我也紧张，我天天紧张。'],
  missed: ['它也不想的。', '谢谢参与。我是真心谢。', '差一格。永远差一格。'],
} as const;

/** The dialog with the wheel of fortune. */
export class vTurntableDialog extends dialog<typeof prefab>() {
  private readonly FSM = new SFSM();
  private wheel!: Wheel;
  private bInTouch = false;
  /** Whether the player has paid for ten turns at once. The switch for that may have changed since. */
  private bTen = false;
  private rewardId = 0;
  /**
   * Whether the offer of the video has been reported, which happens once per dialog.
   */
  private bAdStatic = false;
  /**
   * Number of the part under the pointer in the last frame, counted on over full rounds.
   */
  private under = 0;
  private bAsked = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // The order of the nodes becomes the order of the parts, so the first must be at the top at
    // angle 0.
    this.wheel = new Wheel(this.nodeTable.children.map((part) => part.getComponent(TurntableItem)!.rewardId));
    this.FSM.rgState(ST_INIT, () => this.begin(), null, null);
    this.FSM.rgState(
      ST_TURN,
      () => this.spin(),
      (dt) => this.turn(dt),
      null,
    );
    this.FSM.rgState(ST_OVER, () => this.settle(), null, null);
    this.FSM.setNextState(ST_INIT);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: (seen) => this.onSeen(seen.adEventId) });
    this.spriteLight.node.opacity = 120;
    CustomTween.rotateForever(this.spriteLight.node, 5);
    Timer.callLoop(REFRESH, () => this.refresh(), this);
    this.refresh();
    this.refreshAd();
    this.refreshSpecial();
    this.keeper.say(randomOne(says.welcome)!);
  }

  private refresh(): void {
    const { mgrTurnTable } = game;
    this.labelMoney.string = purseText();
    const need = mgrTurnTable.getNeedRepeatFragmentCount();
    this.nodeRepeat.active = need > 0;
    this.labelRepeatProgress.string = `${mgrTurnTable.getRepeatFragmentCount()}/${need}`;
    // `need` is 0 when all vehicles are owned; the check avoids dividing by it.
    this.progressBarRepeat.progress = need > 0 ? mgrTurnTable.getRepeatFragmentCount() / need : 0;
  }
  private refreshSpecial(): void {
    const { mgrTurnTable } = game;
    const vehicleId = mgrTurnTable.getCurRewardId();
    this.nodeSpecial.active = vehicleId > 0;
    if (!vehicleId) return;
    const { name, icon } = cfg.get_item_template_db(vehicleId)!;
    this.spriteSpecialIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelSpecial.string = name;
    const parts = mgrTurnTable.getFragmentIds(vehicleId);
    this.labelProgress.string = `${parts.filter((id) => held(id) > 0).length}/${parts.length}`;
    // Relies on each vehicle having four parts, one for each picture.
    for (const [i, sprite] of [this.spriteFragment1, this.spriteFragment2, this.spriteFragment3, this.spriteFragment4].entries()) {
      sprite.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(parts[i]!)!.icon);
      sprite.node.opacity = held(parts[i]!) > 0 ? 255 : 70;
    }
  }

  // ——— time

  override update(dt: number): void {
    if (!this.isResourceLoaded() || isInterrupted(this)) return;
    if (game.mgrGameTimer.getHour() > LATEST_HOUR) this.sendHome('天色已晚，明天再来转转盘吧!');
    else if (game.mgrPlayerState.bInEmergency) this.sendHome('角色已经进入紧急状态,无法转转盘!');
    // A long frame is cut, so the wheel doesn't leap ahead after a delay.
    this.FSM.update(Math.min(dt, LONGEST_FRAME));
    // Uses the uncut `dt`, so that the force depends on the time held and not on the frame rate.
    // The bar is full after 2.5 seconds.
    if (this.bInTouch) this.progressBar.progress = Math.min(1, this.progressBar.progress + FORCE * dt);
    this.labelScore.string = String(game.mgrTurnTable.getTurntableScore());
  }
  private sendHome(why: string): void {
    // `update` comes here each frame while the reason lasts, but the player is asked once.
    if (this.bAsked) return;
    this.bAsked = true;
    game.mgrTip.alertPrompt('提示', why, '确定', () => this.closeDialog());
  }

  // ——— a turn

  private begin(): void {
    this.nodeBg.angle = 0;
    this.nodeTable.angle = 0;
    this.progressBar.progress = 0;
  }
  /**
   * Also true when the turn is set as the next state but hasn't begun: the points are already paid
   * then.
   */
  private get bTurning(): boolean {
    return this.FSM.getCurState() === ST_TURN || this.FSM.getNextState() === ST_TURN;
  }
  onTouchNodeTurn(touch: Touch): void {
    if (this.bTurning) return;
    if (touch.bBegin) {
      this.progressBar.progress = 0;
      // An end of touch counts only after a beginning that was accepted, so a finger put down
      // during a turn starts nothing.
      this.bInTouch = true;
    } else if (!touch.bMove && this.bInTouch) this.letGo();
  }
  private letGo(): void {
    const { mgrTip, mgrTurnTable } = game;
    this.bInTouch = false;
    // Read once, so that the check, the time and the payment agree even if the switch changes
    // meanwhile.
    const bTen = this.nodeTenToggleOn.active;
    if (!(bTen ? mgrTurnTable.cheCouldTurnTenCount() : mgrTurnTable.checkCouldTurn())) {
      this.progressBar.progress = 0;
      mgrTip.showMsgTip(bTen ? '积分不够十连抽,去超市消费增加积分吧!' : '积分不够,去超市消费增加积分吧!');
      return;
    }
    // Points are paid in the callback only, so nothing is lost if it isn't called.
    takeTime({ minutes: bTen ? 10 * MINUTES : MINUTES, price: 0 }, () => {
      if (bTen) mgrTurnTable.turnUseScoreTenCount();
      else mgrTurnTable.turnUseScore();
      this.bTen = bTen;
      this.FSM.setNextState(ST_TURN);
    });
  }
  private spin(): void {
    game.mgrTask.commitData('MSG_TURN_TABLE_BEGIN', 1);
    // Hidden until the wheel has stopped, so the player can neither start another turn nor leave.
    this.nodeTurn.node.active = false;
    this.buttonClose.node.active = false;
    // A bar at 0.4 gives 360 + 720 × 0.4 = 648 degrees per second, before luck.
    this.wheel.start(this.progressBar.progress);
    this.keeper.say(randomOne(says.turning)!, 'wow');
  }
  private turn(dt: number): void {
    const rewardId = this.wheel.turn(dt);
    this.nodeBg.angle = this.wheel.angle;
    this.nodeTable.angle = this.wheel.angle;
    // The pointer clicks at each border.
    const under = Math.round((this.wheel.angle * this.nodeTable.children.length) / 360);
    // With 12 parts the rounded number changes at 15°, 45°, 75° and so on, halfway between two
    // pictures.
    if (under !== this.under) game.mgrSound.play(SOUND.piece);
    this.under = under;
    // Still turning, or creeping off a border.
    if (rewardId === undefined) return;
    this.rewardId = rewardId;
    this.FSM.setNextState(ST_OVER);
  }
  private settle(): void {
    const { mgrDirector, mgrGameTimer, mgrTask, mgrTip } = game;
    const { rewardId } = this;
    this.nodeTurn.node.active = true;
    this.buttonClose.node.active = true;
    this.progressBar.progress = 0;
    mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    const fOnDialogClose = () => {
      // The prize may have added a part or completed a vehicle. The wheel's own dialog may be gone
      // by then, so it is checked first.
      if (this.isValid) this.refreshSpecial();
    };
    // Opened even if the wheel stopped at nothing, because nine more prizes follow.
    if (this.bTen) mgrDirector.openDialog('vGetTurntableItem10Dialog', { rewardId, fOnDialogClose });
    else if (rewardId !== 0 && rewardId !== REWARD.nothing) mgrDirector.openDialog('vGetTurntableItemDialog', { rewardId, fOnDialogClose });
    else {
      // `takePrize` isn't called on this path, so the stake must be cleared here; otherwise the
      // 100 points would come back at the next start.
      game.mgrTurnTable.prizeCame();
      this.keeper.say(randomOne(says.missed)!, 'sad');
      mgrTip.showMsgTip('谢谢参与!');
      // No dialog follows that could pass owed time, so the minutes are skipped directly.
      mgrGameTimer.trySkipTime(TURN_SECONDS);
      mgrTip.showMsgTip('消耗5分钟时间!');
    }
  }
  /** Gives the points back if the dialog is closed while the wheel turns. */
  override onForcedClose(): void {
    // `takeBack` also clears the stake, so the same points don't return again at the next start.
    if (this.bTurning) game.mgrTurnTable.takeBack();
  }

  // ——— ten at once, and points for a video

  onTouchButtonTenCount(): void {
    // May change during a turn too; `bTen` keeps what was paid for.
    this.nodeTenToggleOn.active = !this.nodeTenToggleOn.active;
  }
  private refreshAd(): void {
    const { mgrAd, mgrSdk, mgrTurnTable } = game;
    // Needs an available video and fewer than three seen today.
    const bOffered = mgrAd.preCheckAdNoCd(VIDEO) && mgrTurnTable.checkAdCount();
    this.buttonAd.node.active = bOffered;
    if (!bOffered || this.bAdStatic) return;
    this.bAdStatic = true;
    mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
  private onSeen(adEventId: string): void {
    // The message comes for videos of other places as well.
    if (adEventId !== VIDEO) return;
    // Counted before `refreshAd`, so that the button disappears after the last video of the day.
    game.mgrTurnTable.addAdCount();
    this.refreshAd();
    game.mgrTurnTable.addTurntableScore(VIDEO_POINTS);
    game.mgrTip.showMsgTip(`已获得${VIDEO_POINTS}积分`);
    pop(this.labelScore.node);
  }
}
