import type { Node } from '@/engine/node';
import { aheadAt } from '@/world/driving/pose';
import { game } from '@/zvframework/game';
import { alongStreet, isAt, leadsBack, turnTo, wayTo } from '../streets/lanes';
import { BAY, HALF } from '../streets/plan';
import type { vDiDiMapDialog } from '../views/vDiDiMapDialog';
import { KNOWS_HOW } from './Rides';

/** Seconds for which the car stands before somebody needs to be told. */
const STANDS = 3;
const READS = 4;
/** km/h at which one notices that the car rolls on. */
const ROLLS = 8;
/** How far from the bay somebody still thinks that he is there. */
const NEARLY = 900;
/** What is said about the wheel lies on its rim: beside it one sees where the road goes. */
const ON_RIM = -22;
/** Units before a corner at which one hears of it: from then on a key or the wheel takes it. */
const SOON = { least: 60, most: 600 } as const;
/** Degrees. */
const STRAIGHT = 10;

/** What a driver is told when he needs it, where his hand is. */
export class Advice {
  private stood = 0;
  /** Seconds for which he still reads the last one. */
  private reads = 0;
  private readonly said = new Set<string>();

  constructor(private readonly panel: vDiDiMapDialog) {}

  update(dt: number): void {
    this.reads -= dt;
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
      this.once(panel.nodeBrakePedal, '松开油门，车接着滑。到了红灯和蓝框，它自己会停');
  }
  /** Before the first corners: which way, and how. */
  private tellTurn(goal: Node): void {
    const { panel } = this;
    const { body, turnSingleState } = panel.car;
    // He has pressed a key already.
    if (turnSingleState !== 'none') return;
    const [from, corner, after] = wayTo(body, goal);
    if (!from || !corner) return;
    const ahead = aheadAt(body.angle);
    const far = (corner.x - body.x) * ahead.x + (corner.y - body.y) * ahead.y;
    if (leadsBack([from, corner], body))
      this.once(panel.nodeSteeringWheel, panel.bKeys ? '该往回走：按一下A键，车就掉头' : '该往回走：方向盘往左打一把，车就掉头');
    // While he turns, no corner is near yet.
    const bStraight = Math.abs(turnTo(alongStreet(body), body.angle)) < STRAIGHT;
    if (!after || !bStraight || far < SOON.least || far > SOON.most) return;
    const bLeft = (after.y - corner.y) * ahead.x - (after.x - corner.x) * ahead.y > 0;
    const [side, key] = bLeft ? ['左', 'A'] : ['右', 'D'];
    this.once(
      panel.nodeSteeringWheel,
      panel.bKeys ? `路口往${side}：离它五个车身，按一下${key}键` : `路口往${side}：离它五个车身，方向盘往${side}打一把`,
    );
  }
  private isNearly({ x, y }: Node): boolean {
    const { body } = this.panel.car;
    return Math.abs(y - body.y) < 2 * HALF && Math.abs(x - body.x) > BAY / 2 && Math.abs(x - body.x) < NEARLY;
  }
  private once(part: Node, says: string): void {
    if (this.reads > 0 || this.said.has(says)) return;
    this.said.add(says);
    this.reads = READS;
    this.panel.tellAt(part, says, part === this.panel.nodeSteeringWheel ? ON_RIM : undefined);
  }
}
