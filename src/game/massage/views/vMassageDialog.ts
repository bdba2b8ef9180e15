/*
 * Runs a visit as a state machine: choosing a masseur and a service, lying down, the treatment,
 * then the settlement dialog. Entering a state opens a dialog or starts Massage or Cupping, and
 * the callbacks choose the next state through go. A talk runs beside the states: update drives its
 * MassageEventPlayer, TalkBox shows its lines, and its end picks a state too. Answers act through
 * useEffect, which may cost gold or change favour. What the visit has cost so far is recorded in
 * mgrShift until settle or leave marks the player as up.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { addPlayerHead } from '@/world/role/addPlayer';
import { Speaking } from '@/world/stage/Speaking';
import { mark } from '@/world/stage/thought';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { formatTime, getNumberStr } from '@/zvframework/tools/texts';
import { DialogBase, type DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { answerEffects, paidAnswers, pay } from '../answerEffects';
import { Cupping } from '../Cupping';
import type { CuppingJar } from '../CuppingJar';
import { endEvent } from '../events';
import { MASSAGE_INTENSITY_NORMAL, MASSAGE_INTENSITY_SLIGHT, MASSAGE_INTENSITY_WEIGHT } from '../Hands';
import { Massage } from '../Massage';
import { type Line, MassageEventPlayer } from '../MassageEventPlayer';
import { Masseur } from '../Masseur';
import { MASSAGE_SERVICE } from '../mgrMassage';
import { ParlourCat } from '../ParlourCat';
import type { MassageSkillRow } from '../rows';
import {
  ST_CUPPING_INIT,
  ST_CUPPING_RUNING,
  ST_CUPPING_SETTLEMENT,
  ST_CUPPING_WAIT_SETTLEMETNT,
  ST_MASSAGE_INIT,
  ST_MASSAGE_OIL,
  ST_MASSAGE_RUING,
  ST_MASSAGE_SETTLEMENT,
  ST_MASSAGE_WAIT_SETTLEMETNT,
  ST_SELECT_OIL,
  ST_SELECT_SERVICE,
  ST_SELECT_THERAPIST,
} from '../states';
import type { Treatment } from '../Treatment';
import { TalkBox } from '../talkBox';
import type prefab from './vMassageDialog.prefab';

/** The customer's faces. */
const faces = { nor: 'smile', good: 'happy', bad: 'angry', hurt: 'sad' } as const;
type Mood = keyof typeof faces;
/** Size and angle of the player's head on the pillow. */
const HEAD = { scale: 0.96, angle: 8 } as const;

/** A visit to the parlour: the choice of masseur and service, the talk, and the treatment (`Massage`, `Cupping`). */
export class vMassageDialog extends dialog<typeof prefab>() {
  override readonly keptBy = 'mgrMassage';
  curSelectTherapistId = 0;
  curSelectOilId = 0;
  bInMassage = false;
  /**
   * Gold at the start of the visit; keepPaid subtracts the present gold from it to know what was
   * spent.
   */
  readonly initGold = game.mgrBag.gold;
  readonly cuppingJars: CuppingJar[] = [];
  therapist!: Masseur;
  owner!: Speaking;
  cat!: ParlourCat;

  private readonly FSM = new SFSM();
  private massage!: Massage;
  private cupping!: Cupping;
  private box!: TalkBox;
  /**
   * The running talk; null before the first one and after a change of service.
   */
  private player: MassageEventPlayer | null = null;
  private head: Spine | null = null;
  private mood: Mood | null = null;
  /**
   * Set by leave; from then on update runs neither the states nor the talk.
   */
  private bClosed = false;
  /** Whether the treatment is over or the player has left: then nothing is refunded. */
  private bGotUp = false;
  /** The buff that an oil of this visit has begun; 0 for none. */
  private oilBuffId = 0;
  /** The favour that the player's answers have brought, by the person's name on the map. */
  private readonly pleased: Record<string, number> = {};

