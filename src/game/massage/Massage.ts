import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { mark } from '@/world/stage/thought';
import { CustomTween } from '@/zvframework/CustomTween';
import { Timer } from '@/zvframework/Timer';
import { random, randomOne } from '@/zvframework/tools/random';
import { firstEvent, phaseTalks } from './events';
import { Hands, type MassageIntensity } from './Hands';
import { MASSAGE_SERVICE } from './mgrMassage';
import { StrengthGauge, type Zone } from './StrengthGauge';
import { ST_MASSAGE_RUING, ST_MASSAGE_SETTLEMENT } from './states';
import { Treatment } from './Treatment';

/** Seconds for which both buttons are hidden after a press. */
const PAUSE = 3;
/** Seconds after a press until the massage brings full satisfaction again. */
const FINDS_PLACE = 4;
const says = {
  stronger: ['力度太小了吗，那我再用力一些。', '太轻了吗，那我再加点儿力度。', '我这就加大力度，不合适了请及时告诉我'],
  gentler: ['力度太大了吗，那我力度小一些。', '太重了吗，那我再轻点儿。', '不好意思用力太大了，我这就轻一点儿。'],
} as const;
/** Advice from the owner when the strength is wrong: it names the right button. */
const advice = { 1: '太轻？喊“重一点”。', 2: '', 3: '疼就喊“轻一点”！' } as const;
const moods = { 1: 'nor', 2: 'good', 3: 'bad' } as const;
/** Id of 龙哥, the masseur who counts his strokes aloud. */
const COUNTS = 1;
const numbers = '一 二 三 四 五 六 七 八 九 十 十一 十二 十三 十四 十五 十六 十七 十八'.split(' ');
const watching = ['他只会数到十九。', '茶给你晾着。', '第三个睡着的了。', '别憋气，会长高。'];

/** A massage. Its strength drifts until it is too light or too strong, and the player has to correct it. */
export class Massage extends Treatment {
  readonly service = MASSAGE_SERVICE.MASSAGE;
  readonly gauge = new StrengthGauge(this.visit);
  readonly hands = new Hands(this.visit.nodeMassageHandLeft, this.visit.nodeMassageHandRight, () => this.onStroke());
  private counted = 0;
  private undisturbed = 0;

  /** 100 when the strength is just right. */
  get comfort(): number {
    return this.gauge.comfort;
  }
  /** Hides hands and buttons. */
  rest(): void {
    this.hands.show(false);
    this.visit.nodeComfort.active = false;
    this.showButtons(false);
  }
  showButtons(bShown: boolean): void {
    const { buttonAddStrength, buttonEaseStrength } = this.visit;
    buttonAddStrength.node.active = buttonEaseStrength.node.active = bShown;
  }

  begin(): void {
    this.beginAnew();
    Timer.callLater(1, () => this.chooseEvent(), this.visit);
  }
  private chooseEvent(): void {
    const { visit } = this;
    const event = firstEvent(visit.curSelectTherapistId, this.service, visit.getConditionValue);
    if (!event) {
      visit.go(ST_MASSAGE_SETTLEMENT);
      return;
    }
    const bPhase = cfg.get_massage_event_conversation_db(event.conversationId)?.bDefault === 1;
    const talks = bPhase ? phaseTalks(visit.curSelectTherapistId) : [];
    if (talks.length === 0) Timer.callLater(0.5, () => visit.massageNormal(), visit);
    this.eventPlayer = visit.talk(event.id, ST_MASSAGE_SETTLEMENT, talks);
  }
  knead(intensity: MassageIntensity): void {
    this.hands.massageIntensity = intensity;
    this.hands.show(true);
  }
  /** Starts the drift of the strength. */
  beginDrift(): void {
    this.visit.nodeComfort.active = true;
    this.showButtons(true);
    this.gauge.begin();
  }

  update(dt: number): void {
    const { visit, gauge } = this;
    this.passTime(dt);
    if (this.leftTime === 0) visit.endTalk();
    const before = gauge.curMassageState;
    gauge.drift(dt);
    const zone = gauge.curMassageState;
    if (zone !== before) this.offerHelp(zone);
    visit.showEmojiByType(moods[zone]);
    // The right strength brings satisfaction, a wrong one costs it.
    this.undisturbed += dt;
    this.feel(dt * (zone !== 2 ? -0.5 : this.undisturbed < FINDS_PLACE ? 0.2 : 2), dt * (zone === 3 ? 3 : -0.5));
    this.hands.update(dt);
  }
  private offerHelp(zone: Zone): void {
    const { buttonAddStrength, buttonEaseStrength, nodeOwner, owner, therapist } = this.visit;
    CustomTween.ring(buttonAddStrength.node, zone === 1);
    CustomTween.ring(buttonEaseStrength.node, zone === 3);
    if (nodeOwner.active) owner.say(advice[zone]);
    else therapist.say(advice[zone]);
  }
  press(way: 1 | -1): void {
    const { visit } = this;
    if (!visit.nodeDialogue.active) {
      visit.therapist.say(randomOne(way > 0 ? says.stronger : says.gentler)!, 'talk');
      Timer.callLater(1.6, () => visit.therapist.say(''), visit);
    }
    this.showButtons(false);
    Timer.callLater(PAUSE, () => this.showButtons(visit.isIn(ST_MASSAGE_RUING)), visit);
    this.gauge.press(way);
    this.undisturbed = 0;
  }

  private onStroke(): void {
    const { nodeLantern, cat, curSelectTherapistId, owner } = this.visit;
    if (this.gauge.curMassageState === 3) {
      CustomTween.shake(nodeLantern);
      cat.suffer();
    }
    if (curSelectTherapistId === COUNTS) this.count();
    if (random(0, 14) === 0) owner.say(randomOne(watching)!);
  }
  /** Counts the strokes up to eighteen, again and again. */
  private count(): void {
    this.counted = (this.counted % numbers.length) + 1;
    const word = mark(this.visit.nodeCount, `${numbers[this.counted - 1]}！`, 0xffe08a, 0);
    word.scale = 0.6;
    tween(word)
      .to(0.2, { scale: this.gauge.curMassageState === 3 ? 2 : 1.4 }, ease.backOut)
      .delay(0.4)
      .by(0.4, { y: 26, opacity: -220 })
      .removeSelf()
      .start();
  }
}
