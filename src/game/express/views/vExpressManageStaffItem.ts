/*
 * Shows one employee's pass and passes its buttons on to the owner of the list. The view keeps
 * only the employee's id and reads everything else from the manager and the tables at each
 * refresh. During a training the buttons give way to a countdown, which the owner keeps moving
 * through refreshTime. A touch on the face is handled here, with a bubble that tells the
 * employee's mood.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { formatNumToStr, formatTime, time } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type { StaffInfo } from '../station/record';
import { newsMark } from './newsMark';
import { cutOut, moodColor, staffFace } from './staffFace';
import type { vExpressBubble } from './vExpressBubble';
import type prefab from './vExpressManageStaffItem.prefab';

const FINISH = AD_EVENT_DB_ID.kvideo_express_staff_finish_train;

type Callback = (staffId: number) => void;
/**
 * What the owner must supply for the buttons; each function receives the employee's id.
 */
export interface StaffItemContext {
  fOnClickSkill1: Callback;
  fOnClickSkill2: Callback;
  fOnClickTrain: Callback;
  fOnClickAddWages: Callback;
  fOnClickFire: Callback;
  fOnClickJob: Callback;
  fOnClickAd: Callback;
}

/** An employee's pass: how satisfied they are, their skills, and buttons to change what can be changed. */
export class vExpressManageStaffItem extends view<typeof prefab, Partial<StaffItemContext>>() {
  private id = 0;
  /**
   * Created at the first touch on the face, then used again.
   */
  private bubble: vExpressBubble | null = null;
  /**
   * Whether this view has already reported its video offer. It is not reset when the cell is
   * filled with another employee.
   */
  private bCounted = false;

  override onResourceLoaded(): void {
    cutOut(this.spriteHead);
    // The post can be changed from two places, the button with its icon and the one in the group
    // on the right, so both lead to the same callback.
    const buttons: [ScleableButton, keyof StaffItemContext][] = [
      [this.buttonSkill1, 'fOnClickSkill1'],
      [this.buttonSkill2, 'fOnClickSkill2'],
      [this.buttonJob, 'fOnClickJob'],
      [this.buttonPost, 'fOnClickJob'],
      [this.buttonAddWages, 'fOnClickAddWages'],
      [this.buttonTrain, 'fOnClickTrain'],
      [this.buttonFire, 'fOnClickFire'],
      [this.buttonAd, 'fOnClickAd'],
    ];
    // Callback and id are looked up at the moment of the touch, so the buttons are wired once and
    // still follow later fillings.
    for (const [button, callback] of buttons) button.registerOnTouchCallback(() => this.context[callback]?.(this.id));
  }

