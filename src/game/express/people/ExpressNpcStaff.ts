/*
 * Drives one employee through a behaviour tree whose branches read a small set of shared task
 * fields. A branch's condition calls `checkJob`, which keeps or picks a task and fills those
 * fields; the branch then walks, waits and acts, and `overJob` or `resetJob` clears them again.
 * `tryUpate` advances the clocks for wages, rest and complaints before it updates the tree, so the
 * tree acts on this frame's state. Customers report a finished pick-up by message, while touches
 * on the body or the signs change the rest and complaint flags directly. After `doFire` the
 * clocks, the tree and the touches stop, and a tween moves the figure out.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { icon } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';
import { sign } from '../floor/parts';
import { ExpressNpcType, ExpressStaffSkillId as Skill } from '../kinds';
import type { ExpressStaffRoleRow } from '../rows';
import type { vExpressStaffProgress } from '../views/vExpressStaffProgress';
import { ExpressActMoveFindNpc, ExpressActMoveWithTarget, ExpressActPause, ExpressActWait, ExpressActWaitStaffService } from './actions';
import { call, plant, scared, steps, strolling, when } from './blocks';
import { ExpressNpcBase } from './ExpressNpcBase';

/** The skill that each kind of customer needs. */
const posts: Partial<Record<ExpressNpcType, Skill>> = {
  [ExpressNpcType.take]: Skill.jobTakeExpress,
  [ExpressNpcType.beTakedWrong]: Skill.jobHandleQuestion,
  [ExpressNpcType.takeAndDamage]: Skill.jobHandleQuestion,
  [ExpressNpcType.forgetTaked]: Skill.jobHandleQuestion,
  [ExpressNpcType.takeAndCode]: Skill.jobScan,
  [ExpressNpcType.takeWrong]: Skill.jobScan,
  [ExpressNpcType.send]: Skill.skill1ExpressSend,
};
/**
 * Some skills occur more than once here because several kinds of customer share them. That does no
 * harm, as the list is only searched with `includes`.
 */
const customerJobs: readonly Skill[] = Object.values(posts);

/** Seconds between two wages: a game hour. */
const SECONDS_PER_WAGE = 60;
/** Seconds that serving a customer takes: `SERVICE`, less `QUICKER` for each level of the employee. */
const SERVICE = 3.4;
/**
 * At level 1 a service takes 3.4 - 0.4 = 3 seconds, at level 4 it takes 3.4 - 1.6 = 1.8.
 */
const QUICKER = 0.4;
/** Seconds that an employee rests, if the player doesn't wake them. */
const REST_TIME = 15;
/**
 * Seconds for which the clipboard sign stays after a touch.
 */
const MANAGE = 2;
/**
 * The x position at which a dismissed employee is removed.
 */
const OUT = 600;
/** The walking speed at which the animation runs at its normal rate. */
const PACE = 90;
const ABOVE = 10_000;
/** Percent chance that a well-paid employee hums after each stroll. */
const HUM_PERCENT = 12;
/** Design units between the head and what is said, while the progress with a customer is shown. */
const ABOVE_PROGRESS = 42;
/** Satisfaction in percent from which an employee hums. */
const GLAD_PERCENT = 70;

/**
 * A task that could be taken. `customer` is set for work with people and `rubbish` for sweeping; a
 * repair has neither, because its target is the one machine.
 */
interface Job {
  id: Skill;
  customer?: ExpressNpcBase;
  rubbish?: Node;
}

