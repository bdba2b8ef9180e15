import { tween } from '@/engine/tween';
import { Timer } from '@/zvframework/Timer';
import { clamp } from '@/zvframework/tools/data';
import { skillOf } from './events';
import type { MassageEventPlayer } from './MassageEventPlayer';
import type { MASSAGE_SERVICE } from './mgrMassage';
import type { MassageSkillRow } from './rows';
import type { vMassageDialog } from './views/vMassageDialog';

/** Seconds for which the player is seen asleep at the end. */
const SLEEP_SECONDS = 1;

/** A treatment of the back, with satisfaction and pain from 0 to 100. */
export abstract class Treatment {
  abstract readonly service: MASSAGE_SERVICE;
  satisfyValue = 0;
  hurtValue = 0;
  leftTime = 0;

  constructor(protected readonly visit: vMassageDialog) {}

  get skillId(): number {
    return this.skill.id;
  }
  /** The chosen masseur's skill. */
  get skill(): MassageSkillRow {
    return skillOf(this.visit.curSelectTherapistId, this.service);
  }
  /** The talk during the treatment. */
  eventPlayer: MassageEventPlayer | null = null;

  protected beginAnew(): void {
    this.satisfyValue = 0;
    this.hurtValue = 0;
    this.leftTime = this.skill.consumeTime;
    this.showClock();
  }
  protected passTime(dt: number): void {
    this.leftTime = Math.max(0, this.leftTime - dt);
    this.showClock();
  }
  /** Ends the treatment when there is nothing more to talk about. The rest of the paid time passes in a moment, while the player sleeps. */
  sleepOn(): void {
    const seconds = this.leftTime > 0 ? SLEEP_SECONDS : 0;
    tween<Treatment>(this).to(seconds, { leftTime: 0 }).start();
    Timer.callLater(seconds, () => this.visit.settle(this), this.visit);
  }
  showClock(): void {
    this.visit.showTime(this.leftTime);
  }
  protected feel(satisfy: number, hurt: number): void {
    this.satisfyValue = clamp(this.satisfyValue + satisfy, 0, 100);
    this.hurtValue = clamp(this.hurtValue + hurt, 0, 100);
  }
}
