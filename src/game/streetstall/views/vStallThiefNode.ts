import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { StallGuest } from '@/world/stage/StallGuest';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { Timer } from '@/zvframework/Timer';
import { random } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type { vStallDialog } from './vStallDialog';
import type prefab from './vStallThiefNode.prefab';

const ST_APPROACH = 1;
const ST_QUICKER = 2;
const ST_STEAL_SUCCESS = 3;
const ST_STEAL_FAIL = 4;

const EDGE = 700;
/** Distance from the middle within which the thief can be caught. */
const REACH = 200;
const LANE = -130;
const moveSpeed = 100;
const quickSpeed = 300;
const quickDuration = 3;
const progressOncePercent = 0.2;
const [goldMin, goldMax] = [10, 30];
/** Seconds for which a caught thief lies there. */
const CAUGHT = 2;
const SIZE = 0.62;
const HEAD = 80;
const BUBBLE = 168;

/** A thief who runs along the street. Five taps catch him, and each of them makes him run faster. */
export class vStallThiefNode extends view<typeof prefab, { spineId: string; panel: vStallDialog }>() {
  private readonly FSM = new SFSM();
  private readonly guest = this.addComponent(StallGuest);
  private readonly panel = this.context.panel;
  private isCurDirectionLeft = random() > 0.5;
  private canClick = false;
  private progressValue = 0;
  private targetHeight = LANE;
  private heightSpeed = 0;
  private sprint: Timer | null = null;
  private bSteal = false;

  override onResourceLoaded(): void {
    this.guest.wear(this.context.spineId, SIZE, this.nodeSpine);
    this.guest.head = BUBBLE;
    this.progressBar.progress = 0;
    this.progressBar.node.active = false;
    this.setPosition(this.isCurDirectionLeft ? EDGE : -EDGE, LANE);
    this.guest.face(this.isCurDirectionLeft);
    this.FSM.rgState(ST_APPROACH, () => this.guest.play('run'), this.exeApproach, null, this);
    this.FSM.rgState(ST_QUICKER, this.inQuicker, this.exeQuicker, null, this);
    this.FSM.rgState(ST_STEAL_SUCCESS, this.inStealSuccess, null, null, this);
    this.FSM.rgState(ST_STEAL_FAIL, this.inStealFail, null, null, this);
    this.FSM.setNextState(ST_APPROACH);
  }
  /** Moves the thief in the time of the stall, so that he stands still when it does. */
  live(dt: number): void {
    if (!this.isResourceLoaded()) return;
    this.FSM.update(dt);
    this.progressBar.progress = this.progressValue;
  }

  private run(speed: number, dt: number): void {
    this.x += (this.isCurDirectionLeft ? -1 : 1) * speed * dt;
    if (Math.abs(this.x) > EDGE) this.FSM.setNextState(ST_STEAL_FAIL);
  }
  private exeApproach(dt: number): void {
    this.run(moveSpeed, dt);
    this.canClick ||= this.isCurDirectionLeft ? this.x < REACH : this.x > -REACH;
  }

  /** Whether the thief is near enough to be caught. */
  get bAtLarge(): boolean {
    return this.isValid && this.canClick;
  }
  onTouchButtonClick(): void {
    this.clickThief();
  }
  clickThief(): void {
    if (!this.canClick) return;
    this.progressBar.node.active = true;
    this.progressValue = Math.round((this.progressValue + progressOncePercent) * 10) / 10;
    this.sprint?.stop();
    if (this.progressValue >= 1) {
      // The thief can be caught only once.
      this.canClick = false;
      this.FSM.setNextState(ST_STEAL_SUCCESS);
      return;
    }
    this.isCurDirectionLeft = this.x > 0;
    this.guest.face(this.isCurDirectionLeft);
    this.targetHeight = LANE + random(0, 20);
    if (this.FSM.getCurState() === ST_QUICKER) this.inQuicker();
    else this.FSM.setNextState(ST_QUICKER);
  }
  private inQuicker(): void {
    this.guest.play('run2');
    this.heightSpeed = (this.targetHeight - this.y) / quickDuration;
    this.sprint = Timer.callLater(quickDuration, () => this.FSM.setNextState(ST_APPROACH), this);
  }
  private exeQuicker(dt: number): void {
    if (Math.abs(this.targetHeight - this.y) > Math.abs(this.heightSpeed * dt)) this.y += this.heightSpeed * dt;
    this.run(quickSpeed, dt);
  }

  private inStealSuccess(): void {
    this.guest.play('zhifu');
    this.progressBar.node.active = false;
    const gold = random(goldMin, goldMax);
    game.mgrTip.showMsgTip(`你成功制服了小偷,获得${formatNumToStr(gold)}元见义勇为奖励`);
    const { x, y } = this.toWorld();
    this.panel.catchThief(gold, x, y);
    Timer.callLater(CAUGHT, () => this.destroy(), this);
  }
  private inStealFail(): void {
    this.sprint?.stop();
    this.canClick = false;
    if (this.bSteal) return;
    this.bSteal = true;
    this.panel.stealEvent();
  }

  goOut(): void {
    this.destroy();
  }
  /** Called when there was nothing to steal: the thief comes back to complain. */
  stealNothing(): void {
    this.canClick = false;
    this.guest.play('run2');
    const side = this.x < 0 ? -1 : 1;
    this.guest.face(side > 0);
    tween(this as vStallThiefNode)
      .to(1, { x: side * REACH })
      .call(() => this.showDialogue('这么穷还有脸出来摆摊？'))
      .delay(1)
      .call(() => this.guest.face(side < 0))
      .to(1, { x: side * EDGE })
      .removeSelf()
      .start();
  }
  showDialogue(words: string, seconds = 0): void {
    this.guest.say(words || '没有找到对话!', seconds);
  }
  getHeadGPos(): Point {
    return this.toWorld({ x: 0, y: HEAD });
  }
}
