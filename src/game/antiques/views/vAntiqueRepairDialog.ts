import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { tween } from '@/engine/tween';
import { askToLeave } from '@/world/work/leaving';
import { takeTime } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { formatNumToStr, formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { expectedValueOf, repairAddOf, repairChance } from '../deals';
import { LOOKS } from '../mgrAntique';
import { showProgress } from '../repairs';
import { seenOn } from '../seen';
import type prefab from './vAntiqueRepairDialog.prefab';

const REPAIR_FSM = { WAIT_SELECT: 1, SELECT_FLAW: 2, REPAIR: 3 } as const;
const BOOST = AD_EVENT_DB_ID.kvideo_antique_repair_boost;
const BOOSTS = ItemConst.ITEM_ID_REPAIR_AD_COUNT;
/** Percent added to the chance: `FILM` by a video, `PRESS` by each tap on the testers' button. */
const [FILM, PRESS] = [8, 5] as const;
const RESULT_DELAY = 1.1;
const NONE = -1;

interface Context {
  uid: number;
  fOnSuc?(): void;
  fOnFail?(): void;
}

/** Repairs the marks of a thing. The chance is shown before each attempt, and a failure destroys the thing. */
export class vAntiqueRepairDialog extends dialog<typeof prefab, Context>() {
  private readonly fsm = new SFSM();
  private antiqueId = 0;
  private originPrice = 0;
  private expectedValues: number[] = [];
  private curFlawIdx = NONE;
  private lastPriceAdd = 0;
  /** Whether a video was watched: it raises the chance of the next attempt. */
  private bLookedAd = false;
  private countAddRatio = 0;
  private shownPrice = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { treasureItemId = 0, price = 0 } = this.piece?.param ?? {};
    const row = cfg.get_antique_item_db(treasureItemId);
    if (!row) {
      this.closeDialog();
      return;
    }
    this.antiqueId = row.id;
    this.originPrice = price;
    this.shownPrice = price;
    this.expectedValues = this.marks.map(({ id }) => expectedValueOf(id, price));
    this.thing.show(row.icon, this.seen(), row.backIcon);
    this.thing.fOnChosen = (index) => this.select(index);
    CustomTween.scaleForever(this.nodeHint, 1, 0.03);
    this.fsm.rgState(REPAIR_FSM.WAIT_SELECT, () => this.waitForChoice(), null, null);
    this.fsm.rgState(
      REPAIR_FSM.SELECT_FLAW,
      () => this.showChance(),
      () => this.showBoosts(),
      null,
    );
    this.fsm.rgState(REPAIR_FSM.REPAIR, () => this.showButtons(), null, null);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId !== BOOST) return;
        this.bLookedAd = true;
        if (this.curFlawIdx !== NONE) this.showChance();
      },
    });
    this.showState();
    this.fsm.setNextState(REPAIR_FSM.WAIT_SELECT);
    this.fsm.update(0);
  }
  override update(dt: number): void {
    if (this.isResourceLoaded()) this.fsm.update(dt);
  }

  private get piece() {
    return game.mgrAntique.getTreasure(this.context.uid);
  }
  private get marks() {
    return game.mgrAntique.getMarks(this.context.uid);
  }
  private seen() {
    return seenOn(this.antiqueId, this.marks);
  }
  private showState(): void {
    showProgress(this, this.context.uid);
    this.labelPrice.string = formatNumToStr(this.piece?.param.price ?? 0);
    const [done] = game.mgrAntique.getCanRepairCount(this.context.uid);
    for (const n of [1, 2, 3] as const) this[`nodeMark${n}`].active = n <= done;
  }
  private showButtons(): void {
    const state = this.fsm.getCurState();
    const bChosen = state === REPAIR_FSM.SELECT_FLAW;
    this.nodeHint.active = state === REPAIR_FSM.WAIT_SELECT;
    this.buttonFlip.node.active = this.buttonClose.node.active = state !== REPAIR_FSM.REPAIR;
    this.nodeChance.active = this.buttonRepair.node.active = bChosen;
    this.nodeBoost.active = bChosen && !this.bLookedAd;
    this.buttonSteady.node.active = bChosen && this.bShows;
  }
  /** Whether the testers' switch is on. */
  private get bShows(): boolean {
    return game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
  }

  // ——— choice of the damage to repair

  private waitForChoice(): void {
    this.curFlawIdx = NONE;
    this.thing.choose(NONE);
    this.nodeSuc.active = this.nodeFail.active = this.nodeShards.active = false;
    this.showButtons();
  }
  private select(index: number): void {
    if (this.fsm.getNextState() === REPAIR_FSM.REPAIR) return;
    this.curFlawIdx = index;
    this.thing.choose(index);
    if (this.fsm.getCurState() === REPAIR_FSM.SELECT_FLAW) this.showChance();
    else this.fsm.setNextState(REPAIR_FSM.SELECT_FLAW);
  }
  private get chance(): number {
    const price = this.piece?.param.price ?? 1;
    const add = repairAddOf(this.marks[this.curFlawIdx]!.id, price);
    const chance = repairChance({ price, add, worth: this.expectedValues[this.curFlawIdx]!, lastAdd: this.lastPriceAdd });
    return Math.round(game.mgrRadioStation.settlement('ANTIQUE_UP_RATIO', chance)) + (this.bLookedAd ? FILM : 0) + PRESS * this.countAddRatio;
  }
  /** Shows chance and gain beside the chosen mark, on the side away from the middle. */
  private showChance(): void {
    this.showButtons();
    const [type, value] = cfg.get_antique_flaw_db(this.marks[this.curFlawIdx]!.id)!.repairAdd;
    this.labelChance.string = `${Math.min(100, this.chance)}%`;
    this.labelAdd.string = type === 1 ? `+${value}%` : `+${value}`;
    this.labelBoost.string = `稳住手 +${FILM}%`;
    const { x, y } = this.toLocal(this.thing.placeOf(this.curFlawIdx).toWorld());
    const middle = this.thing.node;
    this.nodeChance.setPosition(x + (x >= middle.x ? 1 : -1) * (36 + this.nodeChance.width / 2), y + (y >= middle.y ? 1 : -1) * 14);
  }
  private showBoosts(): void {
    if (!this.nodeBoost.active) return;
    const { mgrPlayer } = game;
    this.buttonBoost.node.active = mgrPlayer.getItemAmount(BOOSTS) > 0;
    this.labelBoostLeft.string = `剩余次数：${mgrPlayer.getItemAmount(BOOSTS)}/${mgrPlayer.getRecoverMaxAmount(BOOSTS)}`;
    const wait = mgrPlayer.getRecoverRemainTime(BOOSTS);
    this.labelBoostTime.string = wait === undefined ? '' : formatTime(wait, '%M:%S');
  }

  // ——— repair

  private tryRepair(): void {
    if (this.fsm.getNextState() !== REPAIR_FSM.SELECT_FLAW || this.curFlawIdx === NONE) return;
    takeTime({ minutes: LOOKS, price: 0 }, () => this.repair());
  }
  private repair(): void {
    const { chance } = this;
    const index = this.curFlawIdx;
    const before = this.piece!.param.price;
    const bHolds = game.mgrAntique.repair(this.context.uid, index, chance);
    this.bLookedAd = false;
    this.countAddRatio = 0;
    this.lastPriceAdd = bHolds ? this.piece!.param.price - before : this.lastPriceAdd;
    this.fsm.setNextState(REPAIR_FSM.REPAIR);
    this.labelLeft.string = String(Number(this.labelLeft.string) - 1);
    this.role.say('……', 'shy');
    this.boss.say('……', 'shy');
    CustomTween.shake(this.thing.node);
    tween(this.nodeInfo)
      .delay(RESULT_DELAY)
      .call(() => (bHolds ? this.showSuccess() : this.showFailure(before)))
      .start();
  }
  private showSuccess(): void {
    this.role.say('呼——', 'happy');
    this.boss.say('好。好得我都……', 'happy');
    this.thing.chosen = NONE;
    this.thing.refresh(this.seen());
    CustomTween.stamp(this.nodeSuc, undefined, 3);
    const price = this.piece?.param.price ?? 0;
    const from = this.shownPrice;
    this.shownPrice = price;
    tween(this.nodeInfo)
      .delay(0.3)
      .over(0.5, (part) => {
        this.labelPrice.string = formatNumToStr(Math.round(from + (price - from) * part));
      })
      .delay(0.8)
      .call(() => {
        game.mgrTip.showMsgTip('消耗时间10分钟!');
        this.showState();
        if (game.mgrAntique.canRepair(this.context.uid)) this.fsm.setNextState(REPAIR_FSM.WAIT_SELECT);
        else this.leave();
      })
      .start();
  }
  private showFailure(before: number): void {
    this.thing.node.active = false;
    this.nodeShards.active = true;
    CustomTween.shake(this.nodeShards);
    this.role.say('……我什么也没碰！', 'cry');
    this.boss.say('碎得很……', 'sad');
    tween(this.nodeInfo)
      .delay(0.66)
      .call(() => CustomTween.stamp(this.nodeFail, undefined, 3))
      .delay(1)
      .call(() => {
        game.mgrTip.showMsgTip('消耗时间10分钟!');
        this.end('vAntiqueRepairFailDialog', before, () => this.context.fOnFail?.());
      })
      .start();
  }

  // ——— the end of a visit

  private leave(): void {
    this.end('vAntiqueRepairSucDialog', this.originPrice, () => this.context.fOnSuc?.());
  }
  /** Shows the result. The time that the repairs took passes only after it, because that may end the day. */
  private end(view: 'vAntiqueRepairSucDialog' | 'vAntiqueRepairFailDialog', originPrice: number, told: () => void): void {
    const fOnDialogClose = (): void => {
      told();
      this.closeDialog();
      game.mgrShift.passHours(false);
    };
    game.mgrDirector.openDialog(view, { uid: this.context.uid, originPrice, fOnDialogClose });
  }

  onTouchButtonFlip(): void {
    if (this.fsm.getNextState() === REPAIR_FSM.REPAIR) return;
    this.curFlawIdx = NONE;
    this.thing.flip();
    this.fsm.setNextState(REPAIR_FSM.WAIT_SELECT);
  }
  onTouchButtonRepair(): void {
    this.tryRepair();
  }
  onTouchButtonBoost(): void {
    if (!this.bLookedAd) game.mgrAd.triggerAdEvent(BOOST, {}, true);
  }
  onTouchButtonSteady(): void {
    this.countAddRatio++;
    this.showChance();
  }
  override onTouchButtonClose(): void {
    if (this.fsm.getNextState() === REPAIR_FSM.REPAIR) return;
    if (!game.mgrAntique.canRepair(this.context.uid)) this.leave();
    else askToLeave({ says: '尚未完美修复，是否确认退出', stay: '继续修复', leave: '退出', onLeave: () => this.leave() });
  }
}
