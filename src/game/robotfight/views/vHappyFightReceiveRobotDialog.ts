/*
 * Runs a carousel of five robots, from which the player takes a first one or exchanges the present
 * one. curRobotIndex is the number of places the seats have moved on; turn changes it, layOut
 * slides the seats there, and showDetails describes the robot in front once it has arrived. Both
 * ways of taking a robot end in take: receiving calls it directly, exchanging only after the
 * video's success message.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { dialog } from '@/zvframework/view/view';
import { CHOICE } from '../rows';
import { pictures, robots } from './preload';
import type prefab from './vHappyFightReceiveRobotDialog.prefab';

const AD = AD_EVENT_DB_ID.kvideo_happy_fight_change_robot;
const SEATS = CHOICE.length;

/** The player chooses a first robot out of five, or later exchanges it for a video. */
export class vHappyFightReceiveRobotDialog extends dialog<typeof prefab>() {
  private readonly robotIds = CHOICE;
  private curRobotIndex = 0;
  private seats: Node[] = [];
  private homes: Point[] = [];
  private readonly robots: (Spine | null)[] = [];

  override _getPreloadRess() {
    return [...pictures('game/robothall/yard', 'game/robothall/bench'), ...robots()];
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.seats = [this.nodeSeat1, this.nodeSeat2, this.nodeSeat3, this.nodeSeat4, this.nodeSeat5];
    // Copied before the first layOut, because the seats themselves move from then on.
    this.homes = this.seats.map(({ x, y }) => ({ x, y }));
    for (const button of [this.buttonLeft, this.buttonRight]) button.node.zIndex = 10_000;
    for (const [i, seat] of this.seats.entries()) {
      const robot = cfg.get_robot_db(this.robotIds[i]!);
      // A robot without a config row or a level 1 row leaves its seat hidden. Its index in robots
      // stays unset, so later loops have to allow for gaps.
      seat.active = robot !== undefined && game.mgrHappyFight.getRobotLevelConfig(robot.id, 1) !== undefined;
      if (!seat.active) continue;
      const spine = game.mgrPool.get('spine', robot!.spine) as Spine;
      spine.scale = 1.4;
      spine.play('idle');
      seat.addChild(spine);
      this.robots[i] = spine;
    }
    // Robot id 0 means that the player has none yet. Then only receiving is offered; an owner sees
    // the exchange if a video can be shown, and the notice otherwise.
    const bOwns = game.mgrHappyFight.getRobotId() !== 0;
    const bOffer = bOwns && game.mgrAd.preCheckCanTriggerAdEvent(AD);
    this.buttonReceive.node.active = !bOwns;
    this.buttonChangeRobot.node.active = bOffer;
    this.nodeLater.active = bOwns && !bOffer;
    if (bOffer) game.mgrSdk.statisVideoPointEvent(AD, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === AD && this.take(game.mgrHappyFight.changeRobot),
    });
    // With index 0 the seats slide to where they already are, but the end of that tween is what
    // first fills the details.
    this.layOut();
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    // Robots that are farther away are smaller and stand behind the others.
    for (const seat of this.seats) {
      seat.scale = 1 - (seat.y + 120) / 200;
      // A lower y gives a higher zIndex: the front seat at -120 gets 2120, the rear ones at -12
      // get 2012.
      seat.zIndex = 2000 - Math.round(seat.y);
    }
  }
  private get curRobotId(): number {
    // Seats move forward while the front place stays, so the index counts backwards: after one
    // step, seat 4 stands at place (4 + 1) % 5 = 0, and (5 - 1) % 5 gives that same 4.
    return this.robotIds[(SEATS - this.curRobotIndex) % SEATS]!;
  }

  private layOut(): void {
    for (const [i, seat] of this.seats.entries()) {
      // On quick taps the old slide must end first. Its callback is dropped with it, so details
      // appear only for the robot that comes to rest in front.
      stopTweens(seat);
      tween(seat)
        .to(0.3, this.homes[(i + this.curRobotIndex) % SEATS]!)
        .call(() => i === 0 && this.showDetails())
        .start();
    }
  }
  private showDetails(): void {
    const { mgrHappyFight } = game;
    const robot = cfg.get_robot_db(this.curRobotId)!;
    // The panel compares robots at level 1, even for a player whose own robot is further on.
    const { hp, power, dodge, speed } = mgrHappyFight.getRobotLevelConfig(robot.id, 1)!;
    const skill = cfg.get_happy_fight_robot_skill_db(robot.initSkill);
    const { maxHp, maxPower, maxDodge, maxSpeed } = mgrHappyFight.baseConfig;
    this.labelName.string = robot.name;
    this.richTextDesc.string = robot.introduction;
    if (skill) this.spriteSkill.loadSpriteFrameAndKeepSize(skill.icon);
    this.labelSkillName.string = skill?.name ?? '';
    this.labelSkillDesc.string = skill?.desc ?? '';
    for (const [label, bar, value, most] of [
      [this.labelHp, this.progressBarHp, hp, maxHp],
      [this.labelPower, this.progressBarPower, power, maxPower],
      [this.labelDodge, this.progressBarDodge, dodge, maxDodge],
      [this.labelSpeed, this.progressBarSpeed, speed, maxSpeed],
    ] as const) {
      label.string = `${value}`;
      bar.progress = value / most;
    }
    for (const [i, spine] of this.robots.entries()) spine?.play(this.robotIds[i] === this.curRobotId ? ['cheer', 'idle'] : 'idle');
  }
  private turn(by: number): void {
    // Adding SEATS keeps the result from going negative: from 0, a step of -1 gives 4, whereas -1
    // % 5 would stay -1.
    this.curRobotIndex = (this.curRobotIndex + by + SEATS) % SEATS;
    this.layOut();
  }
  onTouchButtonLeft(): void {
    this.turn(-1);
  }
  onTouchButtonRight(): void {
    this.turn(1);
  }

  onTouchButtonReceive(): void {
    this.take(game.mgrHappyFight.receiveRobot);
  }
  onTouchButtonChangeRobot(): void {
    // Tested before the video, so that none is watched for a robot the player already has.
    if (this.curRobotId === game.mgrHappyFight.getRobotId()) game.mgrTip.showMsgTip('当前已经是你的伙伴！无需更换');
    else game.mgrAd.triggerAdEvent(AD, {}, true);
  }
  /**
   * how does the actual receiving or exchanging and returns false if it didn't happen; the dialog
   * then stays open. The test of bClosing keeps a second tap or a late message from taking a robot
   * twice.
   */
  private take(how: (robotId: number) => boolean): void {
    if (this.bClosing || !how(this.curRobotId)) return;
    this.buttonReceive.node.active = false;
    this.closeDialog();
    game.mgrTip.showMsgTip('领取成功！');
    game.mgrDirector.openDialog('vHappyFightRobotInfoDialog');
  }
  protected override onDestroy(): void {
    // The spines are borrowed from the pool, so they go back before the base class tears the
    // dialog down.
    for (const spine of this.robots) if (spine) game.mgrPool.put(spine);
    super.onDestroy();
  }
}
