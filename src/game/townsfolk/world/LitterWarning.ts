import type { Point } from '@/engine/geometry';
import type { Actor, Offence } from '@/world/actors/Actor';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';

const SECURITY_STATE = {
  NONE: 0,
  CAN_WARNING: 1,
  FIRST_WARNING_FAIL: 2,
  FIRST_WARNING_SUCCESS: 3,
  CAN_SECOND_WARNING: 4,
  SECOND_WARNING_SUCCESS: 5,
} as const;
type SecurityState = (typeof SECURITY_STATE)[keyof typeof SECURITY_STATE];

/** Map units between litter and its owner beyond which the owner isn't warned any more. */
const FAR = 2000;
/** Seconds until a litterer who has ignored a warning can be warned again. */
const AGAIN = 3;
const place = { interactiveDisX: 200, interactiveDisY: 120, titleOffsetX: 0, titleOffsetY: 100 };
const excuses = [
  '啊？说我？',
  '风吹的，真的。',
  '它自己掉的。',
  '我练投篮呢，差一点。',
  '放那儿的，一会儿来拿。',
  '它不认识我。',
  '手滑，滑得有点远。',
  '我以为没人……我以为有桶！',
];
const promises = [
  '好好好，我记住了。',
  '对不起，下回不扔了。',
  '我这就找垃圾桶。',
  '别告诉我妈，她在前面那条街。',
  '下回揣兜里，揣到家。',
  '其实我也看不惯我这样的。',
  '您眼神真好，哪儿配的？',
  '垃圾桶在哪儿？……哦，我靠着呢。',
];

/** The patrol's warning to a litterer. */
export class LitterWarning {
  curSecurityState: SecurityState = SECURITY_STATE.NONE;
  /** Litter of this person that nobody has picked up yet. */
  readonly threwGarbages = new Set<number>();
  private since = 0;

  constructor(
    private readonly walker: Actor,
    /** Chance that the person ignores a first warning. */
    private readonly secondRaito: number,
  ) {
    MsgHandler.registerListeners(walker, { MSG_TAKE_GARBAGE: this.onMsgTakeGargage });
  }

  private readonly onMsgTakeGargage = ({ uuid, ...place }: { uuid: number } & Point): void => {
    if (!this.threwGarbages.delete(uuid) || !game.mgrSecurityGuard.isWorking()) return;
    this.threwGarbages.clear();
    if (this.isNear(place)) this.curSecurityState = SECURITY_STATE.CAN_WARNING;
  };
  private isNear({ x, y }: Readonly<Point>): boolean {
    return Math.hypot(x - this.walker.x, y - this.walker.y) < FAR;
  }

  /** A person who has ignored a warning walks faster. */
  get moveSpeedScale(): number {
    return this.curSecurityState === SECURITY_STATE.FIRST_WARNING_FAIL ? 1.3 : 1;
  }
  update(dt: number): void {
    if (this.curSecurityState !== SECURITY_STATE.FIRST_WARNING_FAIL) return;
    this.since += dt;
    if (this.since >= AGAIN) this.curSecurityState = SECURITY_STATE.CAN_SECOND_WARNING;
  }

  /** Where the patrol is needed: first at the litter, and once it is picked up, at the litterer; null for nowhere. */
  get offence(): Offence | null {
    const { CAN_WARNING, CAN_SECOND_WARNING } = SECURITY_STATE;
    if (this.curSecurityState === CAN_WARNING) return { kind: 'normal', says: '乱扔的就是他，去警告', at: this.walker };
    if (this.curSecurityState === CAN_SECOND_WARNING) return { kind: 'normal', says: '他装没听见，再说一遍', at: this.walker };
    for (const uuid of this.threwGarbages) {
      const at = game.mgrGarbage.getGarbageInfo(uuid);
      if (at && this.isNear(at)) return { kind: 'normal', says: '有人乱扔，捡起来找他', at };
    }
    return null;
  }

  /** Shows the warning in place of the person's usual sign. Returns false if there is nothing to warn about. */
  showTitle(): boolean {
    if (!game.mgrSecurityGuard.isWorking()) this.curSecurityState = SECURITY_STATE.NONE;
    const first = this.curSecurityState === SECURITY_STATE.CAN_WARNING;
    if (!first && this.curSecurityState !== SECURITY_STATE.CAN_SECOND_WARNING) return false;
    const onClick = () => (first ? this.warnFirst() : this.warnAgain());
    this.walker.showSpecialInteractiveTitle({ label: first ? '警告' : '二次警告', kind: 'task', deed: 'speech-balloon', place, onClick });
    return true;
  }
  private warnFirst(): void {
    if (random() < this.secondRaito) {
      this.curSecurityState = SECURITY_STATE.FIRST_WARNING_FAIL;
      this.since = 0;
      this.walker.playBubble(randomOne(excuses)!, 'red');
      MsgHandler.sendMsg('MSG_PEDESTRAIN_WARN_FIRST_FAIL');
    } else {
      this.curSecurityState = SECURITY_STATE.FIRST_WARNING_SUCCESS;
      this.walker.playBubble(randomOne(promises)!, 'blue');
      game.mgrSecurityGuard.finishWarnGarbageRoleFirst();
    }
    this.walker.showGenerallInteractiveTitle();
  }
  private warnAgain(): void {
    this.curSecurityState = SECURITY_STATE.SECOND_WARNING_SUCCESS;
    this.walker.playBubble(randomOne(promises)!, 'blue');
    game.mgrSecurityGuard.finishWarnGarbageRoleSecond();
    this.walker.showGenerallInteractiveTitle();
  }
}