/** An employee of the station. They choose their own tasks, are paid by the hour, and complain when they are unhappy. */
export class ExpressNpcStaff extends ExpressNpcBase {
  roleData!: ExpressStaffRoleRow;
  curJobId: Skill = Skill.none;
  /**
   * Holds 0 while the task has no customer. The id is kept instead of the object, so `customer` is
   * looked up anew at each use and may be undefined.
   */
  curJobNpcId = 0;
  curJobRubbishNode: Node | null = null;
  /**
   * Set once the repair has begun. From then on `isJobValid` no longer asks `canRepair`, whose
   * answer may change during the repair.
   */
  bCurJobRepairIng = false;
  bLoafIng = false;
  /**
   * True while the shushing sign is shown after a touch. It keeps the employee standing although
   * `bLoafIng` is already false.
   */
  bLoafFinded = false;
  bLoseIng = false;
  /**
   * Finished tasks since the last rest.
   */
  private _serviceCount = 0;
  private _loseDur = 0;
  /**
   * Total working time in seconds. Unlike `workTime` it isn't set back at each wage, and it
   * decides when a `bSuper` employee's time is over.
   */
  private _workTime1 = 0;
  private loafTime = 0;
  /** Whether the present customer has been spoken to. */
  private bGreeted = false;
  private bFired = false;
  /**
   * Signs made so far, by name. They are hidden and shown again, not rebuilt.
   */
  private readonly marks = new Map<string, Node>();
  private progress: vExpressStaffProgress | null = null;

  protected override childInit(): void {
    this.roleData = cfg.get_express_staff_role_db(this.npcId)!;
    this.x = random(-200, 300);
    this.moveSpeed = this.roleData.speed;
    this.spine.skeleton.setSkin(this.roleData.skinName);
    MsgHandler.registerListeners(this, {
      MSG_EXPRESS_NPC_SERVICE_OVER: this.onServiceOver,
      // A customer who changes is no longer the one this task was chosen for, so the task is
      // dropped without a tip and without counting towards the next rest.
      MSG_EXPRESS_NPC_CHANGE_TO_NPC: ({ npcId }) => npcId === this.curJobNpcId && this.resetJob(),
    });
  }
  private get info() {
    return game.mgrExpress.getStaffInfo(this.npcId);
  }
  private get customer(): ExpressNpcBase | undefined {
    return this.gameCtl.getNpc(this.curJobNpcId);
  }

  /**
   * The order of the branches matters. Fetching and handing over share the same task, and only the
   * extra test for `missing` separates them, so fetching has to stand first; otherwise the
   * employee would go to the customer with parcels still on the shelves.
   */
  protected override createAiTree(): void {
    // This test isn't free of effects: `checkJob` may drop the old task and reserve a new customer
    // before the skill is compared.
    const does = (...jobs: readonly Skill[]) => when(() => this.checkJob() && jobs.includes(this.curJobId));
    const serve = () => [new ExpressActMoveFindNpc(this), call(() => this.begin()), new ExpressActWaitStaffService(this)] as const;
    plant(this, [
      ...scared(this),
      ...steps(
        when(() => this.bLoafIng || this.bLoafFinded),
        call(() => {
          this.playIdleAnim();
          // The branch also runs for an employee who was just woken. `bLoafIng` is false then, so
          // the sleeping sign is hidden while the pause goes on.
          this.showSign('loaf', this.bLoafIng);
        }),
        new ExpressActPause(),
      ),
      ...steps(
        when(() => !this.bGreeted && this.checkJob() && customerJobs.includes(this.curJobId)),
        ...serve(),
        call(() => this.greeted()),
      ),
      ...steps(
        when(() => this.checkJob() && this.curJobId === Skill.jobTakeExpress && this.missing !== undefined),
        call(() => this.setMoveTarget(this.gameCtl.getGridTakePos(this.missing!))),
        new ExpressActMoveWithTarget(this),
        call(() => this.fetch()),
        new ExpressActWait(0.5),
      ),
      ...steps(
        does(Skill.jobTakeExpress),
        new ExpressActMoveFindNpc(this),
        call(() => this.tryGiveTakedGoods()),
        new ExpressActWait(0.8),
      ),
      ...steps(
        does(Skill.skill1Recycle),
        new ExpressActMoveFindNpc(this),
        call(() => this.sweep()),
      ),
      ...steps(
        does(Skill.skill2RepairMachine),
        new ExpressActMoveFindNpc(this),
        call(() => this.repair()),
        new ExpressActWaitStaffService(this),
        call(() => this.overJob()),
      ),
      ...strolling(this),
    ]);
  }

  // ——— choice of a task

