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

/** How one point of a manoeuvre was driven. */
export type Verdict = 'none' | 'success' | 'fail';

/** A line that is touched burns for so long. */
const BURNS = 1.2;
/** Lines with this in their name are kerbs: they hold the car. */
const KERB = 'collider';

/** One sees and hears which line it was. */
export function burn(line: Node): void {
  const paint = line.color;
  if (paint === color.tomato) return;
  line.color = color.tomato;
  game.mgrSound.play(SOUND.lineHum);
  tween(line)
    .delay(BURNS)
    .call(() => {
      line.color = paint;
    })
    .start();
}

export const send = MsgHandler.sendMsg;

/** One manoeuvre of a course. It judges what the car does in its areas, and tells whoever keeps the rules. */
export abstract class CourseItem extends Component {
  static readonly ST_READY = 0;
  static readonly ST_IN = 1;
  readonly FSM = new SFSM();
  /** Crossing it begins the item. */
  colliderStart!: Collider;
  /** The lines that no wheel may touch. */
  checkColliders: Collider[] = [];
  notCrimping: Verdict = 'none';
  /** What a touched line is called. */
  protected abstract readonly crimping: `MSG_DRIVING_TEST${2 | 3}_CRIMPING`;
  /** What the messages of this part of the course begin with. */
  protected abstract readonly message: Manoeuvre;
  /** Which half of the car has to cross the start. */
  protected readonly begins: Half = 'front';

  protected get car(): DrivingTest2Car {
    return DrivingTest2Car.instance;
  }
  /** The car stands, with a foot on the brake. */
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
  /** Forgets its verdicts. */
  protected clear(): void {
    this.notCrimping = 'none';
  }
  /** Whether it begins with this crossing of its start. */
  protected comes(): boolean {
    return true;
  }
  /** Acts when that half of the car comes into an area. */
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
