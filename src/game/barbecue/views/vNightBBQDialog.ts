import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { isInterrupted } from '@/kit/isInterrupted';
import { color } from '@/kit/style';
import { countAloud } from '@/world/stage/countAloud';
import { floatUp } from '@/world/stage/floatUp';
import { Speaking } from '@/world/stage/Speaking';
import { StallPlaces } from '@/world/stage/stall';
import { askToLeave } from '@/world/work/leaving';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { random, randomOne } from '@/zvframework/tools/random';
import { convertHour2String, formatNumToStr } from '@/zvframework/tools/texts';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { BBQ_FOOD_STATE, type BBQFoodItem, NIGHT_BBQ_OPERATE_TYPE } from '../foodItem';
import { advice } from '../stall/advice';
import { FoodPicture } from '../stall/FoodPicture';
import { GRILL_ROWS, rowOf } from '../stall/grill';
import { BBQGrill } from './BBQGrill';
import { vNightBBQCustomer } from './vNightBBQCustomer';

const FOODS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
/** Seconds between two updates of clock and earnings. */
const INFO_SECONDS = 0.1;
const missiles = ['icon/egg', 'icon/socks', 'icon/banana'];
const FACE = { waits: 0.6, flies: 0.6, above: 110 } as const;
/** Guests still missing until the king comes when the player is warned to fill the grill. */
const KING_WARNING_GUESTS = 3;
/** Seconds that the two warnings stay: the king will come soon, and the king is here. */
const [HINT, WARNING] = [4, 3];
/** Seconds between two lines of 麦麦提's song. */
const SONG = 5;
/** Seconds without progress after which 麦麦提 gives a tip. */
const ADVICE_SECONDS = 4;
/** Refused food: the name of its node, and its seconds of flight into the bin. */
const [REFUSED, THROWN] = ['refused', 0.9] as const;
/** Hours before the end at which the countdown begins. */
const COUNTDOWN_HOURS = 0.5;
/** Hour after which the player is warned that packing up leaves little of the evening. */
const LATE_HOUR = 20;

/** House doors behind the guests, where mud lies after the flood: middle of the threshold, and width. */
const HOUSES = [
  { x: -117, y: 106, width: 132 },
  { x: 27, y: 106, width: 132 },
  { x: -302, y: 106, width: 112 },
  { x: 332, y: 106, width: 84 },
] as const;

