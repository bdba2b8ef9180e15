/*
 * Builds the fixed frame of the scene and, on request, the stairwell for a given floor. The stage
 * piece creates the layers and registers them under the names in Fields. buildStairs then fills
 * three of those layers: the corridor behind the people, the rails in front of them and the points
 * of the movers' path. It needs the finished stage, since it only adds children to nodes it is
 * given.
 */
import { Camera } from '@/engine/camera';
import { Node } from '@/engine/node';
import { name, picture, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { flat } from '@/kit/words';
import { wallIn } from '@/world/stage/place';
import { doorOfWell, FLAT, FLOORS, type Floor, flatAt, landingAt, STREET, WELL, wellOf } from './places';

/**
 * Gives one field per floor, such as nodeFloor2, matching the names built in the loop below.
 */
type Floors = { [F in Floor as `nodeFloor${F}`]: Node };
type Fields = Floors & {
  nodeRoot: Node;
  nodeRoleRoot: Node;
  nodeCamera: Node;
  nodeWalls: Node;
  nodeOut: Node;
  nodeCorridor: Node;
  nodeCorridorFront: Node;
  nodeWorkerMovePos: Node;
};

const UNDER_ALL = -100;
const OVER_ALL = 10_000;
/** Colour of the stairwell's upper wall. */
const PAINT = 0xf6ecd8;
/** Overlap of neighbouring pictures, which hides the seam. */
const SEAM = 1;
const spot = (title: string, { x, y }: { x: number; y: number }): Node => new Node(title).setPosition(x, y);

/** The empty stage: street, flats and stairwell. The move fills it. */
export const houseMovingStage: Piece<Fields> = piece(() => {
  const screen = new Node().setContentSize(1024, 576);
  const root = screen.addChild(new Node('ground'));
  name(root, 'nodeRoot', root);
  const area = (field: string, x: number, y: number, size: { width: number; height: number }): Node => {
    const node = root.addChild(new Node(field).setPosition(x, y).setContentSize(size.width, size.height), UNDER_ALL);
    return name(node, field, node);
  };
  area('nodeOut', 0, 0, STREET.size);
  for (const floor of FLOORS) {
    const { x, y } = flatAt(floor);
    // Inside this loop the name hides the imported flat function, which buildStairs uses.
    const flat = area(`nodeFloor${floor}`, x, y, FLAT.size);
    flat.addChild(spot('initPosNode', FLAT.enter));
    // The first floor has no nodeStairs.
    if (floor > 1) flat.addChild(spot('nodeStairs', FLAT.stairs));
  }
  const corridor = root.addChild(new Node('corridor'), UNDER_ALL);
  name(corridor, 'nodeCorridor', corridor);

  const people = root.addChild(new Node('people'));
  name(people, 'nodeRoleRoot', people);
  // The front layer lies among the people, because zIndex only orders nodes with the same parent.
  // Its high value keeps the rails above the player and the pieces, which are sorted by their y.
  const front = people.addChild(new Node('front'), OVER_ALL);
  name(front, 'nodeCorridorFront', front);
  // The walls of the street, and later also those of the flat
  const walls = people.addChild(new Node('walls'));
  name(walls, 'nodeWalls', walls);
  wallIn(walls, STREET.walls);
  const path = root.addChild(new Node('path'));
  name(path, 'nodeWorkerMovePos', path);

  const eye = screen.addChild(new Node('camera'));
  eye.addComponent(Camera).content = root;
  name(eye, 'nodeCamera', eye);
  return screen;
});

/** Builds the stairwell from this floor down to the street, and the movers' path through it. */
export function buildStairs(
  floor: number,
  { nodeCorridor, nodeCorridorFront, nodeWorkerMovePos }: Pick<Fields, 'nodeCorridor' | 'nodeCorridorFront' | 'nodeWorkerMovePos'>,
): void {
  // Distance from a landing's height to the middle of its picture, whose upper edge lies
  // WELL.above over the landing.
  const middle = WELL.above - WELL.height / 2;
  const point = (title: string, x: number, y: number) => nodeWorkerMovePos.addChild(spot(title, { x, y: y - 7 }));
  const { x: exit, y: street } = landingAt(1);
  const { x: left, y: bottom, width, height } = wellOf(floor);
  const wall = flat(PAINT, { width, height }).build();
  nodeCorridor.addChild(wall.setPosition(left + width / 2, bottom + height / 2), UNDER_ALL);
  nodeCorridor.addChild(picture('game/moving/exit')).setPosition(exit + WELL.exit / 2, street + middle);
  // The points are added from the street upwards. For floor 3 the order is floor1, foot, edge,
  // floor2, foot, edge, floor3. The names foot and edge repeat, so only the order tells which
  // flight they belong to.
  point('floor1', doorOfWell(1).x, street);
  // On the first floor this adds nothing; the wall, the exit and one point are all there is.
  for (let at = 2; at <= floor; at++) {
    const { x, y } = landingAt(at);
    // The landing ends at edge, where the stairs begin. They lead down to the right and end at
    // foot, one WELL.rise lower.
    const [edge, foot] = [x + WELL.landing, x + WELL.landing + WELL.run];
    // Each higher storey lies behind the one below it, but still in front of the painted wall at
    // −100.
    nodeCorridor.addChild(picture('game/moving/well'), -at).setPosition((x + foot) / 2 + SEAM, y + middle);
    // Goes into the front layer, so people on the stairs pass behind it.
    nodeCorridorFront.addChild(picture('game/moving/rail')).setPosition(edge + WELL.run / 2, y - WELL.rise / 2 + 18);
    const { node: number } = words(String(at), 'bigNumber', { color: 0xe8492f, size: 44 });
    nodeCorridor.addChild(number.setPosition(x + 190, y + 200));
    point('foot', foot, y - WELL.rise);
    point('edge', edge, y);
    point(`floor${at}`, doorOfWell(at).x + 70, y);
  }
}
