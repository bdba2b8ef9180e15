import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { type Half, watch } from '@/world/driving/watch';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import type { Manoeuvre } from '../messages';

/** The result of one rule of a manoeuvre; `none`: not decided yet. */
export type Verdict = 'none' | 'success' | 'fail';

/** Seconds for which a touched line is red. */
const RED_SECONDS = 1.2;
/** Lines with this in their name are kerbs, which stop the car. */
const KERB = 'collider';

/** Shows a line in red, with a sound, after the car has touched it. */
export function burn(line: Node): void {
  const paint = line.color;
  if (paint === color.tomato) return;
  line.color = color.tomato;
  game.mgrSound.play(SOUND.lineHum);
  tween(line)
    .delay(RED_SECONDS)
    .call(() => {
      line.color = paint;
    })
    .start();
}

export const send = MsgHandler.sendMsg;

/** One manoeuvre of a driving test. It judges the car in its areas, and tells the `DrivingExam` by messages. */
export abstract class CourseItem extends Component {
  static readonly ST_READY = 0;
  static readonly ST_IN = 1;
  readonly FSM = new SFSM();
  /** The manoeuvre begins when the car crosses this line. */
  colliderStart!: Collider;
  /** The lines that no wheel may touch. */
  checkColliders: Collider[] = [];
  notCrimping: Verdict = 'none';
  /** The message about a touched line. */
  protected abstract readonly crimping: `MSG_DRIVING_TEST${2 | 3}_CRIMPING`;
  /** The names of all messages of this manoeuvre begin with this. */
  protected abstract readonly message: Manoeuvre;
  /** Which half of the car has to cross the start. */
  protected readonly begins: Half = 'front';

  protected get car(): DrivingTest2Car {
    return DrivingTest2Car.instance;
  }
  /** Whether the car stands with the brake pressed. */
  protected get bHalted(): boolean {
    return this.car.bActiveBrake && this.car.curSpeed === 0;
  }

  override onLoad(): void {
    this.FSM.rgState(CourseItem.ST_READY, () => this.clear(), null, null);
    this.reset();
    this.when(this.begins, this.colliderStart, () => {
      if (!this.is(CourseItem.ST_READY) || !this.comes()) return;
      this.FSM.setNextState(CourseItem.ST_IN);
      send(`${this.message}_IN` as const, this);
    });
    for (const line of this.checkColliders) {
      const bKerb = line.node.name.includes(KERB);
      watch(line, {
        enter: () => {
          if (bKerb) this.car.extraSpeedDamp = 1;
          this.notCrimping = 'fail';
          burn(line.node);
          send(this.crimping);
        },
        exit: () => {
          if (bKerb) this.car.extraSpeedDamp = 0;
        },
      });
    }
  }
  override update(dt: number): void {
    this.FSM.update(dt);
  }

  reset(): void {
    this.FSM.setNextState(CourseItem.ST_READY);
  }
  /** Resets the results. */
  protected clear(): void {
    this.notCrimping = 'none';
  }
  /** Whether the manoeuvre begins when the car crosses its start this time. */
  protected comes(): boolean {
    return true;
  }
  /** Calls `act` when this half of the car comes into an area. */
  protected when(half: Half, area: Collider, act: () => void): void {
    watch(area, { enter: (which) => which === half && act() });
  }
  protected is(state: number): boolean {
    return this.FSM.getCurState() === state;
  }
  /** Notes that the car has come to the end without touching a line. */
  protected passLines(): void {
    if (this.notCrimping === 'none') this.notCrimping = 'success';
  }
}
