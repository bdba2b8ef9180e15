/*
 * Takes a cupping jar through landing, drawing and coming off, driven by tryUpdate and by the ends
 * of its own tweens. After landing it hands the skill's start values to the panel. While drawing
 * it counts its time down and adds a second mark past the half. Running out of time does not take
 * the jar off: that needs a call of out.
 */
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import type { MassageSkillRow } from './rows';

export enum E_CUPPING_JAR_TYPE {
  good = 0,
  bad = 1,
  sick = 2,
}
const [ST_PRE_ANIM, ST_RUNNING, ST_OUT_ANIM, ST_DESTROYED] = [1, 2, 3, 4] as const;

interface Back {
  getCuppingSkillData(): MassageSkillRow;
  addCuppingSatisfyValue(amount: number): void;
  addCuppingHurtValue(amount: number): void;
}

/** A jar on the back. It lands, draws, and leaves a mark on the skin. */
export class CuppingJar extends Node {
  private readonly FSM = new SFSM();
  private leftTime: number;
  private readonly cuppingJarNode = picture('game/massage/jar');
  /** Marks on the skin: the first one shows at once, that of a good or a bad jar after half its time. */
  private readonly cuppingSkinStart = picture('game/massage/skin1');
  private readonly cuppingSkinGood = picture('game/massage/skin2');
  private readonly cuppingSkinBad = picture('game/massage/skin3');
  private bTold = false;

  constructor(
    readonly type: E_CUPPING_JAR_TYPE,
    private readonly duration: number,
    private readonly panel: Back,
  ) {
    super();
    this.leftTime = duration;
    for (const mark of [this.cuppingSkinStart, this.cuppingSkinGood, this.cuppingSkinBad]) {
      mark.opacity = 0;
      this.addChild(mark).y = -24;
    }
    // Twice its size at first, because land shrinks it to 1 as it comes down.
    this.cuppingJarNode.scale = 2;
    // The order of 100 keeps the jar above its marks.
    this.addChild(this.cuppingJarNode, 100);
    this.FSM.rgState(ST_PRE_ANIM, this.land, null, null, this);
    this.FSM.rgState(ST_RUNNING, null, this.draw, null, this);
    this.FSM.rgState(ST_OUT_ANIM, this.comeOff, null, null, this);
    this.FSM.rgState(ST_DESTROYED, null, null, null);
    this.FSM.setNextState(ST_PRE_ANIM);
    // Runs the machine once, so that landing begins with construction and not at the first
    // tryUpdate.
    this.FSM.update(0);
  }
  get bDestroyed(): boolean {
    return this.FSM.curState === ST_DESTROYED;
  }
  tryUpdate(dt: number): void {
    this.FSM.update(dt);
  }
  out(): void {
    this.FSM.setNextState(ST_OUT_ANIM);
  }

  private land(): void {
    game.mgrSound.play(SOUND.cuppingFire);
    tween(this.cuppingJarNode)
      .delay(0.4)
      .to(0.3, { scale: 1 }, ease.backOut)
      .call(() => game.mgrSound.play(SOUND.cuppingJar))
      .start();
    // Waits until the jar has touched down, after 0.4 + 0.3 = 0.7 seconds. The mark then takes 2
    // more, so drawing begins about 2.7 seconds after the start.
    tween(this.cuppingSkinStart)
      .delay(0.7)
      .to(2, { opacity: 255 })
      .call(() => {
        // The skill is read only now, not at construction; one without start values adds 0 to
        // both.
        const [satisfy, hurt] = this.panel.getCuppingSkillData().cuppingStartValues ?? [0, 0];
        this.panel.addCuppingSatisfyValue(satisfy);
        this.panel.addCuppingHurtValue(hurt);
        this.FSM.setNextState(ST_RUNNING);
      })
      .start();
  }
  private draw(dt: number): void {
    this.leftTime = Math.max(0, this.leftTime - dt);
    // With a duration of 120, the second mark comes once less than 60 seconds are left. bTold
    // keeps later updates from starting its tween again.
    if (this.bTold || this.leftTime >= this.duration / 2) return;
    this.bTold = true;
    // Bad and sick jars leave the same mark.
    tween(this.type === E_CUPPING_JAR_TYPE.good ? this.cuppingSkinGood : this.cuppingSkinBad)
      .to(1, { opacity: 255 })
      .start();
  }
  /**
   * Fades the jar but does not remove the node from its parent; the owner can ask bDestroyed for
   * the end.
   */
  private comeOff(): void {
    game.mgrSound.play(SOUND.cuppingOff);
    tween(this.cuppingJarNode)
      .to(0.3, { scale: 2, opacity: 0 })
      .call(() => this.FSM.setNextState(ST_DESTROYED))
      .start();
  }
}