  /** Keeps the present task if it can go on, or chooses a new one. Returns whether the employee has a task. */
  checkJob(): boolean {
    // The task fields stay untouched here, so the same task can go on after the cockroach is gone.
    if (this.gameCtl.isCockroachRuning()) return false;
    if (this.isJobValid()) return true;
    // Has to come before the choice: it returns parcels fetched for the former customer, which the
    // next one must not receive.
    this.resetJob();
    const job = randomOne(this.candidates());
    if (!job) return false;
    this.curJobId = job.id;
    this.curJobRubbishNode = job.rubbish ?? null;
    if (job.customer) {
      this.curJobNpcId = job.customer.npcId;
      // Reserves the customer. `isNeedService` then accepts this employee's id, while a customer
      // with a question refuses the others because the field is no longer 0.
      job.customer.serviceStaffId = this.npcId;
    }
    return true;
  }
  /**
   * Tests the present task against the current state of the station, since rubbish can vanish,
   * money can be spent and customers can leave between two calls.
   */
  private isJobValid(): boolean {
    const { recycle } = this.gameCtl;
    if (this.curJobId === Skill.none) return false;
    if (this.curJobId === Skill.skill1Recycle) return this.curJobRubbishNode !== null && recycle.isRubbishNodesPart(this.curJobRubbishNode);
    if (this.curJobId === Skill.skill2RepairMachine) return this.bCurJobRepairIng || this.canRepair();
    return this.customer?.isNeedService(this.npcId) ?? false;
  }
  /**
   * Collects everything this employee could do now. A `bSuper` employee can do all tasks, others
   * just those in their job and two skill slots. Without staff info the list is empty.
   */
  private candidates(): Job[] {
    const { info, gameCtl } = this;
    if (!info) return [];
    const can = (id: Skill) => this.roleData.bSuper || [info.jobId, info.skill1Id, info.skill2Id].includes(id);
    const jobs: Job[] = [...gameCtl.getNpcs().values()].flatMap((customer) => {
      const id = posts[customer.typeId];
      return id !== undefined && can(id) && customer.isNeedService(this.npcId) ? [{ id, customer }] : [];
    });
    // Rubbish enters the list at most once, however many pieces lie about, while each waiting
    // customer has an entry of their own.
    const rubbish = can(Skill.skill1Recycle) ? gameCtl.recycle.getRandomRubbishNode() : undefined;
    if (rubbish) jobs.push({ id: Skill.skill1Recycle, rubbish });
    if (can(Skill.skill2RepairMachine) && this.canRepair()) jobs.push({ id: Skill.skill2RepairMachine });
    return jobs;
  }
  /** Whether the scanner is broken and there is enough money for its repair. */
  private canRepair(): boolean {
    const { mgrExpress } = game;
    return mgrExpress.isMachineNeedRepair() && mgrExpress.getCurGoldNum() >= mgrExpress.getMachineData()!.costRepair;
  }
  /**
   * Clears the task without telling the customer. Whoever has to release the customer must do so
   * first, because `curJobNpcId` is lost here.
   */
  private resetJob(): void {
    this.curJobId = Skill.none;
    this.curJobNpcId = 0;
    this.curJobRubbishNode = null;
    this.bCurJobRepairIng = false;
    this.bGreeted = false;
    this.progress?.setProgressShow(false);
    this.putBack();
  }
  /** Ends a task. After some of them the employee rests. */
  overJob(): void {
    this.resetJob();
    this._serviceCount++;
    console.log('服务次数', this.npcId, this._serviceCount);
    // With a `loafCount` of 5, the fifth finished task starts a rest. The count is then set to 0,
    // so five more are needed for the next one.
    if (this.roleData.bSuper || this.bLoafIng || this._serviceCount < cfg.get_express_staff_level_db(this.info?.lv ?? 1)!.loafCount) return;
    this._serviceCount = 0;
    this.bLoafIng = true;
    this.loafTime = 0;
    this.showSign('loaf', true);
  }

  // ——— at work

