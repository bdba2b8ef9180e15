import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, GUIDE } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show, words } from '@/kit/build';
import { isInterrupted } from '@/kit/isInterrupted';
import { color } from '@/kit/style';
import { showEnd } from '@/world/stage/endBanner';
import { askToLeave } from '@/world/work/leaving';
import { E_JOB_ID } from '@/zvframework/Const';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { EXITS, laneOf, nearestLane } from '../belt/belt';
import { DiversionGoods } from '../belt/DiversionGoods';
import { diversionWage, type Sorted } from '../diversionWage';
import type { DiversionStageRow } from '../rows';
import { SortingBelt } from './SortingBelt';

const ST_INIT = 1;
const ST_PLAY_STORY = 2;
const ST_RUNING = 3;
const ST_SETTLEMENT = 4;

/** Seconds of applause for each group at the end of the shift. */
const APPLAUSE = 0.09;
const MOST_PAY = 100_000;
const ABOVE_DOORS = 210;
/** Seconds for which the person at a door looks pleased or cross. */
const MOOD_SECONDS = 1.2;
/** Most broken parcels that the crate shows. */
const CRATE = 5;
/**
 * A shift unloads three trucks. `TRUCKS`: announcement of each. `CALM`, `BUSY`: factors of all waiting times at the beginning and at the end of the
 * shift.
 */
const TRUCKS = ['', '第二车到了! ', '最后一车，都是急件! '] as const;
const [CALM, BUSY] = [1.2, 0.75] as const;
/** The first groups of a shift come sooner: their number, and the factor of their waiting times. */
const EAGER = { groups: 4, hurry: 0.55 } as const;
/** The animal on a parcel: its place there, where it lands beside the belts, and the first group that can bring it. */
const RIDER = { x: -2, y: 34, size: 46, floor: -210, notBefore: 5 } as const;

/** The two groups of the first lesson. They are slow, and stop until the player has drawn a track. */
const LESSONS = [
  { itemId: 1, exit: 1, target: 6 },
  { itemId: 3, exit: 6, target: 1 },
] as const;
const LESSON = { amount: 3, speed: 120, seconds: 4 } as const;

interface Wave {
  waveMaxAmount: number;
  waveLeftAmount: number;
  nextGoodsInterval: number;
  usedGoodsTime: number;
}

