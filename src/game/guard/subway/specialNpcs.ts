/*
 * Gives six kinds of special passenger their behaviour in the hall. The base class walks them to
 * the door and out again, while the classes here choose the stories, what a search changes, and
 * the praise or complaint at the exit. A search sets bChecked once its story has ended, and
 * conclude reads that flag when the passenger leaves. Those who are turned back never reach
 * conclude, because the way back counts them as dealt with itself.
 */
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { random } from '@/zvframework/tools/random';
import { SCALE } from '../GuardShift';
import { SUBWAY_LINE_TYPE as line, SUBWAY_SPECIAL_NPC_TYPE as type } from '../mgrSubway';
import type { vSubwayCheckDialog } from '../views/vSubwayCheckDialog';
import { SubwaySpecialNpc } from './SubwaySpecialNpc';

const HALF = 0.5;
/**
 * Reports one searched person to the tasks. The checks that use it call it before the answer is
 * told, so it doesn't wait for the story to end.
 */
const searched = () => game.mgrTask.commitData('MSG_SUBWAY_CHECK_PEOPLE', 1);

/** A student who is late for an examination, or a thief dressed as one. */
export class SubwayNpcExaminee extends SubwaySpecialNpc {
  override moveSpeed = 100;
  /**
   * Field initialisers run after super() has returned, so this.type is already set here.
   */
  protected readonly firstStory = this.type.storyId;
  constructor(id: string, panel: vSubwayCheckDialog, layer: Node) {
    super(id, panel, layer, type.examinee, line.pushIn);
  }
  protected override moveAnim(): string {
    return 'walk';
  }
  /**
   * The search doesn't stop the student, who has been on the way out since reaching the door. It
   * only sets bChecked for conclude.
   */
  protected check(): void {
    this.search(this.type.storyId1);
  }
  protected conclude(): void {
    // One draw serves both cases. With 0.3 the guard is praised whether or not he searched; with
    // 0.7 a searched student brings nothing and an unsearched one a complaint.
    const bLucky = random() < HALF;
    if (this.bChecked) {
      if (bLucky) this.reward('你对所有人都认真检查获得奖励');
    } else if (bLucky) this.reward('考生赶上了考试，他对你表达了感激');
    else this.fine('接到举报称有小偷伪装为考生混入车厢');
  }
}

const ST_CALL = 5;
/** A fishmonger in a hurry, who jumps the queue. */
export class SubwayNpcFishmonger extends SubwaySpecialNpc {
  bAngry = false;
  readonly callDuration = 5;
  protected readonly firstStory = this.type.storyId;

  constructor(id: string, panel: vSubwayCheckDialog, layer: Node) {
    super(id, panel, layer, type.fishmonger, line.pushIn);
    // Number 5 follows the base class's own states 1 to 4, so it replaces none of them.
    this.rgStop(ST_CALL, '今晚谁也别拦我吃鱼！', this.callDuration);
  }
  protected check(): void {
    if (random() < HALF) this.search(this.type.storyId1);
    else
      this.search(this.type.storyId2, () => {
        // Set before the stop, so that conclude finds it when he finally leaves. Here even a guard
        // who searched gets a complaint.
        this.bAngry = true;
        this.FSM.setNextState(ST_CALL);
      });
  }
  protected conclude(): void {
    if (!this.bChecked) this.fine('被人举报你无视他人插队');
    else if (this.bAngry) this.fine('不知怎么回事，你被领导点名批评称工作存在不足');
    else this.reward('你不知为何突然获得一笔奖励，并留言让你好好工作，做个好人');
  }
}

const ST_BEG = 5;
/** 老七, a beggar who doesn't take the train. He stands at the door for a while, and gives advice when questioned. */
class SubwayNpcBeggar extends SubwaySpecialNpc {
  readonly begDuration = 5;
  protected readonly firstStory = this.type.storyId;

  constructor(id: string, panel: vSubwayCheckDialog, layer: Node) {
    super(id, panel, layer, type.beggar, line.normal);
    this.rgStop(ST_BEG, '有零钱的，放下；有话的，坐下。', this.begDuration);
  }
  /**
   * Stops at the door instead of walking on. bCanChat is already true by now, so he can be
   * questioned while he stands there.
   */
  protected override arrive(): void {
    this.FSM.setNextState(ST_BEG);
  }
  protected check(): void {
    this.search(this.type.storyId1);
  }
  protected conclude(): void {
    if (this.bChecked && random() < HALF) this.reward('老七替你说了句好话。站长信了。');
  }
}

/** A passenger who goes round the metal detector. */
export class SubwayNpcIgnoreMan extends SubwaySpecialNpc {
  override bCheckDoor = false;
  protected readonly firstStory = this.row?.ignoreStoryId1;
  constructor(id: string, panel: vSubwayCheckDialog, layer: Node) {
    super(id, panel, layer, type.ignoreMan, line.abnormal);
  }
  protected check(): void {
    searched();
    // If the passenger has already gone when the story ends, tell drops the callback and nobody is
    // turned back.
    this.search(this.row?.ignoreStoryId2, () => this.turnBack());
  }
  protected conclude(): void {
    if (!this.bChecked) this.fine('有人未进行安检就通过了闸机');
  }
}