  fillData(id: number, callbacks: StaffItemContext): void {
    this.id = id;
    Object.assign(this.context, callbacks);
    // The id is set at once but the drawing waits for the prefab, so a cell filled twice before
    // loading draws the latest employee.
    this.waitLoadingFinished(() => this.refresh());
  }
  private refresh(): void {
    const info = game.mgrExpress.getStaffInfo(this.id);
    // Someone no longer on the staff leaves an empty cell instead of an error.
    this.nodeResource!.active = info !== undefined;
    if (!info) return;
    const satisfaction = game.mgrExpress.getStaffSatisfation(this.id);
    const most = game.mgrExpress.getStaffExpMax(this.id);
    show(this.spriteHead, staffFace(this.id));
    // The floor of 0.01 keeps a sliver of the bar visible at 0 percent.
    this.progressBarSatisfaction.progress = Math.max(0.01, satisfaction / 100);
    this.labelSatisfaction.string = `满意度:${satisfaction}%`;
    this.labelSatisfaction.node.color = moodColor(satisfaction);
    this.labelName.string = cfg.get_express_npc_db(this.id)!.name;
    this.labelWages.string = `工资:${formatNumToStr(info.wages)}/h`;
    this.spriteLevel.loadSpriteFrameAdaptDouble(cfg.get_express_staff_level_db(info.lv)!.icon);
    // Kept between 0.01 and 1: experience of 150 out of 100 fills the bar, while the label still
    // shows 150/100.
    this.progressBarExp.progress = Math.max(0.01, Math.min(1, info.exp / most));
    this.labelExp.string = `${info.exp}/${most}`;
    this.labelDesc.string = `员工描述:${cfg.get_express_staff_role_db(this.id)!.desc}`;
    const { mgrExpress } = game;
    this.showSlot(this.spriteSkill1, this.nodeSkill1Lock, this.nodeSkill1Unlock, info.skill1Id, mgrExpress.isUnlockStaffSkill1(this.id));
    this.showSlot(this.spriteSkill2, this.nodeSkill2Lock, this.nodeSkill2Unlock, info.skill2Id, mgrExpress.isUnlockStaffSkill2(this.id));
    const post = cfg.get_express_staff_skill_db(info.jobId);
    this.spriteJob.node.active = post !== undefined;
    if (post) this.spriteJob.loadSpriteFrameAdaptDouble(post.icon);
    // Without a post the icon is hidden and the label invites the player to assign one.
    this.labelJob.string = post?.desc ?? '派活';
    this.showTraining(info);
  }
  /**
   * A slot has three looks: lock, plus sign for an open but empty slot, and skill icon. The lock
   * depends only on the unlocking and the icon only on a known skill id, while the plus sign needs
   * an open slot without a skill.
   */
  private showSlot(sprite: Sprite, lock: Node, open: Node, skillId: number, unlocked: boolean): void {
    const skill = cfg.get_express_staff_skill_db(skillId);
    lock.active = !unlocked;
    open.active = unlocked && !skill;
    sprite.node.active = skill !== undefined;
    if (skill) sprite.loadSpriteFrameAdaptDouble(skill.icon);
  }
  private showTraining({ bTrainIng }: StaffInfo): void {
    this.nodeButtons.active = !bTrainIng;
    this.nodeTraining.active = bTrainIng;
    // Offered only during a training, and only if the advert manager's check passes.
    this.nodeAd.active = bTrainIng && game.mgrAd.preCheckAdNoCd(FINISH);
    // Refresh runs often, so the offer is reported once per view; the flag is set only after this
    // check.
    if (this.nodeAd.active && !this.bCounted) game.mgrSdk.statisVideoPointEvent(FINISH, 1);
    this.bCounted ||= this.nodeAd.active;
    // The same answer drives the news mark, the pulse and the greying of the training button.
    const ready = game.mgrExpress.canTrainStaff(this.id, 0, true);
    newsMark(this.buttonTrain.node, Number(ready));
    this.invite(this.buttonTrain.node, ready);
    this.refreshTime();
  }
  /** Makes a button pulse if it can be used, or greys it out. */
  private invite(button: Node, ready: boolean): void {
    if (ready) CustomTween.scaleForever(button, 0.5, 0.05);
    else {
      stopTweens(button);
      // A stopped pulse leaves the button at whatever size it had reached, so the size is put
      // back.
      button.scale = 1;
    }
    button.opacity = ready ? 255 : 120;
    // The functions are called without their object, so they must not rely on this.
    const paint = ready ? game.mgrShader.setNormal : game.mgrShader.setGray;
    // The shader applies to single sprites and labels, so each part of the button is painted by
    // itself.
    button.walk((part) => {
      const face = part.getComponent(Sprite) ?? part.getComponent(Label);
      if (face) paint(face);
    });
  }
  /** Refreshes the time left of a training. */
  refreshTime(): void {
    const info = game.mgrExpress.getStaffInfo(this.id);
    // The owner calls this for its active cells ten times a second, including cells still loading
    // or without a training.
    if (!this.isResourceLoaded() || !info?.bTrainIng) return;
    const left = info.endTrainTime - time();
    // Once the end has passed the text stays empty until the manager ends the training and the
    // pass is refreshed.
    this.labelTraining.string = left < 0 ? '' : `培训剩余时间:\n${formatTime(left, '%H:%M:%S')}`;
  }

  onTouchButtonHead(): void {
    const { str1, str2, str3 } = cfg.get_express_staff_role_db(this.id)!;
    this.bubble ??= this.nodeBubble.addChild(game.mgrDirector.createView('vExpressBubble') as vExpressBubble);
    const { bubble } = this;
    // Trouble with the post comes before trouble with wages, so an employee with both complains
    // about the post. Without either the ordinary line is spoken.
    bubble.setStr(game.mgrExpress.isStaffJobLose(this.id) ? str2 : game.mgrExpress.isStaffWagesLose(this.id) ? str3 : str1);
    // A second touch during the animation starts it afresh; otherwise two tweens would pull at the
    // same scale.
    stopTweens(bubble);
    bubble.scale = 0;
    // Grows in 0.3 seconds, stays for 2 and shrinks in 0.3, so a line is up for 2.6 seconds in
    // all.
    tween(bubble as Node)
      .to(0.3, { scale: 0.8 }, ease.backOut)
      .delay(2)
      .to(0.3, { scale: 0 }, ease.backIn)
      .start();
  }
}
