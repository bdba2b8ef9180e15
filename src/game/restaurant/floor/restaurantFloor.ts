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
import { thought } from '@/world/stage/thought';
import { PlateEater } from './PlateEater';
import { PlateGameCtl } from './PlateGameCtl';
import { PlateHDoor } from './PlateHDoor';
import { PlateKitchen } from './PlateKitchen';
import { PlateRecycleDish } from './PlateRecycleDish';
import { PlateRobot } from './PlateRobot';
import { FULL, PlateRole } from './PlateRole';
import { PlateTable } from './PlateTable';
import { WishBubble } from './WishBubble';

/** The waiter is nearer to the eye than his guests. */
const WAITER = 0.47;
const GUEST = 0.4;
/** All of the room is on the screen, whatever its shape: nobody calls where the waiter can't see it. */
const SEEN = 1140;
/** The middle of the screen: the clock hangs over the cooks, and the last tables stand between the thumbs. */
const LEVEL = -36;
/** Where feet can go: never before the last tables, whose orders hang there. */
const ROOM = { left: -556, right: 556, top: 56, bottom: -272 };
/** The feet of the tables: the nearest to the door first, so that guests sit down soon. */
const TABLES = [
  [-275, -20],
  [-275, -262],
  [15, -20],
  [15, -262],
  [305, -20],
  [305, -262],
] as const;
/** Between the rows: whoever walks there hides no order and no guest. */
const AISLE = -152;
/** What the river has left on the floor, as long as nobody has put the house in order. */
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
/** What lies flat, and the plates on the belt, which nobody can stand behind. */
const LAYER = { ground: -10_001, belt: -10_000 };
/** Before its table, where it hides neither faces nor plates, and before everybody: a waiter at the belt reads it to know what to load. */
const WISH = { above: -4, layer: 1000 };
/** Where one serves a table from: between two of them both, and from the aisle both rows. Along the belt one only loads. */
const BESIDE = { width: 300, height: 180 };

/** Along the belt, so wide each. */
const HATCH = { at: [-240, -80, 80, 240, 400], width: 160, y: 30, height: 90, mouth: 160 };

/** The looks of the guests, as they are numbered at the door. Two more cook. */
const GUESTS = [
  ...['p1', 'p2', 'p3', 'p4', 'p6', 'p7', 'p8', 'p9', 'p10', 'p11'],
  ...['p12', 'p13', 'p15', 'p16', 'p17', 'p18', 'p19', 'p20', 'p21'],
  'BigEater',
];

/** A picture whose foot stands so far above its lower edge. */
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

/** What has to be done at a table before somebody sits down there. */
function usedPlates(node: Node): Node {
  cover(node, 'speech');
  node.addChild(picture('game/restaurant/dish0', { width: 40, height: 31 }));
  node.addChild(words('收了才坐人', 'label', { color: color.tomatoDark }).node);
  fill(node, 'row', [], { gap: 2, padding: { left: 8, right: 12, top: 4, bottom: 8 } });
  node.active = false;
  return node;
}

function buildTable(ground: Node, x: number, y: number): PlateTable {
  // The guests sit one unit behind the table.
  const [left, right] = [at(ground, x - 62, y + 1), at(ground, x + 62, y + 1)];
  for (const seat of [left, right]) stand(ground, 'stool', seat.x, seat.y, 4).zIndex = -seat.y - 1;
  const node = stand(ground, 'table', x, y);
  Object.assign(node.addComponent(BoxCollider), { solid: true, friction: 0, size: { width: 70, height: 6 } });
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
    nodeArea: at(ground, x, y > AISLE ? AISLE + 68 : AISLE - 68).setContentSize(BESIDE.width, BESIDE.height),
    nodeAisle: at(ground, x, AISLE),
    nodeRobotPoint: at(ground, x + 96, y - 12),
    nodeCoinFly: at(node, 0, 50),
    bubble: new WishBubble(at(ground, x, y + WISH.above, WISH.layer)),
    nodeUsed: usedPlates(at(ground, x, y + WISH.above, WISH.layer)),
    speaking: Object.assign(at(ground, x, y, WISH.layer).addComponent(Speaking), { head: y > AISLE ? 160 : 126 }),
  });
}

interface Area {
  width: number;
  height: number;
  /** How much higher than the thing itself. */
  above?: number;
}
function buildPoint(ground: Node, which: string, x: number, y: number, mouth: number, area: Area): PlateRecycleDish {
  const node = stand(ground, which, x, y);
  return Object.assign(node.addComponent(PlateRecycleDish), {
    nodeArea: at(ground, x, y + (area.above ?? 0)).setContentSize(area.width, area.height),
    nodePoint: at(node, 0, mouth, 1),
  });
}

/** Over the belt the cooks take used plates from whoever comes for more. */
function buildHatch(ground: Node, x: number): PlateRecycleDish {
  const nodeArea = at(ground, x, HATCH.y).setContentSize(HATCH.width, HATCH.height);
  return Object.assign(nodeArea.addComponent(PlateRecycleDish), { nodeArea, nodePoint: at(ground, x, HATCH.mouth, LAYER.belt) });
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

/** A guest of that look, or none when nobody looks like that. */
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
  ground.addChild(picture('game/restaurant/ground'), LAYER.ground);

  const ctl = root.addComponent(PlateGameCtl);
  ctl.nodeRoot = ground;
  // Between the tables, where nobody stops to wipe it up.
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
  // In the corner where nobody has anything else to do: good dishes are not thrown away in passing.
  const bin = buildPoint(ground, 'slops', 526, -170, 56, { width: 120, height: 120 });
  bin.warning = thought(at(ground, bin.node.x - 30, bin.node.y, WISH.layer), 100, '', { color: color.tomatoDark });
  ctl.recycleDishes = [bin];
  ctl.dishSinkes = [buildPoint(ground, 'sink', 510, -40, 60, { width: 200, height: 200 }), ...HATCH.at.map((x) => buildHatch(ground, x))];

  ctl.cook = Object.assign(at(ground, -104, 150, WISH.layer).addComponent(Speaking), { head: 0, beside: 50 });

  const line = at(ground, 0, 0);
  for (const [x, y] of QUEUE) at(line, x, y);
  ctl.door = Object.assign(ground.addComponent(PlateHDoor), { nodeWaitLineRoot: line, nodeBorn: at(ground, -490, 84) });

  const robot = stand(ground, 'robot', 520, 60);
  ctl.robot = Object.assign(robot.addComponent(PlateRobot), { nodeEmpty: at(robot, 0, 40, 1) });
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
