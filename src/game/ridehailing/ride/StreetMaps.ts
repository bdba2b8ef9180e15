import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { clamp } from '@/zvframework/tools/data';
import { angle, soluteBinaryLinerEquationGroup } from '@/zvframework/tools/geometry';
import { isWorldLocaInNodeAR } from '@/zvframework/tools/nodes';
import { E_DIDI_ORDER_STATE } from '../mgrDiDi';
import type { Streets } from '../streets/buildStreets';
import { LANDMARKS } from '../streets/plan';
import type { vDiDiMapDialog } from '../views/vDiDiMapDialog';
import type { DiDiOrder } from './order';

const { NOT_RECEIVED, RECEIVED, FINISH } = E_DIDI_ORDER_STATE;
const POINTER = 30;
const HEAD = { size: 26, y: 8 } as const;

/** The markers of one order on the small map. */
interface Marks {
  smallMapStartNode: Node;
  smallMapEndNode: Node;
  smallMapStartNodePointer: Node;
  smallMapEndNodePointer: Node;
}

/** The small map, which follows the car, and the large one, during which the car stands still. */
export class StreetMaps {
  private readonly marks = new Map<DiDiOrder, Marks>();
  /** Markers of the large map, while it is open. */
  private startEndNodes: Node[] = [];
  private readonly onSmall: (point: Point) => Point;
  private readonly onBig: (point: Point) => Point;

  constructor(
    private readonly panel: vDiDiMapDialog,
    private readonly streets: Streets,
  ) {
    panel.nodeMap.active = false;
    panel.nodeSmallView.clip = panel.nodeSmallView.localBounds;
    this.onSmall = this.projection([panel.nodeSmallUniversity, panel.nodeSmallCarRent]);
    this.onBig = this.projection([panel.nodeUniversity, panel.nodeCarRent]);
  }

  /** Returns a function from the streets onto a map. Two places that are known on both define it. */
  private projection(landmarks: readonly [Node, Node]): (point: Point) => Point {
    const [from, to] = LANDMARKS.map((name) => this.streets.structure.getChildByName(name)!) as [Node, Node];
    const solve = (axis: 'x' | 'y') => {
      const line = { x: 0, y: 1 };
      soluteBinaryLinerEquationGroup(1, from[axis], landmarks[0][axis], 1, to[axis], landmarks[1][axis], line);
      return (value: number) => line.x + line.y * value;
    };
    const [x, y] = [solve('x'), solve('y')];
    return (point) => ({ x: x(point.x), y: y(point.y) });
  }

  private pin(which: 'pinStart' | 'pinEnd', { customerId }: DiDiOrder, parent: Node, { x, y }: Point): Node {
    const pin = parent.addChild(new Node(which)).setPosition(x, y);
    pin.addChild(picture(`game/didi/${which}`)).y = 27;
    const { customerHeader } = cfg.get_didi_customer_db(customerId)!;
    if (customerHeader) pin.addChild(picture(customerHeader, { width: HEAD.size, height: HEAD.size })).y = 27 + HEAD.y;
    return pin;
  }

  // ——— small map

  updateSmallMap(orders: readonly DiDiOrder[]): void {
    const { panel } = this;
    const car = this.onSmall(panel.car.body);
    panel.nodeSmallPoint.setPosition(car.x, car.y);
    this.setMapPos(car.x, car.y);
    for (const order of orders) {
      if (!this.marks.has(order) && order.orderState !== FINISH) this.marks.set(order, this.mark(order));
      const marks = this.marks.get(order);
      if (!marks) continue;
      const bWaits = order.orderState === NOT_RECEIVED;
      const bRides = order.orderState === RECEIVED;
      marks.smallMapStartNode.active = bWaits;
      marks.smallMapEndNode.active = bWaits || bRides;
      this.aim(marks.smallMapStartNodePointer, bWaits, order.startNode, marks.smallMapStartNode);
      this.aim(marks.smallMapEndNodePointer, bRides, order.endNode, marks.smallMapEndNode);
      if (bWaits || bRides) continue;
      for (const node of Object.values(marks) as Node[]) node.destroy();
      this.marks.delete(order);
    }
  }
  private mark(order: DiDiOrder): Marks {
    const { nodeSmallRoot, nodeSmallView } = this.panel;
    const small = (which: 'pinStart' | 'pinEnd', at: Node) => {
      const pin = this.pin(which, order, nodeSmallRoot, this.onSmall(at));
      pin.scale = 0.66;
      return pin;
    };
    return {
      smallMapEndNode: small('pinEnd', order.endNode),
      smallMapStartNode: small('pinStart', order.startNode),
      smallMapStartNodePointer: nodeSmallView.addChild(picture('game/didi/pointerStart')),
      smallMapEndNodePointer: nodeSmallView.addChild(picture('game/didi/pointerEnd')),
    };
  }
  /** Puts a pointer on the edge of the small map, towards a place beyond it. */
  private aim(pointer: Node, bWanted: boolean, target: Node, marker: Node): void {
    const { nodeSmallView: view, car } = this.panel;
    pointer.active = bWanted && !isWorldLocaInNodeAR(view, marker.toWorld());
    if (!pointer.active) return;
    const { x, y } = car.body;
    const [dx, dy] = [target.x - x, target.y - y];
    pointer.angle = angle(x, y, target.x, target.y);
    const [halfWidth, halfHeight] = [(view.width - POINTER) / 2, (view.height - POINTER) / 2];
    if (Math.abs(dy) * view.width < Math.abs(dx) * view.height) pointer.setPosition(Math.sign(dx) * halfWidth, (Math.sign(dx) * halfWidth * dy) / dx);
    else pointer.setPosition((Math.sign(dy) * halfHeight * dx) / (dy || 1), Math.sign(dy) * halfHeight);
  }
  /** Scrolls the small map so that this point is in the middle, as far as its paper reaches. */
  private setMapPos(x: number, y: number): void {
    const { nodeSmallRoot: root, nodeSmallView: view } = this.panel;
    const [mostX, mostY] = [(root.width - view.width) / 2, (root.height - view.height) / 2];
    root.setPosition(-clamp(x, -mostX, mostX), -clamp(y, -mostY, mostY));
  }

  // ——— large map

  /** Opens the large map with these orders. */
  showMap(orders: readonly DiDiOrder[]): void {
    const { panel } = this;
    panel.nodeMap.active = true;
    const car = this.onBig(panel.car.body);
    panel.nodePoint.setPosition(car.x, car.y);
    for (const order of orders) {
      if (order.orderState === FINISH) continue;
      this.startEndNodes.push(this.pin('pinEnd', order, panel.nodeRoot, this.onBig(order.endNode)));
      if (order.orderState === NOT_RECEIVED) this.startEndNodes.push(this.pin('pinStart', order, panel.nodeRoot, this.onBig(order.startNode)));
    }
  }
  closeMap(): void {
    this.panel.nodeMap.active = false;
    for (const node of this.startEndNodes) node.destroy();
    this.startEndNodes = [];
  }
}
