/*
 * Runs a cupping treatment on the visit's back. lieDown resets the values, begin puts the jars on
 * by timer and chooses the talk, update passes time on to the jars, and takeOff sends them off.
 * The jars are kept in visit.cuppingJars, which put fills and the later steps walk through.
 * Without a fitting event the visit goes straight to settlement.
 */
import { tween } from '@/engine/tween';
import { Timer } from '@/zvframework/Timer';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { CuppingJar, E_CUPPING_JAR_TYPE } from './CuppingJar';
import { firstEvent } from './events';
import { MASSAGE_SERVICE } from './mgrMassage';
import { ST_CUPPING_SETTLEMENT } from './states';
import { Treatment } from './Treatment';

const JARS = 6;
const JAR_SECONDS = 120;

/** Cupping: six jars, each of which brings satisfaction and pain. */
export class Cupping extends Treatment {
  readonly service = MASSAGE_SERVICE.CUPPTING;

  lieDown(): void {
    this.beginAnew();
    this.visit.nodeStates.active = true;
    this.showBars();
  }
  begin(): void {
    const { visit } = this;
    const { b1Ratio = 1, b2Ratio = 1 } = this.skill;
    // Bad and sick each get the full b2Ratio. A missing ratio counts as 1, so a skill with neither
    // gives the weights 1, 1 and 1.
    const kinds = [
      { type: E_CUPPING_JAR_TYPE.good, weight: b1Ratio },
      { type: E_CUPPING_JAR_TYPE.bad, weight: b2Ratio },
      { type: E_CUPPING_JAR_TYPE.sick, weight: b2Ratio },
    ];
    // The jars follow at 0, 2, 4, 6, 8 and 10 seconds, while the talk is chosen after 5 to 10, so
    // it may begin before the last jar is on.
    for (let i = 0; i < JARS; i++) Timer.callLater(2 * i, () => this.put(RoundTableProbability(kinds, 'weight')!.type, i), visit);
    Timer.callLater(random(5, 10), () => this.chooseEvent(), visit);
  }
  private put(type: E_CUPPING_JAR_TYPE, place: number): void {
    const { visit } = this;
    const jar = new CuppingJar(type, JAR_SECONDS, visit);
    // The row runs to the right and slightly down: place 0 is at (-88, 14), place 5 at (122, -11).
    visit.nodeBackCuping.addChild(jar.setPosition(-88 + place * 42, 14 - place * 5));
    visit.cat.moveOn();
    visit.cuppingJars.push(jar);
  }
  private chooseEvent(): void {
    const { visit } = this;
    const event = firstEvent(visit.curSelectTherapistId, this.service, visit.getConditionValue);
    if (event) this.eventPlayer = visit.talk(event.id, ST_CUPPING_SETTLEMENT);
    else visit.go(ST_CUPPING_SETTLEMENT);
  }

  update(dt: number): void {
    const { hurtValue: hurt, visit } = this;
    // Tested from the highest limit down: 60 shows bad, 31 hurt, 30 good and 10 nor.
    visit.showEmojiByType(hurt >= 60 ? 'bad' : hurt > 30 ? 'hurt' : hurt > 10 ? 'good' : 'nor');
    this.passTime(dt);
    this.updateJars(dt);
  }
  /**
   * Kept apart from update, so that the jars can go on without passTime.
   */
  updateJars(dt: number): void {
    for (const jar of this.visit.cuppingJars) jar.tryUpdate(dt);
  }
  /**
   * The jars stay in the list; bDestroyed tells when one has come off.
   */
  takeOff(): void {
    for (const jar of this.visit.cuppingJars) jar.out();
  }

  add(satisfy: number, hurt: number): void {
    this.feel(satisfy, hurt);
    this.showBars();
  }
  /**
   * The bars take a share of 1, so a value of 45 becomes 0.45.
   */
  private showBars(): void {
    const { progressBarSatisfy, progressBarHurt } = this.visit;
    tween(progressBarSatisfy)
      .to(0.3, { progress: this.satisfyValue / 100 })
      .start();
    tween(progressBarHurt)
      .to(0.3, { progress: this.hurtValue / 100 })
      .start();
  }
}
