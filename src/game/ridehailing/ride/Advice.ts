import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { alongStreet, isAt, leadsBack, turnTo, wayTo } from '../streets/lanes';
import { BAY, HALF } from '../streets/plan';
import type { trafficLight } from '../streets/trafficLight';
import type { vDiDiMapDialog } from '../views/vDiDiMapDialog';
import type { OwnFoot } from './OwnFoot';
import { KNOWS_HOW } from './Rides';
import { nextTurn } from './RoadArrows';

/** Seconds for which the car stands before somebody needs to be told. */
const STANDS = 3;
const READS = 4;
/** km/h at which one notices that the car rolls on. */
const ROLLS = 8;
/** How far from the bay somebody still thinks that he is there. */
const NEARLY = 900;
/** What is said about the wheel lies on it: beside it one sees where the road goes. */
const ON_WHEEL = -92;
/** Degrees. */
const STRAIGHT = 10;

/** What a driver is told when he needs it, where his hand is. */
export class Advice {
  private stood = 0;
  /** Seconds for which he still reads the last one. */
  private reads = 0;
  private readonly said = new Set<string>();

  /** The red light of which he has heard. */
  private warnedOf: trafficLight | undefined;

  constructor(
    private readonly panel: vDiDiMapDialog,
    private readonly foot: OwnFoot,
  ) {}

  update(dt: number): void {
    this.reads -= dt;
    this.warn();
    const { panel } = this;
    const { car, rides } = panel;
    const { node: goal, which } = rides.goal ?? {};
    // By day nobody has to go home yet.
    if (!goal || rides.bInCustomerMove || (which === 'Home' && !panel.bLate)) return;
    const bNew = game.mgrDiDi.getTotalOrderNum() < KNOWS_HOW;
    if (car.curSpeed === 0) {
      const before = this.stood;
      this.stood += dt;
      if (before >= STANDS || this.stood < STANDS) return;
      if (this.isNearly(goal)) panel.tellAt(panel.nodeAcceleratorPedal, '还差一点，停进蓝框里才算到');
      else if (bNew) this.once(panel.nodeAcceleratorPedal, '按住油门，车就走');
      return;
    }
    this.stood = 0;
    if (bNew && !isAt(goal, car.body)) this.tellTurn(goal);
    if (bNew && !car.bActiveAccelerate && !car.bBrakes && car.speedPerHour > ROLLS)
      this.once(panel.nodeBrakePedal, '松开油门，到了红灯和蓝框，车自己停。踩着油门它不停！');
  }
  /** A foot on the gas takes him past every light. */
  private warn(): void {
    const { runsRed } = this.foot;
    if (runsRed && runsRed !== this.warnedOf) this.panel.tellAt(this.panel.nodeAcceleratorPedal, '前面红灯！松开油门，车自己停');
    // Behind the next light this one counts again.
    if (runsRed || this.panel.car.curSpeed === 0) this.warnedOf = runsRed;
  }
  /** Before the first corners: which way, and how. */
  private tellTurn(goal: Node): void {
    const { panel } = this;
    const { body, turnSingleState } = panel.car;
    // He has pressed a key already.
    if (turnSingleState !== 'none') return;
    const way = wayTo(body, goal);
    if (leadsBack(way, body))
      this.once(panel.nodeSteeringWheel, panel.bKeys ? '该往回走：按一下A键，车就掉头' : '该往回走：方向盘往左打一把，车就掉头');
    // While he turns, no corner is near yet.
    const along = alongStreet(body);
    const to = nextTurn(way, body);
    if (to === null || Math.abs(turnTo(along, body.angle)) > STRAIGHT) return;
    const [side, key] = turnTo(along, to) > 0 ? ['左', 'A'] : ['右', 'D'];
    this.once(panel.nodeSteeringWheel, panel.bKeys ? `前面路口往${side}：现在就按一下${key}键` : `前面路口往${side}：现在就把方向盘往${side}打一把`);
  }
  private isNearly({ x, y }: Node): boolean {
    const { body } = this.panel.car;
    return Math.abs(y - body.y) < 2 * HALF && Math.abs(x - body.x) > BAY / 2 && Math.abs(x - body.x) < NEARLY;
  }
  private once(part: Node, says: string): void {
    if (this.reads > 0 || this.said.has(says)) return;
    this.said.add(says);
    this.reads = READS;
    this.panel.tellAt(part, says, part === this.panel.nodeSteeringWheel ? ON_WHEEL : undefined);
  }
}