  getTargetNode(): Node | null | undefined {
    // Tells `ExpressActMoveFindNpc` whom or what to follow. It is asked again at every step, and
    // without a target the walk ends at once.
    if (this.curJobId === Skill.skill1Recycle) return this.curJobRubbishNode;
    return this.curJobId === Skill.skill2RepairMachine ? this.gameCtl.machine.node : this.customer;
  }
  getServiceTime(): number {
    return this.roleData.bSuper ? 1 : SERVICE - QUICKER * (this.info?.lv ?? 1);
  }
  private begin(): void {
    this.customer?.staffBeginHandle0();
    this.showProgress();
  }
  /**
   * Runs when the service countdown is over. For a pick-up this was only the greeting: `bGreeted`
   * closes that branch and the parcels follow. The other tasks with customers are finished here.
   */
  private greeted(): void {
    this.progress?.setProgressShow(false);
    const { customer } = this;
    if (!customer) return;
    this.bGreeted = true;
    if (this.curJobId === Skill.jobTakeExpress) return;
    customer.staffEndHandle0();
    // The tip needs the customer, so it has to come before `overJob`, which forgets them.
    this.tryGiveGratuity();
    this.overJob();
  }
  /** The place of a parcel that the customer wants and that hasn't been fetched yet. */
  private get missing(): number | undefined {
    // If the customer needs places 3 and 7, has 3 and the employee carries nothing, the result is
    // 7. Once 7 is carried too, it is undefined and the hand-over can begin. Compare with
    // undefined, not for truth, because a place may be 0.
    const { customer } = this;
    return customer?.goodsNeeds.find((grid) => !customer.goodsTakedArr.includes(grid) && !this.goodsTakedArr.includes(grid));
  }
  private fetch(): void {
    const { missing: grid, customer } = this;
    if (grid === undefined || !customer) return;
    const goods = this.gameCtl.shelves.takeGoods(grid, customer.npcId);
    if (goods) this.takeGoodsByNodeAndIdx(goods, grid);
    else customer.takeGridGoods(grid);
  }
  tryGiveTakedGoods(): void {
    const { customer } = this;
    if (!customer || this.nodeGoodses.length === 0) return;
    // Both lists are emptied before the first parcel changes hands. If the task ends during the
    // hand-over, `putBack` then finds nothing and can't return parcels that the customer already
    // holds.
    const [goods, grids] = [this.nodeGoodses, this.goodsTakedArr];
    this.nodeGoodses = [];
    this.goodsTakedArr = [];
    for (const [i, node] of goods.entries()) customer.takeGoodsByNodeAndIdx(node, grids[i]!);
    this.refreshGoodsHand();
  }
  private onServiceOver({ npcId }: { npcId: number }): void {
    // The message reaches every employee, so those who serve somebody else ignore it.
    if (npcId !== this.curJobNpcId) return;
    this.tryGiveGratuity();
    this.overJob();
  }
  private sweep(): void {
    if (this.curJobRubbishNode) this.gameCtl.recycle.staffTakeRubbish(this.curJobRubbishNode);
    this.overJob();
  }
  private repair(): void {
    this.bCurJobRepairIng = this.gameCtl.machine.doClickRepair();
    if (this.bCurJobRepairIng) this.showProgress();
    else this.resetJob();
  }
  tryGiveGratuity(): void {
    const { customer } = this;
    if (!customer || this.roleData.bSuper || this.info?.skill2Id !== Skill.skill2Gratuity) return;
    // The ratio is a percentage: 20 gives a tip after about one service in five. The coins appear
    // at half the customer's height.
    if (random(100) < game.mgrExpress.config.staffGratuityRatio)
      this.gameCtl.gratuity.addGratuity(customer.toWorld({ x: 0, y: customer.npcData.height / 2 }));
  }
  /** Stops serving: the customer waits again, and fetched parcels go back to their places. */
  cancelStaffService(): void {
    // The customer is released before `resetJob` clears the id, and only if they are still
    // reserved for this employee.
    const { customer } = this;
    if (customer?.serviceStaffId === this.npcId) customer.staffCancel();
    this.resetJob();
  }
  private putBack(): void {
    // The two lists run in parallel: the parcel at index i came from the place at index i. They
    // must be filled and emptied together.
    for (const [i, node] of this.nodeGoodses.entries()) this.gameCtl.shelves.giveBackGridGoods(this.npcId, this.goodsTakedArr[i]!, node);
    this.nodeGoodses = [];
    this.goodsTakedArr = [];
  }

