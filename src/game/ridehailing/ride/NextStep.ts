import { lookTo } from '@/world/driving/pose';
import { alongStreet, isAt, LEFT, leadsBack, turnTo, wayTo } from '../streets/lanes';
import type { vDiDiMapDialog } from '../views/vDiDiMapDialog';
import { sayPlace } from './Rides';
import { type Goal, nextTurn } from './RoadArrows';

/** km/h from which on the car is under way. */
const ROLLS = 12;
/** Seconds after which somebody who knows the way is lost all the same. */
const LOST = 3;

const errands: Record<Goal['which'], (place: string) => string> = {
  Start: (place) => `去${place}接人`,
  End: (place) => `送人到${place}`,
  Home: (place) => `想收工：回${place}`,
};
/** On the screen, and the keys that point there. */
const sides = [
  { angle: 0, says: '上', key: 'W', arrow: '↑' },
  { angle: LEFT, says: '左', key: 'A', arrow: '←' },
  { angle: 2 * LEFT, says: '下', key: 'S', arrow: '↓' },
  { angle: -LEFT, says: '右', key: 'D', arrow: '→' },
] as const;
const sideOf = (angle: number) => sides.find((side) => Math.abs(turnTo(side.angle, angle)) < LEFT / 2) ?? sides[0];

/** What comes next. A beginner, and whoever is lost, reads what to press for it; everybody else, what his passengers want of him. */
export class NextStep {
  /** Seconds for which he has stood for nothing, or has driven the wrong way. */
  private lostFor = 0;
  /** The key for where the arrows on the road lead, and whether that is straight on. */
  key = '';
  bStraight = true;

  constructor(private readonly panel: vDiDiMapDialog) {}

  update(dt: number): void {
    const { nodeNextStep, labelErrand, labelStep, rides } = this.panel;
    const { goal } = rides;
    nodeNextStep.active = goal !== null;
    if (!goal) return;
    const [errand, step] = [errands[goal.which](sayPlace(goal.node)), this.tellStep(goal, dt)];
    if (labelErrand.string !== errand) labelErrand.string = errand;
    if (labelStep.string !== step) labelStep.string = step;
  }
  private tellStep({ node }: Goal, dt: number): string {
    const { panel } = this;
    const { car, rides, traffic, bAtRed, bKeys } = panel;
    const { body } = car;
    const way = wayTo(body, node);
    const along = alongStreet(body);
    const bBack = leadsBack(way, body);
    const turn = nextTurn(way, body);
    const { key: letter, arrow, says } = sideOf(bBack ? along + 2 * LEFT : (turn ?? lookTo(way[0]!, way[1]!)));
    const side = turn === null ? null : turnTo(along, turn) > 0 ? 'left' : 'right';
    const bRolls = car.speedPerHour > ROLLS;
    this.key = panel.bArrows ? arrow : letter;
    this.bStraight = !bBack && !side;
    const bWaits = rides.bInCustomerMove || isAt(node, body) || bAtRed;
    this.lostFor = !bWaits && (bBack || !bRolls) ? this.lostFor + dt : 0;
    if (rides.bInCustomerMove) return '客人正在上车';
    if (isAt(node, body)) return '到了，车自己停';
    const { key } = this;
    const bLearns = rides.bLearns || this.lostFor > LOST;
    if (bAtRed) return bKeys && bLearns ? `红灯，按着${key}等` : '红灯，车自己等';
    if (traffic.bHeld && this.bStraight && !panel.foot.bMinds) return bKeys ? `前车慢，再按一下${key}超过去` : '前车慢，再踩一脚超过去';
    if (!bLearns) return rides.wish;
    if (bRolls && side && car.turnSingleState === side) return `好，到路口就往${says}拐`;
    if (bKeys) return `按住${key}，${bBack ? '掉头' : side ? `路口往${says}拐` : `一直往${says}`}`;
    if (bBack) return '踩油门，方向盘打一把';
    if (!bRolls) return '踩住油门';
    return side ? `前面路口，方向盘往${side === 'left' ? '左' : '右'}打` : '顺着箭头，一直开';
  }
}