/** A shift at the belts: groups of parcels come out of the doors, and the player leads each to the door with its number. */
export class vDiversionDialog extends SortingBelt implements Omit<Sorted, 'agency'> {
  stageId = 0;
  private stageData!: DiversionStageRow;
  rightCount = 0;
  errorCount = 0;
  damageCount = 0;
  totalReward = 0;
  errorReward = 0;
  damageReward = 0;
  private readonly rewardObj = { reward: 0 };
  createdGoodsAmount = 0;
  maxGoodsAmount = 0;
  private waveInterval = 0;
  private usedWaveTime = 0;
  private readonly wavedInfos: Wave[] = [];
  private lesson: (typeof LESSONS)[number] | null = null;
  /** Number of the group with the animal, and later the group itself. */
  private rideAt = 0;
  private ride: { goods: DiversionGoods; rider: Node } | null = null;
  private bSettled = false;

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return ['hall', 'crate'].map((name) => ({ path: `game/sorting/${name}`, assetType: ASSET.spriteFrame }));
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.bFullScreen = true;
    this.FSM.rgState(ST_INIT, this.inInit, null, null, this);
    this.FSM.rgState(ST_PLAY_STORY, this.inPlayStory, this.exePlayStory, null, this);
    this.FSM.rgState(ST_RUNING, this.inRuning, this.exeRuning, null, this);
    this.FSM.rgState(ST_SETTLEMENT, this.inSettlement, null, null, this);
    game.mgrSound.play(SOUND.shiftBell);
    show(this.spriteRole, game.mgrGameRole.getRoleRes('sortingMarshal') ?? 'game/sorting/marshal');
    this.nodePaddle1.angle = 24;
    this.nodePaddle2.angle = -24;
    CustomTween.roke(this.nodePaddle1, -16, 0.5);
    CustomTween.roke(this.nodePaddle2, 16, 0.5);
    MsgHandler.registerListeners(this, {
      MSG_SEND_DIVERSION_GUIDE_GOODS1: this.onMsgSendDiversionGuideGoods1,
      MSG_SEND_DIVERSION_GUIDE_GOODS2: this.onMsgSendDiversionGuideGoods2,
      MSG_RESUME_DIVERSION_TIME_SCALE: this.onMsgResumeDiversionTimeScale,
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuccess,
    });
    this.offer();
  }

  /** Explains the job to a new sorter. Others may be offered better pay for a video. */
  private offer(): void {
    const { mgrJob, mgrAd, mgrDiversion } = game;
    if (!mgrJob.isJobUsed(E_JOB_ID.diversion)) {
      mgrJob.setJobUsed(E_JOB_ID.diversion);
      game.mgrDirector.openDialog('vGameBulkSortingGuideDialog');
    } else if (mgrDiversion.isCanShowSpecialDiversion() && mgrAd.preCheckCanTriggerAdEvent(AD_EVENT_DB_ID.kvideo_diversion_valuable)) {
      mgrDiversion.noteSpecialDiversion();
      const answers = [
        { bAd: true, content: '高薪分拣\n(+100%)' },
        { bAd: false, content: '算了, 下次吧' },
      ];
      game.mgrStory.playStory(cfg.get_diversion_special_config_db(1)!.storyId, null, answers, (answer) => {
        if (answer === 1) mgrAd.triggerAdEvent(AD_EVENT_DB_ID.kvideo_diversion_valuable, {}, true);
      });
    }
  }
  private onMsgAdvSuccess({ adEventId }: VideoSeen): void {
    if (adEventId === AD_EVENT_DB_ID.kvideo_diversion_valuable && !this.hasBegun()) this.stageId = game.mgrDiversion.specialStageId;
  }
  private hasBegun(): boolean {
    return this.FSM.getNextState() > 0;
  }

  /** The belts stand still while anything covers them. The shift begins when the offer has closed, whatever the answer was. */
  override update(dt: number): void {
    if (!this.isResourceLoaded() || isInterrupted(this)) return;
    if (!this.hasBegun()) this.FSM.setNextState(ST_INIT);
    this.FSM.update(Math.min(dt, LONGEST_FRAME));
  }
  isRuning(): boolean {
    return this.FSM.getCurState() === ST_RUNING;
  }

  // ——— the shift

  private inInit(): void {
    this.stageId ||= game.mgrDiversion.stageId;
    this.stageData = cfg.get_diversion_stage_db(this.stageId)!;
    this.maxGoodsAmount = this.stageData.totalExpressAmount;
    this.rideAt = random(RIDER.notBefore, this.maxGoodsAmount - 1);
    this.registerTouch();
    this.labelRewardMoneyTip.string = `每组 ${formatNumToStr(this.unit('unitIncome'))} 元`;
    this.refreshReward();
    this.showLeftGoodsAmount();
    game.mgrSdk.statisOnStageStart(this.stageData.statis, '');
    this.FSM.setNextState(ST_PLAY_STORY);
  }
  private inPlayStory(): void {
    game.mgrDiversion.playStageGuideStory(this.stageId, () => this.FSM.setNextState(ST_RUNING));
  }
  /** Also begins the sorting if the story was closed early. */
  private exePlayStory(): void {
    if (!isInterrupted(this)) this.FSM.setNextState(ST_RUNING);
  }
  private inRuning(): void {
    game.mgrGuide.registerGuideNode('diversionBelts', this.nodeBelts);
    game.mgrGuide.trySendMsg('diversionBegin');
  }
  private exeRuning(dt: number): void {
    this.sendLesson();
    this.generateGoods(dt);
    this.moveAll(dt);
    if (this.createdGoodsAmount < this.maxGoodsAmount || game.mgrGuide.isGuiding()) return;
    // If all groups have been stopped, they all go on.
    if (this.allGoods.every(({ bPause }) => bPause)) for (const goods of this.allGoods) goods.pause();
    if (this.allGoods.length === 0) this.FSM.setNextState(ST_SETTLEMENT);
  }

  // ——— new parcels

  private generateGoods(dt: number): void {
    const taught = game.mgrGuide.isGuiding() || game.mgrGuide.isStepWaiting(GUIDE.sorting, 2);
    if (taught || this.createdGoodsAmount >= this.maxGoodsAmount) return;
    for (const wave of this.wavedInfos) {
      if (wave.waveLeftAmount <= 0) continue;
      wave.usedGoodsTime += dt;
      if (wave.usedGoodsTime < wave.nextGoodsInterval) continue;
      const exit = this.randomExitIndex();
      // If all doors are in use, the wave waits.
      if (!exit) continue;
      const [slowest, fastest = slowest] = this.stageData.expressMoveSpeed;
      wave.waveLeftAmount--;
      this.send(this.randomOneGoodsItemId(), this.randomGoodsAmount(), exit, this.randomTargetIndex(exit), random(slowest, fastest));
      wave.nextGoodsInterval = this.randomGoodsInterval();
      wave.usedGoodsTime = 0;
    }
    const left = this.wavedInfos.reduce((sum, { waveLeftAmount }) => sum + waveLeftAmount, 0);
    this.waveInterval ||= 1;
    this.usedWaveTime += dt;
    if (this.usedWaveTime < this.waveInterval && (left > 0 || this.allGoods.length > 0)) return;
    this.usedWaveTime = 0;
    this.waveInterval = this.randomWaveInterval();
    const size = this.randomWaveAmount();
    this.wavedInfos.push({ waveMaxAmount: size, waveLeftAmount: size, nextGoodsInterval: this.randomGoodsInterval(), usedGoodsTime: 0 });
  }
  send(itemId: number, amount: number, exit: number, target: number, speed: number): DiversionGoods {
    const goods = new DiversionGoods(itemId, amount, exit, target, speed, this);
    this.allGoods.push(goods);
    this.createdGoodsAmount++;
    this.showLeftGoodsAmount();
    this.say(`${this.news()}${this.letRide(goods)}去${laneOf(target)}号门!`);
    return goods;
  }
  /** Returns the announcement of the last group or of a new truck, or ''. */
  private news(): string {
    if (this.createdGoodsAmount === this.maxGoodsAmount) return '最后一组! ';
    const truck = (groups: number) => Math.floor((groups * TRUCKS.length) / this.maxGoodsAmount);
    const now = truck(this.createdGoodsAmount);
    if (now === truck(this.createdGoodsAmount - 1)) return '';
    game.mgrSound.play(SOUND.shiftBell);
    return TRUCKS[now]!;
  }
  /** Puts the animal on a parcel, once in a shift. Never on the first one, whose number would hide it. Returns the words for the announcement. */
  private letRide(goods: DiversionGoods): string {
    const { name } = cfg.get_diversion_goods_db(goods.itemId)!;
    if (this.createdGoodsAmount !== this.rideAt) return name;
    const [who, icon] = this.stageData.rider;
    const rider = picture(icon, { width: RIDER.size, height: RIDER.size });
    // The picture of the animal looks left, but the parcel looks in its own direction.
    rider.scaleX = -1;
    goods.goodsItems[1]!.addChild(rider).setPosition(RIDER.x, RIDER.y);
    this.ride = { goods, rider };
    return `${name}上坐着一只${who}! `;
  }
  /** Lets the animal get off, always unhurt. */
  private letOff({ goods, rider }: { goods: DiversionGoods; rider: Node }): void {
    const [who] = this.stageData.rider;
    this.ride = null;
    if (!goods.bDamage) {
      this.say(goods.endSiteIndex === goods.targetIndex ? `${who}也签收了!` : `${who}说，它不住这儿!`);
      return;
    }
    const { x, y } = this.goodsRoot.toLocal(rider.toWorld());
    this.goodsRoot.addChild(rider, ABOVE_DOORS).setPosition(x, y);
    tween(rider).jump(0.7, { x, y: RIDER.floor }, 120).delay(0.4).to(0.3, { opacity: 0 }).removeSelf().start();
    this.say(`${who}没事! ${who}改走路了!`);
  }

  private randomOneGoodsItemId(): number {
    return randomOne(this.stageData.goods)!;
  }
  private randomGoodsAmount(): number {
    const { ThreeCarriageRatio, FourCarriageRatio, FiveCarriageRatio } = this.stageData;
    return this.drawn(3, [ThreeCarriageRatio, FourCarriageRatio, FiveCarriageRatio]);
  }
  private randomWaveAmount(): number {
    const { OneEveryRoundRatio, TwoEveryRoundRatio, ThreeEveryRoundRatio, FourEveryRoundRatio } = this.stageData;
    return this.drawn(1, [OneEveryRoundRatio, TwoEveryRoundRatio, ThreeEveryRoundRatio, FourEveryRoundRatio]);
  }
  /** Draws a number from `first` on, by the weights of the numbers. */
  private drawn(first: number, ratios: readonly number[]): number {
    const table = ratios.map((ratio, i) => ({ ratio, amount: first + i }));
    return RoundTableProbability(table, 'ratio')?.amount ?? first;
  }
  /** Returns a door that isn't in use, or 0. */
  private randomExitIndex(): number {
    return randomOne(this.stageData.exits.filter((exit) => !this.isExitIsBeUsing(exit))) ?? 0;
  }
  private randomTargetIndex(exit: number): number {
    return randomOne(EXITS.filter((other) => other > 3 !== exit > 3))!;
  }
  private randomGoodsInterval(): number {
    return this.seconds(this.stageData.goodsInterval);
  }
  private randomWaveInterval(): number {
    return this.seconds(this.stageData.waveInterval);
  }
  private seconds([least, most]: readonly [number, number]): number {
    const created = this.createdGoodsAmount;
    const hurry = created < EAGER.groups ? EAGER.hurry : CALM + (BUSY - CALM) * (created / this.maxGoodsAmount);
    return hurry * (least + random(most - least));
  }

  // ——— pay and penalties

  private unit(what: 'unitIncome' | 'unitErrorPunish' | 'unitDamagePunish'): number {
    const title = cfg.get_diversion_title_db(game.mgrDiversion.level)!;
    return game.mgrDiversion.isSpecialStage(this.stageId) ? title[`${what}2`] : title[what];
  }
  /** Takes a fine from the pay, which can't fall below 0. Returns what was really taken. */
  private take(money: number): number {
    const before = this.totalReward;
    this.totalReward = Math.max(0, Math.min(MOST_PAY, before - money));
    this.refreshReward();
    return before - this.totalReward;
  }

  finishOne(at: Point, offset: number): void {
    game.mgrSound.play(SOUND.right);
    this.rightCount++;
    this.totalReward += this.unit('unitIncome');
    this.keepShift();
    this.refreshReward();
    this.feel(at, 'Happy');
    const { unitIncome } = cfg.get_diversion_title_db(game.mgrDiversion.level)!;
    const from = { x: at.x + offset, y: at.y };
    this.float(from, `+${unitIncome}`, 0xffd23f, () => {
      const coins = this.goodsRoot.toWorld({ x: from.x, y: from.y + 50 });
      game.mgrTip.showGoldBoomTo(coins, this.nodeMoneyIcon.toWorld(), 10);
    });
  }
  errorOne(at: Point): void {
    game.mgrSound.play(SOUND.wrong);
    this.errorCount++;
    this.errorReward += this.take(this.unit('unitErrorPunish'));
    this.keepShift();
    this.feel(at, 'Angry');
    const { unitErrorPunish } = cfg.get_diversion_title_db(game.mgrDiversion.level)!;
    this.float({ x: at.x - 100 * Math.sign(at.x), y: at.y }, `-${unitErrorPunish}`, 0xff8a6b);
  }
  /** Called once for each of two groups that have collided. */
  damageOne(at: Point, damageIcon: string): void {
    game.mgrSound.play(SOUND.crash);
    this.damageCount++;
    this.damageReward += this.take(this.unit('unitDamagePunish'));
    this.keepShift();
    const { unitDamagePunish } = cfg.get_diversion_title_db(game.mgrDiversion.level)!;
    this.float(at, `-${unitDamagePunish}`, 0xff8a6b);
    this.patchUp(damageIcon, at);
  }
  /** Shows a broken parcel that flies into the crate. */
  private patchUp(damageIcon: string, from: Point): void {
    const { nodeBrokenGoods: crate } = this;
    if (crate.children.length >= CRATE) crate.children[0]!.destroy();
    const piece = crate.addChild(picture(damageIcon));
    piece.position = crate.toLocal(this.goodsRoot.toWorld(from));
    tween(piece)
      .delay(0.5)
      .jump(0.7, { x: random(-62, 62), y: random(0, 16) }, 90)
      .start();
    tween(piece)
      .delay(0.5)
      .to(0.7, { angle: random(-24, 24) })
      .start();
  }
  /** The person at the door reacts to a parcel. */
  private feel(at: Point, mood: 'Happy' | 'Angry'): void {
    const exit = nearestLane(at.y) + (at.x > 0 ? 3 : 0);
    const sprite = this[`spriteExit${exit as 1}`];
    show(sprite, `game/sorting/door${exit}${mood}`);
    stopTweens(sprite.node);
    tween(sprite.node)
      .to(0.1, { scaleX: 1.06, scaleY: 1.06 }, ease.quadOut)
      .to(0.2, { scaleX: 1, scaleY: 1 })
      .delay(MOOD_SECONDS)
      .call(() => show(sprite, `game/sorting/door${exit}Smile`))
      .start();
  }
  private float(at: Point, says: string, tint: number, risen?: () => void): void {
    const { node } = words(says, 'bigNumber', { size: 34, color: tint, outline: { color: color.ink, width: 8 } });
    this.goodsRoot.addChild(node, ABOVE_DOORS).position = at;
    tween(node)
      .by(0.5, { y: 30 }, ease.quadOut)
      .call(() => risen?.())
      .to(0.5, { opacity: 0 })
      .removeSelf()
      .start();
  }

  // ——— readings

  /** Counts the sum on the screen to the new pay. */
  private refreshReward(): void {
    stopTweens(this.rewardObj);
    const from = this.rewardObj.reward;
    const count = (part: number) => {
      this.rewardObj.reward = from + (this.totalReward - from) * part;
      this.labelRewardMoney.string = formatNumToStr(Math.round(this.rewardObj.reward));
    };
    if (from === this.totalReward) count(1);
    else tween(this.rewardObj).over(0.4, count).start();
  }
  private showLeftGoodsAmount(): void {
    this.labelLeftGoodsAmount.string = `还有 ${Math.max(0, this.maxGoodsAmount - this.createdGoodsAmount)} 组`;
  }
  private say(what: string): void {
    const { nodeSays } = this;
    this.labelSays.string = what;
    nodeSays.active = true;
    stopTweens(nodeSays);
    tween(nodeSays).set({ scaleX: 0.8, scaleY: 0.8 }).to(0.2, { scaleX: 1, scaleY: 1 }, ease.backOut).delay(2.6).set({ active: false }).start();
  }

  // ——— the tutorial

  private onMsgSendDiversionGuideGoods1(): void {
    this.lesson = LESSONS[0];
  }
  private onMsgSendDiversionGuideGoods2(): void {
    this.lesson = LESSONS[1];
  }
  private sendLesson(): void {
    const { lesson } = this;
    if (!lesson || this.isExitIsBeUsing(lesson.exit)) return;
    this.lesson = null;
    this.send(lesson.itemId, LESSON.amount, lesson.exit, lesson.target, LESSON.speed);
    const side = lesson.exit <= 3 ? 1 : -1;
    Timer.callLater(
      LESSON.seconds,
      () => {
        stopTweens(this.FSM);
        this.FSM.timeScale = 0;
        // A pale track ahead of the parcels, in their direction, shows what to draw.
        this.nodeGuideTrack1.x = side > 0 ? 74 : -226;
        this.nodeGuideTrack3.x = side > 0 ? 226 : -74;
        const ends = [this.nodeGuideTrack1.position, this.nodeGuideTrack3.position] as const;
        this.teachTrack(ends[side > 0 ? 0 : 1], ends[side > 0 ? 1 : 0]);
        game.mgrGuide.registerGuideNode('diversionTrack1', this.nodeGuideTrack1);
        game.mgrGuide.registerGuideNode('diversionTrack3', this.nodeGuideTrack3);
        game.mgrGuide.trySendMsg('diversionGoodsStart');
      },
      this,
    );
  }
  private onMsgResumeDiversionTimeScale(): void {
    this.setPace(1);
  }
  override removeGoods(goods: DiversionGoods): void {
    super.removeGoods(goods);
    if (this.ride?.goods === goods) this.letOff(this.ride);
    if (this.allGoods.length === 0) game.mgrGuide.trySendMsg('diversionBeltsEmpty');
  }

  // ——— the end of the shift

  private inSettlement(): void {
    game.mgrSdk.statisOnStageEnd(this.stageData.statis, 1, '');
    this.showSettlement(this.rightCount, () => {
      game.mgrSdk.statisCommonEvent(59_999, (this.rightCount / this.maxGoodsAmount).toFixed(2));
      this.settle();
    });
  }
  /** The people at the doors clap in turn, once for each group at the right door. */
  private showSettlement(count: number, callback: () => void): void {
    let claps = 0;
    const clap = (part: number) => {
      for (; claps < Math.floor(part * count); claps++) {
        this.feel(this.getSitePosition(EXITS[claps % EXITS.length]!), 'Happy');
        game.mgrSound.play(SOUND.parcels[claps % SOUND.parcels.length]!);
      }
    };
    tween(this.nodeMarshal)
      .over(APPLAUSE * count, clap)
      .call(() => showEnd(this, `收工！分对 ${count} 组`, callback))
      .start();
  }
  get worked(): number {
    return this.hasBegun() ? Math.min(1, this.createdGoodsAmount / this.maxGoodsAmount) : 1;
  }
  private get sorted(): Sorted {
    const { rightCount, errorCount, damageCount, totalReward, errorReward, damageReward, worked } = this;
    const agency = game.mgrJob.getJobAgentPersent(E_JOB_ID.diversion);
    return { rightCount, errorCount, damageCount, totalReward, errorReward, damageReward, agency, worked };
  }
  private keepShift(): void {
    if (!this.bSettled) game.mgrShift.keep('mgrDiversion', this.sorted);
  }
  override onTouchButtonClose(): void {
    if (!this.isRuning()) return;
    const bSorted = this.rightCount + this.errorCount + this.damageCount > 0;
    const says = bSorted ? `现在就收工？分好的照样算，${diversionWage(this.sorted).tell()}。` : '一组都还没分，现在走就白来了。';
    const onLeave = () => {
      if (!this.isValid || !this.isRuning()) return;
      if (bSorted) this.settle();
      else {
        this.onForcedClose();
        this.closeDialog(true);
      }
    };
    askToLeave({ title: '收工', says, stay: '再分会儿', leave: '收工', onLeave });
  }
  private settle(): void {
    if (this.bSettled) return;
    this.bSettled = true;
    game.mgrDirector.openDialog('vDiversionOverDialog', { ...this.sorted, fOnDialogClose: () => this.closeDialog(true) });
  }
  /** Pays for the groups sorted so far if the shift ends early. */
  override onForcedClose(): void {
    if (this.bSettled) return;
    this.bSettled = true;
    if (this.rightCount + this.errorCount + this.damageCount === 0) {
      game.mgrJob.abandonJob(E_JOB_ID.diversion);
      return;
    }
    const wage = diversionWage(this.sorted);
    wage.pay();
    wage.passHours();
  }
}