  /**
   * Object.assign writes bImmediately into the caller's own object and overrides a value given
   * there.
   */
  constructor(context: DialogContext = {}) {
    super(Object.assign(context, { bImmediately: true }));
  }
  /**
   * Builds the helpers before the states: registerStates reads massage and cupping at once, so
   * both must exist by then. The first state is chosen only after the states are registered.
   */
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.box = new TalkBox(
      this,
      ([code, first, second]) => this.useEffect(code, first, second),
      ([code, first]) => this.getEffectConsume(code, first),
    );
    // Most of these appear later: the masseur once chosen, and the bed, face, cat and clock in
    // lieOn.
    for (const node of [this.nodeTimeBg, this.nodeStates, this.nodeBed, this.nodeFace, this.nodeTherapist, this.nodeCat]) node.active = false;
    this.nodeMud.active = game.mgrCataclysm2.isMuddy('BuildingMassage');
    this.owner = this.nodeOwner.addComponent(Speaking);
    this.owner.head = 112;
    const speaking = this.nodeTherapist.addComponent(Speaking);
    speaking.head = 172;
    this.therapist = this.nodeTherapist.addComponent(Masseur).use(this.spriteTherapist, speaking);
    this.cat = this.nodeCat.addComponent(ParlourCat).use(this.spriteCat);
    this.massage = new Massage(this);
    this.massage.rest();
    this.cupping = new Cupping(this);
    const names = ['satisfyValue', 'hurtValue', 'leftTime', 'skillId', 'eventPlayer'];
    lend(this, () => this.massage, names, 'massage');
    lend(this, () => this.cupping, names, 'cupping');
    lend(this, () => this.massage.gauge);
    lend(this, () => this.massage.hands);
    this.registerStates();
    this.FSM.setNextState(ST_SELECT_THERAPIST);
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: this.showGold });
    this.showGold();
  }
  /**
   * Each entry is a state, what runs on entering it and what runs on updates. Some handlers are
   * bare methods, so the dialog is passed along to rgState as their owner. The states without
   * handlers do nothing by themselves and last until go is called from elsewhere.
   */
  private registerStates(): void {
    const { massage, cupping } = this;
    // The massage stands still until the first normal pressure sets bInMassage, and again during a
    // video or the choice of oil.
    const knead = (dt: number) => void (this.bInMassage && !this.bWaits && massage.update(dt));
    const states: readonly (readonly [number, (() => void)?, ((dt: number) => void)?])[] = [
      [ST_SELECT_THERAPIST, this.selectTherapist],
      [ST_SELECT_SERVICE, this.selectService],
      [ST_SELECT_OIL, this.selectOil],
      [ST_MASSAGE_INIT, this.lieDown],
      [ST_MASSAGE_OIL],
      [ST_MASSAGE_RUING, () => massage.begin(), knead],
      [ST_MASSAGE_WAIT_SETTLEMETNT],
      [ST_MASSAGE_SETTLEMENT, () => massage.sleepOn(), () => massage.showClock()],
      [ST_CUPPING_INIT, this.lieDownForCups],
      [ST_CUPPING_RUNING, () => cupping.begin(), (dt) => cupping.update(dt)],
      [ST_CUPPING_WAIT_SETTLEMETNT, () => cupping.takeOff(), (dt) => cupping.updateJars(dt)],
      [ST_CUPPING_SETTLEMENT, () => cupping.sleepOn(), () => cupping.showClock()],
    ];
    for (const [id, enter = null, execute = null] of states) this.FSM.rgState(id, enter, execute, null, this);
  }
  private showGold(): void {
    this.labelGold.string = purseText();
    this.keepPaid();
  }
  /**
   * Renews the record of the spending. Coming with 300 gold and having 240 left gives a paid of
   * 60. If the gold is level with the start or above it, nothing is written.
   */
  private keepPaid(): void {
    const paid = this.initGold - game.mgrBag.gold;
    if (!this.bGotUp && paid > 0) game.mgrShift.keep('mgrMassage', { paid, oilBuffId: this.oilBuffId, pleased: this.pleased });
  }
  /** Talk and clock wait during a video and the choice of oil. */
  private get bWaits(): boolean {
    return game.mgrAd.bInVideo || DialogBase.CUR_VIEWS.vMassageOilSelectDialog !== undefined;
  }
  /**
   * Waits for the resources, because the box and the treatments are built only then. The talk
   * pauses with bWaits, but the state machine keeps running and its handlers decide for
   * themselves.
   */
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || this.bClosed) return;
    this.FSM.update(dt);
    if (!this.bWaits) this.player?.tryUpdate(dt);
  }
  isIn(state: number): boolean {
    return this.FSM.curState === state;
  }
  go(state: number): void {
    this.FSM.setNextState(state);
  }
  /**
   * An arrow field, because it is handed to other dialogs as a bare callback. bGotUp is set before
   * the record is closed, so that a later gold message can't write a new one.
   */
  private leave = (): void => {
    this.bClosed = true;
    this.bGotUp = true;
    game.mgrShift.close('mgrMassage');
    this.closeDialog(true);
  };

  // ——— choices

  private selectTherapist(): void {
    const fOnSelect = (id: number) => {
      this.curSelectTherapistId = id;
      this.go(ST_SELECT_SERVICE);
    };
    game.mgrDirector.openDialog('vMassageTherapistSelectDialog', { fOnSelect, fOnBack: this.leave });
  }
  /**
   * Also dresses the scene for the masseur: the hand pictures go by the id, for example hand2 and
   * hand2b for id 2, and nodeOwner is hidden when the masseur has the portrait Massage.
   */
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
  /**
   * Remembers the oil for the settlement, where the last one poured counts. The check for the buff
   * must come before addBuff, since afterwards the player would have it in either case; oilBuffId
   * thus names a buff that was not there before. The record is renewed at the end, because the id
   * may have changed after the payment was recorded.
   */
  private pour(oilId: number): void {
    this.curSelectOilId = oilId;
    const { globalBuffId } = cfg.get_massage_oil_db(oilId)!;
    if (!globalBuffId) return;
    if (!game.mgrBuff.isHaveBuffId(globalBuffId)) this.oilBuffId = globalBuffId;
    game.mgrBuff.addBuff(globalBuffId);
    this.keepPaid();
  }
  /** Offers more oil during the massage. */
  askForOil(): void {
    // There is no fOnBack and no change of state here: the massage goes on from where bWaits
    // stopped it.
    const fOnSelect = (oilId: number) => this.drip(oilId);
    game.mgrDirector.openDialog('vMassageOilSelectDialog', { therapistId: this.curSelectTherapistId, fOnSelect });
  }
  private drip(oilId: number): void {
    this.pour(oilId);
    game.mgrSound.play(SOUND.oil);
    this.nodeOil.active = true;
    // Tips the bottle to an angle of 130, holds it and sets it upright, 1.3 seconds in all, then
    // hides it again.
    tween(this.nodeOil).set({ angle: 0 }).to(0.4, { angle: 130 }, ease.sineInOut).delay(0.6).to(0.3, { angle: 0 }).set({ active: false }).start();
  }

  // ——— on the bed

  private lieOn(): void {
    for (const node of [this.nodeBed, this.nodeFace, this.nodeCat, this.nodeTimeBg]) node.active = true;
    this.showEmojiByType('nor');
    this.massage.rest();
  }
  /**
   * Gives the player a moment on the bed before the massage begins; lieDownForCups moves on at
   * once.
   */
  private lieDown(): void {
    this.lieOn();
    Timer.callLater(1, () => this.go(ST_MASSAGE_RUING), this);
  }
  private lieDownForCups(): void {
    this.lieOn();
    this.cupping.lieDown();
    this.go(ST_CUPPING_RUNING);
  }
  /**
   * Returns early when the same mood is reported again. The head is made on the first call and
   * reused, and the mood is translated through faces, so hurt becomes the attachment sad.
   */
  showEmojiByType(mood: Mood): void {
    if (mood === this.mood) return;
    this.mood = mood;
    this.head ??= addPlayerHead(this.nodeFace, HEAD.scale);
    game.mgrGame.changeRoleHeadwear(this.head.skeleton, 0);
    this.nodeFace.angle = HEAD.angle;
    this.head.trySetAttachment('face', faces[mood]);
  }
  /**
   * Whole seconds are shown, rounded down, so 95.7 counts as 95.
   */
  showTime(seconds: number): void {
    this.labelTime.string = formatTime(Math.floor(seconds), '%M:%S');
  }
  /**
   * The word removes itself at the end, or spent ones would pile up in nodeTips.
   */
  private popValueTip(value: number, tint: number): void {
    const word = mark(this.nodeTips, getNumberStr(value), tint, 0);
    tween(word).to(0.5, { y: 50 }).to(0.5, { y: 100, opacity: 0 }).removeSelf().start();
  }

  /**
   * The first normal pressure is what starts the massage: it sets bInMassage, which lets the
   * updates through, and begins the drift. Slight and heavy pressure don't do this. Later calls
   * just knead.
   */
  massageNormal(): void {
    this.massage.knead(MASSAGE_INTENSITY_NORMAL);
    if (this.bInMassage) return;
    this.bInMassage = true;
    this.massage.beginDrift();
  }
  massageSlight(): void {
    this.massage.knead(MASSAGE_INTENSITY_SLIGHT);
  }
  massageWeight(): void {
    this.massage.knead(MASSAGE_INTENSITY_WEIGHT);
    game.mgrSound.play(SOUND.rubHead);
    const word = mark(this.nodeTips, '嘿——哈！', 0xffe08a, 20);
    tween(word).to(0.2, { scale: 1.6 }, ease.backOut).delay(0.8).to(0.2, { opacity: 0 }).removeSelf().start();
  }
  onTouchButtonAddStrength(): void {
    this.massage.press(1);
  }
  onTouchButtonEaseStrength(): void {
    this.massage.press(-1);
  }

  getCuppingSkillData(): MassageSkillRow {
    return this.cupping.skill;
  }
  /**
   * Satisfaction floats up as a number; pain is added without one.
   */
  addCuppingSatisfyValue(amount: number): void {
    this.cupping.add(amount, 0);
    this.popValueTip(amount, 0x8fe07a);
  }
  addCuppingHurtValue(amount: number): void {
    this.cupping.add(0, amount);
  }

  // ——— talks and their effects

  /** Starts a talk. `then`: the state after its end. */
  talk(eventId: number, then: number, conversationIds?: readonly number[]): MassageEventPlayer {
    // Replaces a running talk, which then gets no more updates from here.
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
    return this.player;
  }
  /** Ends the talk after the current line. */
  endTalk(): void {
    if (this.player) this.player.bForceEnd = true;
  }
  playDialog(line: Line, done: (answer: number) => void): void {
    this.therapist.say('', 'talk');
    this.box.say(cfg.get_massage_therapist_db(this.curSelectTherapistId)!, line, done);
  }
  /** The present treatment. */
  private get treatment(): Treatment | null {
    // Goes by the order of the state numbers: the massage states must lie together, with the
    // cupping states from ST_CUPPING_RUNING on outside that range. Any other state below
    // ST_CUPPING_RUNING gives null, and s and h then read as -1.
    const state = this.FSM.curState;
    if (state >= ST_MASSAGE_INIT && state <= ST_MASSAGE_SETTLEMENT) return this.massage;
    return state >= ST_CUPPING_RUNING ? this.cupping : null;
  }
  /**
   * An arrow field, because it is handed on as a bare function to the talks and to endEvent. An
   * unknown name gives undefined, unlike a missing treatment, which gives -1. The comfort is read
   * from the massage whatever the present treatment is.
   */
  readonly getConditionValue = (name: string): number | undefined => {
    switch (name) {
      case 's':
        return this.treatment?.satisfyValue ?? -1;
      case 'h':
        return this.treatment?.hurtValue ?? -1;
      case 'count':
        return game.mgrMassage.getTheRapistUsedCount(this.curSelectTherapistId);
      case 'comfort':
        return this.massage.comfort;
      default:
        return undefined;
    }
  };
  getEffectConsume(code: number, first = 0): number {
    // The first number is a price just for the codes in paidAnswers; with any other code the cost
    // is 0.
    return code in paidAnswers ? first : 0;
  }
  /** Carries out the effect of an answer. Returns false if the player couldn't pay for it. */
  useEffect(code: number, first = 0, second = 0): boolean | undefined {
    // Pays first and acts after, so a refused payment leaves the effect undone. A result of
    // undefined means that the code has no entry in answerEffects, which callers can tell from
    // false.
    const use = answerEffects[code];
    if (!use) return undefined;
    const reason = paidAnswers[code];
    if (reason && !pay(first, reason)) return false;
    use(this, first, second);
    return true;
  }
  /**
   * Measures the favour before and after instead of relying on amount: if 5 is asked for but the
   * favour goes from 98 to 100, 2 is recorded. Gains for the same person add up. An npcId without
   * a tag is ignored.
   */
  please(npcId: number, amount: number): void {
    const { npcTag } = cfg.get_plot_npc_db(npcId) ?? {};
    if (!npcTag) return;
    const before = game.mgrSocialize.getFavorite(npcTag);
    game.mgrPlot.addFavorability(npcId, amount);
    this.pleased[npcTag] = (this.pleased[npcTag] ?? 0) + game.mgrSocialize.getFavorite(npcTag) - before;
    this.keepPaid();
  }
  /** Changes to the other service, without the old talk. */
  change(state: number): void {
    // Drops the talk first, since its end would go to the state of the old service. Clearing
    // bInMassage makes a new massage wait for its first normal pressure again.
    this.player = null;
    this.bInMassage = false;
    this.go(state);
  }

  // ——— the end

  settle({ service, skill }: Treatment): void {
    // Set before anything else, so that gold spent from here on is no longer recorded. If no end
    // event fits, the visit ends without a settlement.
    this.bGotUp = true;
    this.massage.showButtons(false);
    this.box.hide();
    const event = endEvent(this.curSelectTherapistId, service, this.getConditionValue);
    if (!event) {
      this.leave();
      return;
    }
    // The settlement dialog uses this one as its panel, for effects and condition values, so the
    // parlour stays open until fOnDialogClose. For cupping comfortValue is left out, because
    // spreading false adds no key.
    const context = {
      serviceType: service,
      event,
      panel: this,
      usedTime: skill.consumeTime,
      ...(service === MASSAGE_SERVICE.MASSAGE && { comfortValue: this.massage.comfort }),
      fOnDialogClose: this.leave,
    };
    game.mgrDirector.openDialog('vMassageSettlementDialog', context, true);
  }
}
