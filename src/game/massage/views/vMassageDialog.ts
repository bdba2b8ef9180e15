import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { addPlayerHead } from '@/world/role/addPlayer';
import { Speaking } from '@/world/stage/Speaking';
import { mark } from '@/world/stage/thought';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { clamp } from '@/zvframework/tools/data';
import { RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr, formatTime, getNumberStr } from '@/zvframework/tools/texts';
import { DialogBase, type DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { CuppingJar, E_CUPPING_JAR_TYPE } from '../CuppingJar';
import { endEvent, firstEvent, phaseTalks } from '../events';
import { Hands, MASSAGE_INTENSITY_NORMAL, MASSAGE_INTENSITY_SLIGHT, MASSAGE_INTENSITY_WEIGHT, type MassageIntensity } from '../Hands';
import { type Line, MassageEventPlayer } from '../MassageEventPlayer';
import { Masseur } from '../Masseur';
import { MASSAGE_SERVICE, REFUND } from '../mgrMassage';
import { ParlourCat } from '../ParlourCat';
import type { MassageSkillRow } from '../rows';
import { StrengthGauge, type Zone } from '../StrengthGauge';
import { TalkBox } from '../talkBox';
import type prefab from './vMassageDialog.prefab';

const [
  ST_SELECT_THERAPIST,
  ST_SELECT_SERVICE,
  ST_SELECT_OIL,
  ST_MASSAGE_INIT,
  ST_MASSAGE_OIL,
  ST_MASSAGE_RUING,
  ST_MASSAGE_WAIT_SETTLEMETNT,
  ST_MASSAGE_SETTLEMENT,
  ST_CUPPING_INIT,
  ST_CUPPING_RUNING,
  ST_CUPPING_WAIT_SETTLEMETNT,
  ST_CUPPING_SETTLEMENT,
] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

/** What the customer's face says. */
const faces = { nor: 'smile', good: 'happy', bad: 'angry', hurt: 'sad' } as const;
type Mood = keyof typeof faces;
/** How large his head is on the pillow, and how it lies there. */
const HEAD = { scale: 0.96, angle: 8 } as const;

/** Both buttons are gone so long after each press. */
const PAUSE = 3;
const JARS = 6;
const JAR_SECONDS = 120;
const SOUND = { strong: 218, oil: 227 } as const;
const stronger = ['力度太小了吗，那我再用力一些。', '太轻了吗，那我再加点儿力度。', '我这就加大力度，不合适了请及时告诉我'];
const gentler = ['力度太大了吗，那我力度小一些。', '太重了吗，那我再轻点儿。', '不好意思用力太大了，我这就轻一点儿。'];
/** What whoever looks on says when the hands have got lost to one side: it names the button that helps. */
const advice = { 1: '太轻？喊“重一点”。', 2: '', 3: '疼就喊“轻一点”！' } as const;
/** 龙哥 */
const COUNTS = 1;
const numbers = '一 二 三 四 五 六 七 八 九 十 十一 十二 十三 十四 十五 十六 十七 十八'.split(' ');
const watching = ['他只会数到十九。', '茶给你晾着。', '第三个睡着的了。', '别憋气，会长高。'];

/** One visit: whose hands, which way, and then a talk while the strength drifts. */
export class vMassageDialog extends dialog<typeof prefab>() {
  curSelectTherapistId = 0;
  curSelectOilId = 0;
  private readonly FSM = new SFSM();
  private readonly initGold = game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD);
  private box!: TalkBox;
  private player: MassageEventPlayer | null = null;
  private head: Spine | null = null;
  private mood: Mood | null = null;
  private bClosed = false;
  /** He has had what he has paid for, or wants no more of it. */
  private bGotUp = false;
  private therapist!: Masseur;
  private owner!: Speaking;
  private cat!: ParlourCat;

  private gauge!: StrengthGauge;
  private hands!: Hands;
  private bInMassage = false;
  private leftTime = 0;
  private counted = 0;

  private satisfy = 0;
  private hurt = 0;
  private readonly cuppingJars: CuppingJar[] = [];

  constructor(context: DialogContext = {}) {
    super(Object.assign(context, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    this.box = new TalkBox(
      this,
      ([code, first, second]) => this.useEffect(code, first, second),
      ([code, first]) => this.getEffectConsume(code, first),
    );
    for (const node of [this.nodeTimeBg, this.nodeStates, this.nodeComfort, this.nodeBed, this.nodeFace, this.nodeTherapist, this.nodeCat])
      node.active = false;
    this.owner = this.nodeOwner.addComponent(Speaking);
    this.owner.head = 112;
    const speaking = this.nodeTherapist.addComponent(Speaking);
    speaking.head = 172;
    this.therapist = this.nodeTherapist.addComponent(Masseur).use(this.spriteTherapist, speaking);
    this.cat = this.nodeCat.addComponent(ParlourCat).use(this.spriteCat);
    this.gauge = new StrengthGauge(this);
    this.hands = new Hands(this.nodeMassageHandLeft, this.nodeMassageHandRight, () => this.feel());
    this.hands.show(false);
    this.showStrength(false);
    const states: readonly (readonly [number, (() => void) | null, ((dt: number) => void) | null])[] = [
      [ST_SELECT_THERAPIST, this.selectTherapist, null],
      [ST_SELECT_SERVICE, this.selectService, null],
      [ST_SELECT_OIL, this.selectOil, null],
      [ST_MASSAGE_INIT, this.lieDown, null],
      [ST_MASSAGE_OIL, null, null],
      [ST_MASSAGE_RUING, this.beginMassage, this.massage],
      [ST_MASSAGE_WAIT_SETTLEMETNT, null, null],
      [ST_MASSAGE_SETTLEMENT, () => this.settle(MASSAGE_SERVICE.MASSAGE), null],
      [ST_CUPPING_INIT, this.lieDownForCups, null],
      [ST_CUPPING_RUNING, this.beginCupping, this.cupping],
      [ST_CUPPING_WAIT_SETTLEMETNT, () => this.cuppingJars.forEach((jar) => jar.out()), (dt) => this.cuppingJars.forEach((jar) => jar.tryUpdate(dt))],
      [ST_CUPPING_SETTLEMENT, () => this.settle(MASSAGE_SERVICE.CUPPTING), null],
    ];
    for (const [id, enter, execute] of states) this.FSM.rgState(id, enter, execute, null, this);
    this.FSM.setNextState(ST_SELECT_THERAPIST);
    const showGold = () => {
      const gold = game.mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD);
      this.labelGold.string = formatNumToStr(gold);
      if (!this.bGotUp && this.initGold > gold) game.mgrShift.keep('mgrMassage', { paid: this.initGold - gold });
    };
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: showGold });
    showGold();
  }
  /** Neither talk nor clock go on under a bottle or a video. */
  private get bWaits(): boolean {
    return game.mgrAd.bInVideo || DialogBase.CUR_VIEWS.vMassageOilSelectDialog !== undefined;
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || this.bClosed) return;
    this.FSM.update(dt);
    if (!this.bWaits) this.player?.tryUpdate(dt);
  }
  private go(state: number): void {
    this.FSM.setNextState(state);
  }
  private leave = (): void => {
    this.bClosed = true;
    this.bGotUp = true;
    game.mgrShift.close('mgrMassage');
    this.closeDialog(true);
  };

  override onForcedClose(): void {
    game.mgrShift.leave('mgrMassage');
  }

  // ——— choices

  private selectTherapist(): void {
    const fOnSelect = (id: number) => {
      this.curSelectTherapistId = id;
      this.go(ST_SELECT_SERVICE);
    };
    game.mgrDirector.openDialog('vMassageTherapistSelectDialog', { fOnSelect, fOnBack: this.leave });
  }
  private selectService(): void {
    const { portrait } = cfg.get_massage_therapist_db(this.curSelectTherapistId)!;
    this.nodeTherapist.active = true;
    this.therapist.meet(this.curSelectTherapistId);
    this.nodeOwner.active = portrait !== 'Massage';
    show(this.spriteHandLeft, `game/massage/hand${this.curSelectTherapistId}`);
    show(this.spriteHandRight, `game/massage/hand${this.curSelectTherapistId}b`);
    const fOnSelect = (service: MASSAGE_SERVICE) => this.go(service === MASSAGE_SERVICE.MASSAGE ? ST_MASSAGE_INIT : ST_CUPPING_INIT);
    game.mgrDirector.openDialog('vMassageServiceSelectDialog', { therapistId: this.curSelectTherapistId, fOnSelect, fOnBack: this.leave });
  }
  private selectOil(): void {
    const fOnSelect = (oilId: number) => {
      this.pour(oilId);
      this.go(ST_MASSAGE_INIT);
    };
    game.mgrDirector.openDialog('vMassageOilSelectDialog', { therapistId: this.curSelectTherapistId, fOnSelect, fOnBack: this.leave });
  }
  private pour(oilId: number): void {
    this.curSelectOilId = oilId;
    const { globalBuffId } = cfg.get_massage_oil_db(oilId)!;
    if (globalBuffId) game.mgrBuff.addBuff(globalBuffId);
  }
  private skillOf(service: MASSAGE_SERVICE) {
    const { skillIds } = cfg.get_massage_therapist_db(this.curSelectTherapistId)!;
    return skillIds.map((id) => cfg.get_massage_skill_db(id)!).find(({ item }) => item === service)!;
  }

  // ——— under the hands

  private lieOn(): void {
    for (const node of [this.nodeBed, this.nodeFace, this.nodeCat]) node.active = true;
    this.showEmojiByType('nor');
    this.nodeTimeBg.active = true;
  }
  private lieDown(): void {
    this.lieOn();
    this.hands.show(false);
    this.showStrength(false);
    Timer.callLater(1, () => this.go(ST_MASSAGE_RUING), this);
  }
  private beginMassage(): void {
    this.satisfy = 0;
    this.hurt = 0;
    this.leftTime = this.skillOf(MASSAGE_SERVICE.MASSAGE).consumeTime;
    this.showTime();
    Timer.callLater(1, () => this.chooseEvent(), this);
  }
  private chooseEvent(): void {
    const event = firstEvent(this.curSelectTherapistId, MASSAGE_SERVICE.MASSAGE, this.getConditionValue);
    if (!event) {
      this.go(ST_MASSAGE_SETTLEMENT);
      return;
    }
    const bPhase = cfg.get_massage_event_conversation_db(event.conversationId)?.bDefault === 1;
    const talks = bPhase ? phaseTalks(this.curSelectTherapistId) : [];
    if (talks.length === 0) Timer.callLater(0.5, () => this.massageNormal(), this);
    this.talk(event.id, ST_MASSAGE_SETTLEMENT, talks);
  }
  private talk(eventId: number, then: number, conversationIds?: readonly number[]): void {
    this.player = new MassageEventPlayer(
      eventId,
      {
        fPlayText: (line, done) => this.playDialog(line, done),
        getAttriValue: this.getConditionValue,
        finishCallback: () => this.go(then),
        caller: this,
      },
      conversationIds,
    );
  }
  playDialog(line: Line, done: (answer: number) => void): void {
    this.therapist.say('', 'talk');
    this.box.say(cfg.get_massage_therapist_db(this.curSelectTherapistId)!, line, done);
  }

  private massage(dt: number): void {
    if (!this.bInMassage || this.bWaits) return;
    this.leftTime = Math.max(0, this.leftTime - dt);
    this.showTime();
    if (this.leftTime === 0 && this.player) this.player.bForceEnd = true;
    const before = this.gauge.curMassageState;
    this.gauge.drift(dt);
    const { curMassageState: zone } = this.gauge;
    if (zone !== before) this.offerHelp(zone);
    this.showEmojiByType(({ 1: 'nor', 2: 'good', 3: 'bad' } as const)[zone]);
    // A back that is held right grows content, and one that is not tells.
    this.satisfy = clamp(this.satisfy + dt * (zone === 2 ? 2 : -0.5), 0, 100);
    this.hurt = clamp(this.hurt + dt * (zone === 3 ? 3 : -0.5), 0, 100);
    this.hands.update(dt);
  }
  private offerHelp(zone: Zone): void {
    CustomTween.ring(this.buttonAddStrength.node, zone === 1);
    CustomTween.ring(this.buttonEaseStrength.node, zone === 3);
    if (this.nodeOwner.active) this.owner.say(advice[zone]);
    else this.therapist.say(advice[zone]);
  }
  private feel(): void {
    if (this.gauge.curMassageState === 3) {
      CustomTween.shake(this.nodeLantern);
      this.cat.suffer();
    }
    if (this.curSelectTherapistId === COUNTS) this.count();
    if (random(0, 14) === 0) this.owner.say(randomOne(watching)!);
  }
  /** Up to eighteen; nobody knows why. */
  private count(): void {
    this.counted = (this.counted % numbers.length) + 1;
    const word = mark(this.nodeCount, `${numbers[this.counted - 1]}！`, 0xffe08a, 0);
    word.scale = 0.6;
    tween(word)
      .to(0.2, { scale: this.gauge.curMassageState === 3 ? 2 : 1.4 }, ease.backOut)
      .delay(0.4)
      .by(0.4, { y: 26, opacity: -220 })
      .removeSelf()
      .start();
  }
  massageNormal(): void {
    this.massageAs(MASSAGE_INTENSITY_NORMAL);
    if (this.bInMassage) return;
    this.bInMassage = true;
    this.showStrength(true);
    this.gauge.begin();
  }
  massageSlight(): void {
    this.massageAs(MASSAGE_INTENSITY_SLIGHT);
  }
  massageWeight(): void {
    this.massageAs(MASSAGE_INTENSITY_WEIGHT);
    game.mgrSound.play(SOUND.strong);
    const word = mark(this.nodeTips, '嘿——哈！', 0xffe08a, 20);
    tween(word).to(0.2, { scale: 1.6 }, ease.backOut).delay(0.8).to(0.2, { opacity: 0 }).removeSelf().start();
  }

  private massageAs(intensity: MassageIntensity): void {
    this.hands.massageIntensity = intensity;
    this.hands.show(true);
  }

  // ——— too light, right, too strong

  private showStrength(bShown: boolean): void {
    this.nodeComfort.active = bShown;
    this.showButtons(bShown);
  }
  private showButtons(bShown: boolean): void {
    this.buttonAddStrength.node.active = bShown;
    this.buttonEaseStrength.node.active = bShown;
  }
  private press(way: 1 | -1, says: readonly string[]): void {
    if (!this.nodeDialogue.active) {
      this.therapist.say(randomOne(says)!, 'talk');
      Timer.callLater(1.6, () => this.therapist.say(''), this);
    }
    this.showButtons(false);
    Timer.callLater(PAUSE, () => this.showButtons(this.FSM.curState === ST_MASSAGE_RUING), this);
    this.gauge.press(way);
  }
  onTouchButtonAddStrength(touch: Touch): void {
    if (touch.isClick()) this.press(1, stronger);
  }
  onTouchButtonEaseStrength(touch: Touch): void {
    if (touch.isClick()) this.press(-1, gentler);
  }

  private showEmojiByType(mood: Mood): void {
    if (mood === this.mood) return;
    this.mood = mood;
    this.head ??= addPlayerHead(this.nodeFace, HEAD.scale);
    game.mgrGame.changeRoleHeadwear(this.head.skeleton, 0);
    this.nodeFace.angle = HEAD.angle;
    this.head.trySetAttachment('face', faces[mood]);
  }
  private showTime(): void {
    this.labelTime.string = formatTime(Math.max(0, Math.floor(this.leftTime)), '%M:%S');
  }
  private popValueTip(value: number, tint: number): void {
    const word = mark(this.nodeTips, getNumberStr(value), tint, 0);
    tween(word).to(0.5, { y: 50 }).to(0.5, { y: 100, opacity: 0 }).removeSelf().start();
  }

  // ——— cups

  private lieDownForCups(): void {
    this.lieOn();
    this.hands.show(false);
    this.showStrength(false);
    this.leftTime = this.skillOf(MASSAGE_SERVICE.CUPPTING).consumeTime;
    this.satisfy = 0;
    this.hurt = 0;
    this.nodeStates.active = true;
    this.showBars();
    this.go(ST_CUPPING_RUNING);
  }
  private beginCupping(): void {
    const { b1Ratio = 1, b2Ratio = 1 } = this.skillOf(MASSAGE_SERVICE.CUPPTING);
    const kinds = [
      { type: E_CUPPING_JAR_TYPE.good, weight: b1Ratio },
      { type: E_CUPPING_JAR_TYPE.bad, weight: b2Ratio },
      { type: E_CUPPING_JAR_TYPE.sick, weight: b2Ratio },
    ];
    for (let i = 0; i < JARS; i++)
      Timer.callLater(
        2 * i,
        () => {
          const jar = new CuppingJar(RoundTableProbability(kinds, 'weight')!.type, JAR_SECONDS, this);
          this.nodeBackCuping.addChild(jar.setPosition(-88 + i * 42, 14 - i * 5));
          this.cat.moveOn();
          this.cuppingJars.push(jar);
        },
        this,
      );
    Timer.callLater(
      random(5, 10),
      () => {
        const event = firstEvent(this.curSelectTherapistId, MASSAGE_SERVICE.CUPPTING, this.getConditionValue);
        if (event) this.talk(event.id, ST_CUPPING_SETTLEMENT);
        else this.go(ST_CUPPING_SETTLEMENT);
      },
      this,
    );
  }
  private cupping(dt: number): void {
    const { hurt } = this;
    this.showEmojiByType(hurt >= 60 ? 'bad' : hurt > 30 ? 'hurt' : hurt > 10 ? 'good' : 'nor');
    this.leftTime = Math.max(0, this.leftTime - dt);
    this.showTime();
    for (const jar of this.cuppingJars) jar.tryUpdate(dt);
  }
  private showBars(): void {
    tween(this.progressBarSatisfy)
      .to(0.3, { progress: this.satisfy / 100 })
      .start();
    tween(this.progressBarHurt)
      .to(0.3, { progress: this.hurt / 100 })
      .start();
  }
  getCuppingSkillData(): MassageSkillRow {
    return this.skillOf(MASSAGE_SERVICE.CUPPTING);
  }
  addCuppingSatisfyValue(amount: number): void {
    this.satisfy = clamp(this.satisfy + amount, 0, 100);
    this.popValueTip(amount, 0x8fe07a);
    this.showBars();
  }
  addCuppingHurtValue(amount: number): void {
    this.hurt = clamp(this.hurt + amount, 0, 100);
    this.showBars();
  }

  // ——— what conversations ask and do

  readonly getConditionValue = (name: string): number | undefined => {
    const state = this.FSM.curState;
    const bOnBed = (state >= ST_MASSAGE_INIT && state <= ST_MASSAGE_SETTLEMENT) || state >= ST_CUPPING_RUNING;
    switch (name) {
      case 's':
        return bOnBed ? this.satisfy : -1;
      case 'h':
        return bOnBed ? this.hurt : -1;
      case 'count':
        return game.mgrMassage.getTheRapistUsedCount(this.curSelectTherapistId);
      case 'comfort':
        return this.gauge.comfort;
      default:
        return undefined;
    }
  };
  getEffectConsume(code: number, first = 0): number {
    return code === 4 || code === 5 ? first : 0;
  }
  useEffect(code: number, first = 0, second = 0): boolean | undefined {
    const { mgrBag, mgrPlot, mgrTip } = game;
    const state = this.FSM.curState;
    const steer = (act: () => void): true => {
      if (state === ST_MASSAGE_RUING) act();
      else console.error('时间选项时机错误');
      return true;
    };
    const pay = (reason: string, then: () => void): boolean => {
      if (mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD) < first) return mgrTip.refuse('金钱不足!');
      mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, -first, reason);
      mgrTip.showMsgTip(`消费: ${first}`);
      then();
      return true;
    };
    switch (code) {
      case 1:
        return steer(() => this.massageNormal());
      case 2:
        return steer(() => this.massageWeight());
      case 3:
        return steer(() => this.massageSlight());
      case 4:
        return pay('52315', () => state !== ST_MASSAGE_RUING && this.change(ST_SELECT_OIL));
      case 5:
        return pay('52316', () => state !== ST_CUPPING_RUNING && this.change(ST_CUPPING_INIT));
      case 6:
        mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, this.initGold - mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD), REFUND);
        // Nothing is owed to him any more, however he leaves.
        game.mgrShift.close('mgrMassage');
        return true;
      case 7:
        this.go(ST_CUPPING_WAIT_SETTLEMETNT);
        return true;
      case 8:
        this.go(ST_MASSAGE_WAIT_SETTLEMETNT);
        return true;
      case 9:
        game.mgrDirector.openDialog('vMassageOilSelectDialog', {
          therapistId: this.curSelectTherapistId,
          fOnSelect: (oilId: number) => this.drip(oilId),
        });
        return true;
      case 10:
        mgrBag.addItemAmount(first, -Math.min(second, Math.max(0, mgrBag.getItemAmount(first))), ITEM_REASON_DB_ID.massage);
        return true;
      case 11:
        mgrPlot.addFavorability(first, second);
        return true;
      case 12:
        mgrPlot.addWechat(first);
        return true;
      default:
        return undefined;
    }
  }
  /** The other service begins anew; who talked before has nothing more to say. */
  private change(state: number): void {
    this.player = null;
    this.bInMassage = false;
    this.go(state);
  }
  private drip(oilId: number): void {
    this.pour(oilId);
    game.mgrSound.play(SOUND.oil);
    this.nodeOil.active = true;
    tween(this.nodeOil)
      .set({ angle: 0 })
      .to(0.4, { angle: 130 }, ease.sineInOut)
      .delay(0.6)
      .to(0.3, { angle: 0 })
      .call(() => {
        this.nodeOil.active = false;
      })
      .start();
  }

  // ——— getting up

  private settle(serviceType: MASSAGE_SERVICE): void {
    this.bGotUp = true;
    this.showButtons(false);
    this.box.hide();
    const event = endEvent(this.curSelectTherapistId, serviceType, this.getConditionValue);
    if (!event) {
      this.leave();
      return;
    }
    const context = {
      serviceType,
      event,
      panel: this,
      usedTime: this.skillOf(serviceType).consumeTime,
      ...(serviceType === MASSAGE_SERVICE.MASSAGE && { comfortValue: this.gauge.comfort }),
      fOnDialogClose: this.leave,
    };
    game.mgrDirector.openDialog('vMassageSettlementDialog', context, true);
  }
}