  // ——— each frame

  override tryUpate(dt: number): void {
    if (this.bFired || !this.info) return;
    this.workTime += dt;
    if (this.workTime >= SECONDS_PER_WAGE) {
      this.workTime = 0;
      this.gameCtl.giveStaffWages(this.npcId);
    }
    // The rest time only grows while the employee rests, since the addition stands behind
    // `bLoafIng`.
    if (this.bLoafIng && (this.loafTime += dt) > REST_TIME) this.wakeUp();
    // Complaints have to wait while a cockroach runs about.
    if (!this.roleData.bSuper && !this.gameCtl.isCockroachRuning()) {
      // Has to run before the next line, which hides the question mark when the complaint circle
      // is shown.
      this.grumble(dt);
      this.showSign('noJob', this.info.jobId === Skill.none && !this.bLoafIng && !this.isCircleShowIng());
    }
    this.refreshSpineTimeScale();
    this.ai.update(dt);
    this._workTime1 += dt;
    if (this.roleData.bSuper && this._workTime1 > game.mgrExpress.config.superStaffDur)
      MsgHandler.sendMsg('MSG_EXPRESS_STAFF_FIRE', { staffId: this.npcId });
  }
  private refreshSpineTimeScale(): void {
    // At a speed of 180 the animation runs twice as fast, at 45 half as fast, so that the feet fit
    // the distance covered.
    this.spine.skeleton.timeScale = this.moveSpeed / PACE;
  }
  /** Lets an employee who has been unhappy for some time ask for a talk. */
  private grumble(dt: number): void {
    const { mgrExpress } = game;
    const unhappy = mgrExpress.isStaffJobLose(this.npcId) || mgrExpress.isStaffWagesLose(this.npcId);
    // While the circle is shown the timer stands still. It goes back to 0 as soon as both reasons
    // are gone, so only unbroken unhappiness counts.
    if (unhappy && this.isCircleShowIng()) return;
    this._loseDur = unhappy ? this._loseDur + dt : 0;
    this.bLoseIng = this._loseDur >= mgrExpress.config.staffLoseDur;
    if (this.bLoseIng) this.showCircle();
    else this.hideCircle();
  }

  /** Well-paid employees hum now and then. */
  override mutter(): void {
    if (!this.dialog && random(100) < HUM_PERCENT && game.mgrExpress.getStaffSatisfation(this.npcId) >= GLAD_PERCENT) this.showDialogue('哼～哼哼～');
  }

  // ——— signs above the head

  private readonly signs = {
    // These are functions, so an icon is built only when its sign is first shown.
    noJob: () => icon('red-question-mark', 30),
    loaf: () => icon('zzz', 34),
    manage: () => icon('clipboard', 34),
    silence: () => icon('shushing-face', 34),
  };
  /**
   * Returns undefined only when a sign that was never made is to be hidden. With `on` set there is
   * always a node, which `showSignFor` relies on.
   */
  private showSign(name: keyof ExpressNpcStaff['signs'], on: boolean): Node | undefined {
    let node = this.marks.get(name);
    if (!node && !on) return undefined;
    if (!node) {
      node = this.addChild(sign(this.signs[name]()), ABOVE);
      node.setPosition(0, this.npcData.height + (name === 'silence' ? -10 : 24));
      this.marks.set(name, node);
    }
    node.active = on;
    return node;
  }
  override hideAllExceptScare(): void {
    super.hideAllExceptScare();
    this.progress?.setProgressShow(false);
    // Hidden signs don't count their seconds, so this state would never end.
    this.bLoafFinded = false;
    for (const node of this.marks.values()) node.active = false;
  }
  private showSignFor(name: keyof ExpressNpcStaff['signs'], seconds: number, then: () => void = () => {}): void {
    const node = this.showSign(name, true)!;
    // Ends an earlier countdown on the same sign, which would otherwise hide it too soon. The
    // earlier `then` is dropped with it.
    stopTweens(node);
    const end = () => {
      node.active = false;
      then();
    };
    tween(node).delay(seconds).call(end).start();
  }
  protected override get wordsAt(): number {
    return this.progress?.active ? ABOVE_PROGRESS : super.wordsAt;
  }
  private showProgress(): void {
    this.progress ??= this.addChild(game.mgrDirector.createView('vExpressStaffProgress', { npc: this }) as vExpressStaffProgress, 3);
    this.progress.setPosition(0, this.npcData.height + 20);
    this.progress.setProgressShow(true);
  }
  showManage(): void {
    if (!this.roleData.bSuper) this.showSignFor('manage', MANAGE);
  }
  showSilence(): void {
    this.bLoafFinded = true;
    this.showSignFor('silence', game.mgrExpress.config.staffLoafSilenceDur, () => {
      this.bLoafFinded = false;
    });
  }

