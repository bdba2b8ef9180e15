import { Camera } from '@/engine/camera';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { Skeleton } from '@/engine/skeleton';
import { cover, fill, name, picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { carrierBody } from '@/world/carrying/carrierBody';
import { at, wallIn } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { StageCamera } from '@/world/stage/StageCamera';
import { mark, thought } from '@/world/stage/thought';
import { PlateEater } from './PlateEater';
import { PlateGameCtl } from './PlateGameCtl';
import { PlateHDoor } from './PlateHDoor';
import { PlateKitchen } from './PlateKitchen';
import { PlateRecycleDish } from './PlateRecycleDish';
import { PlateRobot } from './PlateRobot';
import { FULL, PlateRole } from './PlateRole';
import { PlateTable } from './PlateTable';
import { WishBubble } from './WishBubble';

/** Scales of the figures. The waiter is nearer to the camera than the guests. */
const WAITER = 0.47;
const GUEST = 0.4;
/** Width of the floor that every screen shows, so that no guest calls from outside of it. */
const SEEN = 1140;
/** Height of the floor in the middle of the screen: then the clock hangs over the cooks, and the last tables stand between the thumbs. */
const LEVEL = -36;
/** The part of the floor on which people can walk. It ends behind the last tables, because their orders hang before them. */
const ROOM = { left: -556, right: 556, top: 56, bottom: -272 };
const MIDDLE = 15;
/** The feet of the tables, the nearest to the door first, so that guests sit down soon. */
const TABLES = [
  [-275, -20],
  [-275, -262],
  [MIDDLE, -20],
  [MIDDLE, -262],
  [305, -20],
  [305, -262],
] as const;
/** Height of the aisle between the rows. `BELOW_ORDERS`: where the waiter stops in it for a table of each row, low enough to cover no orders. */
const AISLE = -152;
const BELOW_ORDERS = { upper: -186, lower: -240 };
/** Mud that the flood has left, until the restaurant is rebuilt. */
const MUD = [
  [-430, -170],
  [170, -120],
] as const;
const QUEUE = [
  [-398, 28],
  [-434, 40],
  [-470, 28],
  [-506, 40],
  [-542, 28],
  [-578, 40],
] as const;
/** The area of the queue. The waiter can't enter it, because the guests would hide them. */
const QUEUED = { x: -442, y: 56, width: 280, height: 80 };
/** Order of drawing for flat things, and for the belt with its plates, behind which nobody can stand. */
const LAYER = { ground: -10_001, belt: -10_000 };
/**
 * An order hangs at the foot of its table, where it covers neither faces nor plates and can be read from the belt. `before`: added to the order of
 * drawing; a waiter who passes is drawn over it.
 */
const WISH = { above: -4, before: 10 };
/** Design units by which the orders at both ends of the last row hang nearer to the middle, because the thumbs lie beside them. */
const ASIDE = 20;
/** Order of drawing for words: over everybody. */
const WORDS = 1000;
/**
 * Size of the area from which a table is served. Between two tables the waiter serves both, and in the aisle both rows; at the belt they only load.
 */
const BESIDE = { width: 360, height: 200 };

/** The area along the whole belt in which the cooks take used plates. `SINK`: where they throw them. */
const HATCH = { x: 80, y: 30, width: 800, height: 90 };
const SINK = { x: 55, y: 196 };

/** The figures of the guests, in the order of their ids. */
const GUESTS = [
  ...['p1', 'p2', 'p3', 'p4', 'p6', 'p7', 'p8', 'p9', 'p10', 'p11'],
  ...['p12', 'p13', 'p15', 'p16', 'p17', 'p18', 'p19', 'p20', 'p21'],
  'BigEater',
];

/** Draws a thing on the floor. `foot`: design units from the lower edge of its picture to the point on which it stands. */
function stand(parent: Node, which: string, x: number, y: number, foot = 10): Node {
  const node = at(parent, x, y, -y);
  const drawn = node.addChild(picture(`game/restaurant/${which}`));
  drawn.y = drawn.height / 2 - foot;
  return node;
}
function figure(parent: Node, scale: number): Skeleton {
  const node = parent.addChild(new Node());
  node.scale = scale;
  return node.addComponent(Skeleton);
}

/** Builds the sign that used plates must be taken away before guests sit down. */
function usedPlates(node: Node): Node {
  cover(node, 'speech');
  node.addChild(picture('game/restaurant/dish0', { width: 40, height: 31 }));
  node.addChild(words('收了才坐人', 'label', { color: color.tomatoDark }).node);
  fill(node, 'row', [], { gap: 2, padding: { left: 8, right: 12, top: 4, bottom: 8 } });
  node.active = false;
  return node;
}

/** Builds the sign on a table that opens with a later title. */
function keptTable(node: Node): Pick<PlateTable, 'nodeKept' | 'labelKept'> {
  cover(node, 'speech');
  const { node: says, label } = words('', 'label');
  node.addChild(says);
  fill(node, 'row', [], { padding: { left: 12, right: 12, top: 4, bottom: 8 } });
  return { nodeKept: node, labelKept: label };
}

function buildTable(ground: Node, x: number, y: number): PlateTable {
  // The guests sit one unit behind the table.
  const [left, right] = [at(ground, x - 62, y + 1), at(ground, x + 62, y + 1)];
  for (const seat of [left, right]) stand(ground, 'stool', seat.x, seat.y, 4).zIndex = -seat.y - 1;
  const node = stand(ground, 'table', x, y);
  Object.assign(node.addComponent(BoxCollider), { solid: true, friction: 0, size: { width: 70, height: 6 } });
  const signs = () => at(ground, y > AISLE ? x : x + ASIDE * Math.sign(MIDDLE - x), y + WISH.above, WISH.before - y);
  const place = (dx: number, dy: number) => {
    const spot = at(node, dx, dy, 1);
    spot.scale = 0.8;
    return spot;
  };
  return Object.assign(node.addComponent(PlateTable), {
    nodeSeat1: left,
    nodeSeat2: right,
    nodeDishP1: place(-24, 40),
    nodeDishP2: place(24, 40),
    nodeDishEmptyP: place(0, 34),
    nodeArea: at(ground, x, y > AISLE ? AISLE + 58 : AISLE - 58).setContentSize(BESIDE.width, BESIDE.height),
    nodeAisle: at(ground, x, BELOW_ORDERS[y > AISLE ? 'upper' : 'lower']),
    // Beside the order, which is wider than the table.
    nodeRobotPoint: at(ground, x + 96, y - 8),
    nodeCoinFly: at(ground, x, y + 50, WORDS),
    bubble: new WishBubble(signs()),
    nodeUsed: usedPlates(signs()),
    ...keptTable(signs()),
    speaking: Object.assign(at(ground, x, y, WORDS).addComponent(Speaking), { head: y > AISLE ? 150 : 126 }),
  });
}

/** The bin stands in a corner that the waiter doesn't have to pass, so that good dishes aren't thrown away by accident. */
function buildBin(ground: Node): PlateRecycleDish {
  const node = stand(ground, 'slops', 526, -170);
  return Object.assign(node.addComponent(PlateRecycleDish), {
    nodeArea: at(ground, node.x, node.y).setContentSize(120, 120),
    nodePoint: at(node, 0, 56, 1),
    warning: thought(at(ground, node.x - 30, node.y, WORDS), 100, '', { color: color.tomatoDark }),
  });
}
function buildSink(ground: Node): PlateRecycleDish {
  const nodeArea = at(ground, HATCH.x, HATCH.y).setContentSize(HATCH.width, HATCH.height);
  return Object.assign(nodeArea.addComponent(PlateRecycleDish), { nodeArea, nodePoint: at(ground, SINK.x, SINK.y, LAYER.belt) });
}

function buildWaiter(ground: Node): PlateRole {
  const node = at(ground, -130, AISLE);
  const role = node.addComponent(PlateRole);
  const ring = node.addChild(picture('map/roleRing'), -2);
  ring.scale = 1.3;
  role.roleSkeletonBack = figure(node, WAITER);
  role.dishLeftRoot = at(node, 0, 0, 1);
  role.dishRightRoot = at(node, 0, 0, 1);
  carrierBody(role, FULL);
  return role;
}

/** Builds the guest with that id; null if there is none. */
export function buildEater(ground: Node, eaterId: number): PlateEater | null {
  const look = GUESTS[eaterId - 1];
  if (!look) return null;
  const node = at(ground, 0, 0);
  const eater = node.addComponent(PlateEater);
  eater.spine = figure(node, GUEST);
  eater.spine.load(`spine/${look}`);
  eater.speaking = node.addComponent(Speaking);
  eater.speaking.head = 106;
  const sign = (icon: string) => {
    const mark = node.addChild(picture(`icon/${icon}`, { width: 22, height: 22 }), 1).setPosition(0, 96);
    mark.active = false;
    return mark;
  };
  eater._nodeRed = sign('anger-symbol');
  eater._nodeGreen = sign('food');
  return eater;
}

/** The room with everything that stands in it, and the shift that runs there. */
export const restaurantFloor: Piece<{ nodeScript: Node }> = piece(() => {
  const root = new Node().setContentSize(1024, 576);
  const ground = root.addChild(new Node('floor').setContentSize(1400, 900));
  wallIn(ground, ROOM);
  Object.assign(at(ground, QUEUED.x, QUEUED.y).addComponent(BoxCollider), { solid: true, friction: 0, size: QUEUED });
  ground.addChild(picture('game/restaurant/ground'), LAYER.ground);

  const ctl = root.addComponent(PlateGameCtl);
  ctl.nodeRoot = ground;
  ctl.nodeMud = ground.addChild(new Node('mud'), LAYER.belt);
  for (const [x, y] of MUD) ctl.nodeMud.addChild(picture('game/flood/patch')).setPosition(x, y);
  const nodeAlarm = ground.addChild(picture('game/restaurant/alarm'), LAYER.ground).setPosition(75, 103);
  nodeAlarm.active = false;
  ctl.kitchen = Object.assign(ground.addComponent(PlateKitchen), {
    nodeAlarm,
    nodeMoveParent: at(ground, 0, 0, LAYER.belt),
    nodeMoveBegin: at(ground, -290, 116),
    nodeMoveEnd: at(ground, 440, 116),
  });
  ctl.tables = TABLES.map(([x, y]) => buildTable(ground, x, y));
  ctl.recycleDishes = [buildBin(ground)];
  ctl.dishSinkes = [buildSink(ground)];

  ctl.cook = Object.assign(at(ground, -104, 138, WORDS).addComponent(Speaking), { head: 0, beside: 50 });

  const line = at(ground, 0, 0);
  for (const [x, y] of QUEUE) at(line, x, y);
  ctl.door = Object.assign(ground.addComponent(PlateHDoor), { nodeWaitLineRoot: line, nodeBorn: at(ground, -490, 84) });

  const robot = stand(ground, 'robot', 520, 20);
  ctl.robot = Object.assign(robot.addComponent(PlateRobot), { nodeEmpty: at(robot, 0, 40, 1), nodeSleeps: mark(robot, 'zZ', color.paper, 124) });
  ctl.player = buildWaiter(ground);

  const eye = root.addChild(new Node('camera'));
  eye.addComponent(Camera).content = ground;
  Object.assign(eye.addComponent(StageCamera), {
    map: at(ground, 0, 0).setContentSize(SEEN, ground.height),
    target: ctl.player.node,
    level: LEVEL,
    bWhole: true,
  });
  return name(root, 'nodeScript', root);
});
