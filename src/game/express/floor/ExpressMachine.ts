/*
 * Runs the scanner: it shows the model that is unlocked, takes a parcel through the scan and
 * handles wear, breakdown and service. A customer reserves it with bindNpcUseing after isCanUse,
 * and doScanGoods then plays the scan and ends in finishScan, which books the wear and hands the
 * parcel on. Durability and damage live in game.mgrExpress, while this component holds the
 * reservation and two busy flags. Restart, upkeep, repair and breakdown share one delayed step,
 * which first redraws the resting state and then runs their own ending.
 */
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import { stopTweens, tween } from '@/engine/tween';
import { keepPlace } from '@/world/stage/keepPlace';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import type { ExpressGameCtl } from './ExpressGameCtl';

/** Seconds that a repair, a restart or a breakdown takes. */
const SERVICE_TIME = 2;
/**
 * Seconds for the three stages of a scan, played one after another: 0.5 + 1.33 + 0.66 = 2.49 from
 * doScanGoods to finishScan.
 */
const [PUT_IN, SCAN, PASS] = [0.5, 1.33, 0.66];

/**
 * The scanner through which customers with a waybill walk. Each scan wears it down. A worn scanner smokes before it breaks, and a restart may help.
 */
export class ExpressMachine extends Component {
  nodeGround!: Node;
  nodeSpineBack!: Node;
  nodeSpineFront!: Node;
  nodeNpcStand!: Node;
  nodeNpcPass!: Node;
  nodeGoodsPut!: Node;
  nodeBtnRepair!: Node;
  labelBtnRepair!: Label;
  nodeBtnRestart!: Node;
  nodeBtnKeepFit!: Node;
  labelBtnKeepFit!: Label;
  nodeDurability!: Node;
  progressDurability!: ProgressBar;
  labelDurability!: Label;
  nodeSmokeAnim!: Node;
  nodeSmokeWarning!: Node;

  /**
   * The customer who has reserved the scanner; null means that it is free. The reservation starts
   * before the scan does, so it is separate from bScaning.
   */
  npcUseing: ExpressNpcBase | null = null;
  private gameCtl!: ExpressGameCtl;
  private spineBack: Spine | null = null;
  private spineFont: Spine | null = null;
  private bScaning = false;
  /**
   * True from the moment a restart, upkeep or repair is accepted until its service time is over. A
   * breakdown doesn't set it.
   */
  private bHandleIng = false;

  tryStart(gameCtl: ExpressGameCtl): void {
    this.gameCtl = gameCtl;
    this.nodeSmokeAnim.active = false;
    this.nodeSmokeWarning.active = false;
    this.refreshUnlock();
  }
  tryUpdate(_dt: number): void {}

  // ——— look and buttons

  refreshUnlock(bEffect = false): void {
    const row = game.mgrExpress.getMachineData();
    // Without machine data the node and its ground are hidden and no spines are fetched. Both
    // spine fields stay null until a machine is there for the first time, hence the null checks on
    // them.
    this.node.active = row !== undefined;
    this.nodeGround.active = row !== undefined;
    if (!row) return;
    // This method runs again when the machine changes, so the spines of the former model go back
    // to the pool before new ones are fetched.
    for (const spine of [this.spineBack, this.spineFont]) if (spine) game.mgrPool.put(spine);
    this.spineBack = this.nodeSpineBack.addChild(game.mgrPool.get('spine', row.spineId)!);
    this.spineFont = this.nodeSpineFront.addChild(game.mgrPool.get('spine', row.spineId)!);
    // The front spine is given just this one animation. Afterwards it is only shown or hidden:
    // playIdle hides it, and a scan shows it during the middle stage.
    this.spineFont.play('shaoma2');
    this.playIdle();
    this.labelBtnRepair.string = formatNumToStr(row.costRepair);
    this.labelBtnKeepFit.string = formatNumToStr(row.costKeepFit);
    this.refreshDurability();
    this.refreshAllBtns();
    if (bEffect) this.arrive(this.spineBack);
  }
  /**
   * Drops the figure in over 0.95 seconds: it starts 50 up at 60% size, grows, falls to its place,
   * then squashes and stretches. It ends at scale 1 and y 0, the normal pose.
   */
  private arrive(figure: Node): void {
    this.gameCtl.burst(this.node.toWorld({ x: 0, y: 60 }));
    tween(figure)
      .set({ y: 50, scaleX: 0.6, scaleY: 0.6 })
      .to(0.3, { scaleX: 1, scaleY: 1 })
      .to(0.15, { y: 0 }, ease.sineIn)
      .to(0.2, { scaleY: 0.8 })
      .to(0.2, { scaleY: 1.1 })
      .to(0.1, { scaleY: 1 })
      .start();
  }
  private playIdle(): void {
    this.spineBack?.play(game.mgrExpress.isMachineDamage() ? 'idle2' : 'idle');
    this.spineFont!.active = false;
  }
  refreshDurability(): void {
    const left = game.mgrExpress.getMachineDurabilityLeft();
    // Durability is counted in percent, while the bar takes a share of 1: 37.5 left gives a
    // progress of 0.375 and the label 耐久%37.5.
    this.progressDurability.progress = left / 100;
    this.labelDurability.string = `耐久%${left.toFixed(1)}`;
    this.nodeSmokeWarning.active = game.mgrExpress.isMachineEnterWarn();
  }
  refreshAllBtns(): void {
    const bWarns = game.mgrExpress.isMachineEnterWarn();
    this.nodeBtnRepair.active = game.mgrExpress.isMachineDamage();
    this.nodeBtnKeepFit.active = bWarns;
    this.nodeBtnRestart.active = bWarns;
  }
  hideAllBtns(): void {
    for (const node of [this.nodeSmokeWarning, this.nodeBtnRepair, this.nodeBtnKeepFit, this.nodeBtnRestart]) node.active = false;
  }
  private rest(): void {
    this.playIdle();
    this.refreshDurability();
    this.refreshAllBtns();
  }