/** A night at the grill in the old street, until one in the morning. */
export class vNightBBQDialog extends BBQGrill {
  /** Puts messages under the clock, where they cover no orders. */
  override tipsAt = 206;
  private readonly config = game.mgrNightBBQ.baseConfig;
  private places = new StallPlaces([]);
  private bForceOver = false;
  private generateCustomerInterval = 0;
  private lastGenerateCustomerTime = 0;
  finishedNormalCustomerNum = 0;
  private shownProgress = 0;
  private bEnded = false;
  private sungLines = 0;
  /** Tips that 麦麦提 has given tonight, so that none is repeated. */
  private readonly told = new Set<string>();
  private advised = { words: '', since: 0 };
  /** Lines that guests have said tonight, so that a returning guest says another one. */
  private readonly heard = new Set<string>();

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onMsgAdvSuc });
    if (!game.mgrNightBBQ.isOpenExplain()) {
      game.mgrDirector.openDialog('vNightBBQExplainDialog');
      game.mgrNightBBQ.openExplain();
    }
    game.mgrNightBBQ.startBBQ();
    this.bTimeLapse = true;
    this.initUi();
    this.registerFoodDrag();
    Timer.callLoop(INFO_SECONDS, () => this.updatePanelInfo(), this);
    Timer.callLoop(SONG, () => this.sing(), this);
    Timer.callLoop(1, () => this.teach(), this);
  }
  private initUi(): void {
    this.places = new StallPlaces([this.nodePos1, this.nodePos2, this.nodePos3, this.nodePos4]);
    for (const id of FOODS) {
      this[`nodeFood${id}`].addChild(new FoodPicture({ foodId: id, state: BBQ_FOOD_STATE.first_put, condiments: [] })).scale = 0.84;
      this[`buttonFood${id}`].registerOnTouchCallback(() => this.setWillPutFoodId(id));
    }
    const { cong_hua, zi_ran, la_jiao, you, hammer } = NIGHT_BBQ_OPERATE_TYPE;
    const tools = [
      [this.buttonCondiment1, cong_hua],
      [this.buttonCondiment2, zi_ran],
      [this.buttonCondiment3, la_jiao],
      [this.buttonOil, you],
      [this.buttonHammer, hammer],
    ] as const;
    for (const [button, tool] of tools) button.registerOnTouchCallback(() => this.changeOperateType(tool));
    this.refreshOperateBtns();
    this.refreshAdBtn();
    this.labelBigStomachKingNeedNum.string = `/${this.config.bigStomachKingNeedCount}`;
    this.progressBarBigStomachKing.progress = 0;
    tween(this.nodeWarning).to(0.3, { scaleX: 1.05, scaleY: 1.05 }).to(0.3, { scaleX: 0.9, scaleY: 0.9 }).repeat().start();
    this.lightTheStreet();
    this.nodePlanks.active = game.mgrCataclysm2.isMuddy('BuildingNightMarket');
    game.mgrCataclysm2.layMud(this.nodeMud, HOUSES);
  }
  /** Starts the animations around the grill: the cook's fan, the glow of the fire, 麦麦提 and his notes. */
  private lightTheStreet(): void {
    this.figureCook.show(game.mgrGameRole.figure, 'chaocai_idle01', 'apron');
    tween(this.nodeFan).to(0.18, { angle: 24 }, ease.sineInOut).to(0.18, { angle: -10 }, ease.sineInOut).repeat().start();
    tween(this.nodeGlow).to(0.9, { opacity: 90 }, ease.sineInOut).to(0.9, { opacity: 255 }, ease.sineInOut).repeat().start();
    CustomTween.roke(this.nodeSinger, 3, 0.7);
    tween(this.nodeNotes).set({ y: -48, opacity: 255 }).to(1.4, { y: 6, opacity: 0 }).repeat().start();
  }

  /** Plays the next line of 麦麦提's song while there is food on the grill. With food in all rows a choir joins in. */
  private sing(): void {
    if (!this.isRunning() || this.foodItems.size === 0) return;
    const rows = new Set([...this.foodItems.keys()].map(rowOf));
    game.mgrSound.play((rows.size === GRILL_ROWS.length ? SOUND.coalChoir : SOUND.coalSong)[this.sungLines]!);
    this.sungLines = (this.sungLines + 1) % SOUND.coalSong.length;
  }

  /** Lets 麦麦提 tell the next step to a player who hasn't found it for some seconds. */
  private teach(): void {
    if (!this.isRunning()) return;
    const wishes = [...this.customers.values()].flatMap((customer) => customer.getNeedFoodItems());
    const words = advice([...this.foodItems.values()], wishes) ?? '';
    if (words !== this.advised.words) this.advised = { words, since: 0 };
    if (!words || this.told.has(words) || ++this.advised.since < ADVICE_SECONDS) return;
    this.told.add(words);
    this.nodeTeacher.needComponent(Speaking).say(words);
  }

  // ——— the night

  override update(dt: number): void {
    if (!this.isResourceLoaded() || game.mgrAd.bInVideo) return;
    this.bTimeLapse = this.isRunning();
    if (!this.bTimeLapse) return;
    const step = Math.min(dt, LONGEST_FRAME);
    if (game.mgrGameTimer.getHour() > this.config.closeTime) {
      this.closeForTonight();
      return;
    }
    this.generateCustomer();
    for (const customer of [...this.customers.values()]) customer.live(step);
    this.updateFoodItems(step);
    for (const slot of this.foodItems.keys()) this.updateSmoke(slot);
    this.tryAutoPutCondiment(step);
    this.updateAutoCondimentUi();
  }
  /** Asks once to go home. If that question was closed without an answer, ends the night. */
  private closeForTonight(): void {
    if (this.bForceOver) {
      this.openSettlement();
      return;
    }
    this.bForceOver = true;
    game.mgrTip.alertPrompt('提示', '今天已经太晚了，明天再来摆摊吧', '好的', () => this.openSettlement());
  }
  protected isRunning(): boolean {
    return !this.bEnded && !isInterrupted(this);
  }
  private updatePanelInfo(): void {
    const hour = game.mgrGameTimer.getHour();
    const now = convertHour2String(hour % 24);
    // A game minute takes one second.
    if (now !== this.labelDate.string) countAloud(this.labelDate.node, Math.ceil(60 * (this.config.closeTime - hour)));
    this.labelDate.string = now;
    this.labelGold.string = `+${formatNumToStr(game.mgrNightBBQ.turnover)}`;
    this.labelFinishedCustomerNum.string = String(this.finishedNormalCustomerNum);
    this.nodeCountdown.active = hour > this.config.closeTime - COUNTDOWN_HOURS;
    this.nodeNotes.active = this.foodItems.size > 0;
  }

  onTouchButtonExplain(): void {
    game.mgrDirector.openDialog('vNightBBQExplainDialog');
  }
  override onTouchButtonClose(): void {
    if (!this.isRunning()) return;
    const { mgrGameTimer } = game;
    const then = mgrGameTimer.isDayOver() ? '收了摊，就该睡了。' : mgrGameTimer.getHour() >= LATE_HOUR ? '收了摊，九点就得睡。' : '现在就收摊吗？';
    askToLeave({ says: `${then}炭还红着呢。`, stay: '再烤会儿', leave: '收摊', onLeave: () => this.openSettlement() });
  }
  private openSettlement(): void {
    if (this.bEnded) return;
    this.bEnded = true;
    const counted = game.mgrNightBBQ.turnover;
    for (const customer of this.customers.values()) customer.payForPart();
    const paidLast = game.mgrNightBBQ.turnover - counted;
    game.mgrDirector.openDialog('vNightBBQSettlementDialog', { paidLast, fOnDialogClose: () => this.closeDialog(true) });
  }
  /** Pays for what was sold, even if other code closes the dialog. */
  override onForcedClose(): void {
    this.bEnded = true;
    game.mgrNightBBQ.finishNight();
  }

  // ——— the video

  private refreshAdBtn(): void {
    const bOffered = this.restAutoCondimentTime <= 0 && game.mgrAd.preCheckCanTriggerAdEvent(this.config.adEventId);
    this.nodeAd.active = bOffered;
    if (bOffered) game.mgrSdk.statisVideoPointEvent(this.config.adEventId, 1);
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(this.config.adEventId, {}, true);
  }
  private onMsgAdvSuc({ adEventId }: VideoSeen): void {
    if (adEventId !== this.config.adEventId) return;
    this.restAutoCondimentTime = this.config.autoTime;
    this.refreshAdBtn();
  }
  private updateAutoCondimentUi(): void {
    const bOn = this.restAutoCondimentTime > 0;
    if (this.nodeAuto.active && !bOn) this.refreshAdBtn();
    this.nodeAuto.active = bOn;
    if (bOn) this.labelAutoRestTime.string = `麦麦提来帮忙 ${Math.ceil(this.restAutoCondimentTime)} 秒`;
  }

  // ——— the guests

  getUnusedPos(): number[] {
    return this.places.free();
  }
  holdOnePos(place: number): void {
    this.places.hold(place);
  }
  clearOnePos(place: number): void {
    this.places.clear(place);
  }
  getPosInfoByPosNum(place: number): Point {
    return this.places.at(place);
  }
  isHaveBigStomachking(): boolean {
    return [...this.customers.values()].some(({ bBigStomachKing }) => bBigStomachKing);
  }
  /** Returns a random line, and repeats none before all have been said. */
  pickLine(lines: readonly string[]): string {
    const fresh = lines.filter((line) => !this.heard.has(line));
    if (fresh.length === 0) for (const line of lines) this.heard.delete(line);
    const line = randomOne(fresh.length > 0 ? fresh : lines) ?? '';
    this.heard.add(line);
    return line;
  }
  removeCustomer(customer: vNightBBQCustomer): void {
    if (this.customers.get(customer.spineId) === customer) this.customers.delete(customer.spineId);
  }

  private generateCustomer(): void {
    if (this.isHaveBigStomachking()) return;
    this.generateCustomerInterval ||= random(1, 3);
    const now = platform.ticks() / 1000;
    if (this.lastGenerateCustomerTime && now - this.lastGenerateCustomerTime < this.generateCustomerInterval) return;
    this.lastGenerateCustomerTime = now;
    this.generateCustomerInterval = random(...this.config.generateCustomerInterval);
    const absent = Object.values(cfg.get_night_BBQ_customer_db_map()).filter(({ spineId }) => !this.customers.has(spineId));
    const king = absent.findLast(({ bBigStomachKing }) => bBigStomachKing);
    const bKing = king !== undefined && this.finishedNormalCustomerNum >= this.config.bigStomachKingNeedCount;
    const row = bKing ? king : randomOne(absent.filter(({ bBigStomachKing }) => !bBigStomachKing));
    if (!row) return;
    if (bKing) this.welcomeKing();
    const customer = new vNightBBQCustomer({ panel: this, spineId: row.spineId, guideCustomerNum: 0, bBigStomachKing: bKing });
    this.customers.set(row.spineId, customer);
    this.nodeGround.addChild(customer);
  }

  // ——— the king

  private welcomeKing(): void {
    game.mgrSound.play(SOUND.alarm);
    this.nodeWarning.active = true;
    Timer.callLater(
      WARNING,
      () => {
        this.nodeWarning.active = false;
      },
      this,
    );
    this.nodeTeacher.needComponent(Speaking).say('他自己拿！你只管烤！');
    this.letAllNormalCustomerGo();
    this.finishedNormalCustomerNum = 0;
    this.updateBigStomachKingProgress();
  }
  private letAllNormalCustomerGo(): void {
    for (const customer of this.customers.values()) if (!customer.bBigStomachKing) customer.scareAway();
  }
  playFaceGoodAnim(from: Point): void {
    this.flyFace('icon/smiling-face-with-heart-eyes', from, 1);
  }
  playFaceBadAnim(from: Point): void {
    this.flyFace('icon/pouting-face', from, -1);
  }
  private flyFace(path: string, from: Point, change: 1 | -1): void {
    const face = this.nodeFaces.addChild(picture(path, { width: 38, height: 38 }));
    const { x, y } = this.nodeFaces.toLocal(from);
    face.setPosition(x, y + FACE.above);
    tween(face)
      .delay(FACE.waits)
      .to(FACE.flies, this.nodeFaces.toLocal(this.nodeBar.toWorld()), ease.quadIn)
      .call(() => {
        this.finishedNormalCustomerNum = Math.max(0, this.finishedNormalCustomerNum + change);
        this.updateBigStomachKingProgress();
      })
      .removeSelf()
      .start();
  }
  /** Updates the bar of happy guests. The king's head moves along with it. */
  private updateBigStomachKingProgress(): void {
    const count = this.finishedNormalCustomerNum;
    const { progressBarBigStomachKing: progress, nodeBigStomachKingHead: head } = this;
    const ratio = Math.min(1, count / this.config.bigStomachKingNeedCount);
    if (ratio === this.shownProgress) return;
    const bRising = ratio > this.shownProgress;
    this.shownProgress = ratio;
    stopTweens(progress);
    stopTweens(head);
    tween(progress).to(1, { progress: ratio }).start();
    const { width } = this.nodeBar;
    const bar = head.parent!.toLocal(this.nodeBar.toWorld());
    if (!head.active) head.setPosition(bar.x - width / 2, bar.y);
    tween(head)
      .to(1, { x: bar.x - width / 2 + width * ratio })
      .start();
    // A hidden node doesn't move, so the head is shown before its tween runs.
    head.active = count >= 1;
    if (bRising && count === 1) CustomTween.scaleElastic(head);
    if (bRising && count === this.config.bigStomachKingNeedCount - KING_WARNING_GUESTS) this.updateBigStomachKingUi();
  }
  private updateBigStomachKingUi(): void {
    const { nodeBigStomachKingTip: tip } = this;
    tip.active = true;
    stopTweens(tip);
    tween(tip).set({ opacity: 255 }).delay(HINT).to(0.3, { opacity: 0 }).set({ active: false }).start();
  }

  // ——— flying coins and eggs

  flyCoin(from: Point, amount: number): void {
    game.mgrNightBBQ.addTurnover(amount);
    game.mgrSound.play(SOUND.coins);
    game.mgrTip.showGoldBoomTo(from, this.nodeGold.toWorld(), Math.min(10, amount));
    this.playTurnOverLabelAnim(amount);
  }
  private playTurnOverLabelAnim(amount: number): void {
    floatUp(this.nodeGain, { x: random(-30, 30), y: random(-30, 30) - 20 }, `+${amount}`, color.sun);
  }
  /** Shows why the guest refuses the food, and throws it into the bin, so that the player sees where it goes. */
  onWrongFood(why: string, food: BBQFoodItem, from: Point): void {
    game.mgrSound.play(SOUND.wrong);
    this.nodeTeacher.needComponent(Speaking).say(why);
    const refused = this.nodeFaces.addChild(new FoodPicture(food));
    refused.name = REFUSED;
    refused.position = this.nodeFaces.toLocal(from);
    tween(refused).jump(THROWN, this.nodeFaces.toLocal(this.nodeTrashCan.toWorld()), 120).removeSelf().start();
    tween(refused).by(THROWN, { angle: 360 }).start();
  }
  /** Lets an angry guest throw something towards the player. */
  throwEgg(from: Point): void {
    const missile = this.nodeFaces.addChild(picture(randomOne(missiles)!, { width: 40, height: 40 }));
    missile.position = this.nodeFaces.toLocal(from);
    tween(missile)
      .jump(0.7, { x: missile.x + random(-60, 60), y: -60 }, 110)
      .call(() => game.mgrSound.play(SOUND.splash))
      .to(0.5, { y: -120, opacity: 0 }, ease.quadIn)
      .removeSelf()
      .start();
    tween(missile).to(0.7, { scaleX: 2.4, scaleY: 2.4, angle: 500 }).start();
  }
}