  // ——— touches

  override checkBody(touch: Touch): boolean {
    if (this.bFired || !this.hitTest(touch.getLocation())) return false;
    this.doClickRoleBody();
    return true;
  }
  override checkSigns(touch: Touch): boolean {
    const at = touch.getLocation();
    // A hidden sign stays in `marks`, so its `active` flag has to be checked before its area.
    const hits = (name: string) => this.marks.get(name)?.active === true && this.marks.get(name)!.hitTest(at);
    if (this.bFired) return false;
    if ((hits('noJob') && !this.dialog) || hits('manage')) this.openManage();
    else if (hits('loaf')) this.doClickLoaf();
    else if (this.isCircleShowIng() && this.viewCircle!.checkClick(at)) this.clickNpcCircle();
    else return false;
    return true;
  }
  private openManage(): void {
    this.showSign('manage', false);
    MsgHandler.sendMsg('MSG_EXPRESS_STAFF_SHOW_MANAGE');
  }
  /** Wakes an employee who was caught resting, and who makes an excuse. */
  private doClickLoaf(): void {
    // Clears `bLoafIng`, and `showSilence` sets `bLoafFinded` right after it, so the resting
    // branch still applies when the tree next runs.
    this.wakeUp();
    this.showSilence();
    this.showDialogue(this.roleData.str1);
  }
  private wakeUp(): void {
    this.bLoafIng = false;
    this.showSign('loaf', false);
  }
  private doClickRoleBody(): void {
    if (this.bLoafIng) this.doClickLoaf();
    else this.showManage();
  }
  override clickNpcCircle(): void {
    this.hideCircle();
    // The reasons are asked for again, because they may have gone since the circle appeared. The
    // dialogue opens only if one of them still holds.
    const [bJobLose, bPoor] = [game.mgrExpress.isStaffJobLose(this.npcId), game.mgrExpress.isStaffWagesLose(this.npcId)];
    if (this.bLoseIng && (bJobLose || bPoor))
      game.mgrDirector.openDialog('vExpressOptionDialog', { npc: this, bJobLose, fOnFire: () => this.clickFire() });
    this.bLoseIng = false;
    // The employee has to be unhappy for the full `staffLoseDur` again before the next circle.
    this._loseDur = 0;
  }
  private clickFire(): void {
    game.mgrExpress.fireStaff(this.npcId);
  }

  /** Lets a dismissed employee walk out of the station. */
  override doFire(): void {
    if (this.bFired) return;
    // Must come first, while the task is still known, so that the customer is free for others and
    // carried parcels return to the shelves.
    this.cancelStaffService();
    this.bFired = true;
    game.mgrTip.showMsgTip(`雇员${this.npcData.name}已离职`);
    this.hideCircle();
    for (const node of this.marks.values()) node.active = false;
    this.addAnger();
    if (!this.roleData.bSuper) this.showDialogue('早就不想干了');
    // `tryUpate` no longer adjusts the rate after `bFired`, so it is set once for the way out.
    this.spine.skeleton.timeScale = 1;
    this.playMoveAnim();
    this.setLeft(false);
    // From x = 100 at a speed of 100 the walk takes (600 - 100) / 100 = 5 seconds. Beyond 600 the
    // duration is 0, not negative.
    tween(this as ExpressNpcBase)
      .to(Math.max(0, OUT - this.x) / this.roleData.speed, { x: OUT })
      .removeSelf()
      .start();
  }
}