  // ——— scanning, for a single customer at a time

  isCanUse(): boolean {
    return this.node.active && this.npcUseing === null && !game.mgrExpress.isMachineDamage();
  }
  bindNpcUseing(npc: ExpressNpcBase): void {
    this.npcUseing = npc;
  }
  unbindNpcUseing(npc: ExpressNpcBase): void {
    // Only the customer who holds the reservation can give it up, so a call from another one
    // leaves it untouched.
    if (this.npcUseing === npc) this.npcUseing = null;
  }
  getNodeNpcStandWp(): Point {
    return this.nodeNpcStand.toWorld();
  }
  getNodeNpcPassWp(): Point {
    return this.nodeNpcPass.toWorld();
  }
  tryBeginScanGoods(): boolean {
    return !this.bScaning && !this.bHandleIng;
  }

  doScanGoods(parcel: Node): void {
    // The customer is remembered here because he may leave during the 2.49 seconds of the scan;
    // finishScan then gets this same one and tests whether he still exists.
    const npc = this.npcUseing;
    this.hideAllBtns();
    this.bScaning = true;
    // A movement still running on the parcel would pull against the jump that starts below.
    stopTweens(parcel);
    keepPlace(parcel, this.nodeGoodsPut);
    tween(parcel)
      .parallel(tween(parcel).to(PUT_IN, { scale: 1 }), tween(parcel).jump(PUT_IN, { x: 0, y: 0 }, 50))
      .call(() => {
        this.spineBack?.play('shaoma');
        this.spineFont!.active = true;
      })
      .delay(SCAN)
      .call(() => {
        this.spineBack?.play('tongguo');
        this.spineFont!.active = false;
      })
      .delay(PASS)
      .call(() => this.finishScan(npc, parcel))
      .start();
  }
  private finishScan(npc: ExpressNpcBase | null, parcel: Node): void {
    // From here on, null stands both for no customer and for one who was destroyed during the
    // scan.
    const there = npc?.isValid ? npc : null;
    there?.outGoods();
    game.mgrExpress.useMachine();
    this.bScaning = false;
    this.playIdle();
    this.refreshDurability();
    // useMachine above may have been the use that broke the scanner, so damage is tested only
    // after it. In that case doDamage hides the buttons and they return when its delay ends;
    // otherwise they are redrawn at once.
    if (game.mgrExpress.isMachineDamage()) this.doDamage(() => game.mgrTip.showMsgTip('机器坏了，请修复'));
    else this.refreshAllBtns();
    // The parcel goes to exactly one place: to the customer if he is still there, else back to the
    // pool.
    if (there) there.takeGoodsByNode(parcel);
    else this.gameCtl.putPoolNode('goods', parcel);
    this.npcUseing = null;
  }

  // ——— wear and tear

  doDamage(callback: (() => void) | null = null): void {
    this.hideAllBtns();
    this.spineBack?.play('huaile');
    this.after(() => callback?.());
  }
  isHandleIng(): boolean {
    return this.bHandleIng;
  }
  private after(then: () => void): void {
    Timer.callLater(
      SERVICE_TIME,
      () => {
        // The resting look comes first so that the callback can replace it. A failed restart
        // relies on this: its callback calls doDamage, which hides the buttons again and plays the
        // breakdown.
        this.rest();
        then();
      },
      this.node,
    );
  }

  doClickRestart(): void {
    if (this.bHandleIng || this.bScaning) return;
    this.bHandleIng = true;
    this.hideAllBtns();
    // The outcome is settled at the click and shown only after the delay. Success is reported
    // after 2 seconds; a failure adds the breakdown, so its message comes after 4.
    const works = game.mgrExpress.restartMachine();
    this.spineBack?.play('chongqi');
    this.after(() => {
      this.bHandleIng = false;
      if (works) game.mgrTip.showMsgTip(`重启成功，回复耐久度%${game.mgrExpress.getMachineData()!.restartRecover}`);
      else this.doDamage(() => game.mgrTip.showMsgTip('重启失败，机器损坏，需要报修'));
    });
  }
  doClickKeepFit(): void {
    // doMachineKeepFit stands last in the condition because it acts on the data: it must not run
    // while a scan or another service is under way.
    if (!this.bHandleIng && !this.bScaning && game.mgrExpress.doMachineKeepFit()) this.serve('保养好了，很新哦');
  }
  /** Starts a repair if it is possible, and returns whether it was. */
  doClickRepair(bFree = false): boolean {
    if (this.bHandleIng || !game.mgrExpress.doMachineRepair(bFree)) return false;
    this.serve('完美修复');
    return true;
  }
  private serve(tip: string): void {
    // The repair or upkeep is already booked when this runs. What follows is 2 seconds of smoke
    // with the buttons hidden and other services refused, and then the tip.
    this.bHandleIng = true;
    this.hideAllBtns();
    this.nodeSmokeAnim.active = true;
    this.after(() => {
      this.bHandleIng = false;
      this.nodeSmokeAnim.active = false;
      game.mgrTip.showMsgTip(tip);
    });
  }

  override onDestroy(): void {
    // The spines are borrowed from the pool and have to be given back; they are null if no machine
    // was ever shown.
    for (const spine of [this.spineBack, this.spineFont]) if (spine) game.mgrPool.put(spine);
  }
}
