import { lookTo } from '@/world/driving/pose';
import { alongStreet, isAt, LEFT, leadsBack, turnTo, wayTo } from '../streets/lanes';
import type { vDiDiMapDialog } from '../views/vDiDiMapDialog';
import { sayPlace } from './Rides';
import { type Goal, nextTurn } from './RoadArrows';

/** km/h from which on the car counts as moving. */
const ROLLS = 12;

const errands: Record<Goal['which'], (place: string) => string> = {
  Start: (place) => `去${place}接人`,
  End: (place) => `送人到${place}`,
  Home: (place) => `想收工：回${place}`,
};
/** Directions on the screen, and the keys for them. */
const sides = [
  { angle: 0, says: '上', key: 'W', arrow: '↑' },
  { angle: LEFT, says: '左', key: 'A', arrow: '←' },
  { angle: 2 * LEFT, says: '下', key: 'S', arrow: '↓' },
  { angle: -LEFT, says: '右', key: 'D', arrow: '→' },
] as const;
const sideOf = (angle: number) => sides.find((side) => Math.abs(turnTo(side.angle, angle)) < LEFT / 2) ?? sides[0];

/** Shows the driver's next step and the key for it, and below it how the passengers want to be driven. */
export class NextStep {
  /** `key`: the key for the direction of the arrows on the road. `bStraight`: whether that is straight on. */
  key = '';
  bStraight = true;

  constructor(private readonly panel: vDiDiMapDialog) {}

  update(): void {
    const { nodeNextStep, labelErrand, labelStep, labelWish, rides } = this.panel;
    const { goal } = rides;
    nodeNextStep.active = goal !== null;
    if (!goal) return;
    const [errand, step] = [errands[goal.which](sayPlace(goal.node)), this.tellStep(goal)];
    if (labelErrand.string !== errand) labelErrand.string = errand;
    if (labelStep.string !== step) labelStep.string = step;
    const { wish } = rides;
    labelWish.node.active = wish !== '';
    if (labelWish.string !== wish) labelWish.string = wish;
  }
  private tellStep({ node }: Goal): string {
    const { panel } = this;
    const { car, rides, traffic, bAtRed, bKeys } = panel;
    const { body } = car;
    const way = wayTo(body, node, rides.up);
    const along = alongStreet(body);
    const bBack = leadsBack(way, body);
    const turn = nextTurn(way, body);
    const { key: letter, arrow, says } = sideOf(bBack ? along + 2 * LEFT : (turn ?? lookTo(way[0]!, way[1]!)));
    const side = turn === null ? null : turnTo(along, turn) > 0 ? 'left' : 'right';
    const bRolls = car.speedPerHour > ROLLS;
    this.key = panel.bArrows ? arrow : letter;
    this.bStraight = !bBack && !side;
    if (rides.bInCustomerMove) return '客人正在上车';
    if (isAt(node, body)) return '到了，车自己停';
    const { key } = this;
    if (bAtRed) return bKeys ? `红灯，按着${key}等` : '红灯，车自己等';
    if (traffic.bHeld && this.bStraight && !panel.foot.bMinds) return bKeys ? `前车慢，再按一下${key}超过去` : '前车慢，再踩一脚超过去';
    if (bRolls && side && car.turnSingleState === side) return `好，到路口就往${says}拐`;
    if (bKeys) return `按住${key}，${bBack ? '掉头' : side ? `路口往${says}拐` : `一直往${says}`}`;
    if (bBack) return '踩油门，方向盘打一把';
    if (!bRolls) return '踩住油门';
    return side ? `前面路口，方向盘往${side === 'left' ? '左' : '右'}打` : '顺着箭头，一直开';
  }
}