const PET = { scale: 0.34, ahead: -46 } as const;
/** A passenger with a dog or a cat. */
export class SubwayNpcPetMan extends SubwaySpecialNpc {
  private nodePet: Spine | null = null;
  protected readonly firstStory = this.row?.petManStoryId1;
  constructor(id: string, panel: vSubwayCheckDialog, layer: Node) {
    super(id, panel, layer, type.petMan, line.normal);
  }
  protected override equip(): void {
    this.nodePet = random() < HALF ? this.panel.getDog() : this.panel.getCat();
    // The panel may have no animal to give; the passenger then comes without one, and the other
    // methods allow for null.
    if (!this.nodePet) return;
    this.addChild(this.nodePet, 1);
    this.nodePet.scale = PET.scale;
    this.nodePet.play('walk');
  }
  /**
   * Keeps the pet on the proper side: side 1 puts it at x -46, side -1 at 46. Math.abs drops the
   * sign left by the previous turn, which would otherwise mirror the pet wrongly.
   */
  override look(side: -1 | 1): void {
    super.look(side);
    this.nodePet?.setPosition(side * PET.ahead, -4);
    // Animals are drawn facing the other way.
    if (this.nodePet) this.nodePet.scaleX = side * Math.abs(this.nodePet.scaleX);
  }
  protected check(): void {
    searched();
    this.search(this.row?.petManStoryId2, () => this.turnBack());
  }
  protected conclude(): void {
    if (!this.bChecked) this.fine('有举报称有乘客携带宠物上车');
  }
  override destroy(): void {
    // The pet returns to the pool before super.destroy() ends the passenger. The isValid check and
    // the null keep a second call from returning it twice.
    if (this.isValid && this.nodePet) game.mgrPool.put(this.nodePet);
    this.nodePet = null;
    super.destroy();
  }
}

/** A passenger who comes on a skateboard. */
export class SubwayNpcSkater extends SubwaySpecialNpc {
  bHaveVehicle = true;
  private zaijuBack: Spine | null = null;
  private zaijuFront: Spine | null = null;
  protected readonly firstStory = this.row?.skaterStoryId1;
  constructor(id: string, panel: vSubwayCheckDialog, layer: Node) {
    super(id, panel, layer, type.skater, line.normal);
  }
  protected override moveAnim(): string {
    // On the board the figure holds its idle animation while it moves. After a search it uses the
    // walking one.
    return (this.bHaveVehicle ? this.row?.idleAnim : this.row?.moveAnim) ?? 'walk';
  }
  protected override equip(): void {
    [this.zaijuBack, this.zaijuFront] = this.panel.getVehicle();
    for (const [half, order] of [
      [this.zaijuBack, -1],
      [this.zaijuFront, 1],
    ] as const) {
      if (!half) continue;
      this.addChild(half, order);
      half.scale = SCALE;
      half.play('skate_walk');
    }
  }
  override look(side: -1 | 1): void {
    super.look(side);
    // Has to follow super.look, so that both halves copy the figure's current direction.
    for (const half of [this.zaijuBack, this.zaijuFront]) if (half && this.spine) half.scaleX = this.spine.scaleX;
  }
  protected check(): void {
    searched();
    this.search(this.row?.skaterStoryId2, () => {
      // Cleared first, because moveAnim reads it: the play call below would otherwise choose the
      // riding animation again.
      this.bHaveVehicle = false;
      this.takeBoard();
      this.play(this.moveAnim());
    });
  }
  private takeBoard(): void {
    for (const half of [this.zaijuBack, this.zaijuFront]) if (half) game.mgrPool.put(half);
    // Forgetting both halves lets destroy call this again after a search without returning them
    // twice.
    this.zaijuBack = null;
    this.zaijuFront = null;
  }
  protected conclude(): void {
    // The skater goes on to the train after a search instead of turning back, so he is counted
    // here.
    if (this.bChecked) this.panel.addDealNpcCount();
    else this.fine('有人携带代步工具并且在车厢内使用造成了安全隐患');
  }
  override destroy(): void {
    if (this.isValid) this.takeBoard();
    super.destroy();
  }
}

/**
 * The classes share one constructor signature, so a passenger can be created from the type alone.
 * The beggar's class isn't exported and is reached through this table.
 */
export const specialNpcs = {
  [type.examinee]: SubwayNpcExaminee,
  [type.fishmonger]: SubwayNpcFishmonger,
  [type.beggar]: SubwayNpcBeggar,
  [type.petMan]: SubwayNpcPetMan,
  [type.ignoreMan]: SubwayNpcIgnoreMan,
  [type.skater]: SubwayNpcSkater,
} as const;
