import { Node } from '@/engine/node';
import { name, picture } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { at } from '@/world/stage/place';
import { FishingTrip } from './FishingTrip';
import { Lights } from './Lights';
import { BOAT, LINE, SURFACE } from './places';

const SEA = 400;
const HALF = 360;

/** A picture as wide as the sea: one half, and its mirror image. */
function wide(parent: Node, which: string, y: number, zIndex = 0): Node {
  const whole = at(parent, 0, y, zIndex);
  for (const side of [1, -1]) {
    const half = whole.addChild(picture(`game/boat/${which}`));
    half.scaleX = side;
    half.x = side * HALF;
  }
  return whole;
}

/** The sea off 永兴 by night, and the boat on it. */
export const nightSea: Piece<{
  nodeTrip: Node;
  nodeShip: Node;
  nodeCrew: Node;
  nodeWords: Node;
  nodeSurface: Node;
  nodeCloud: Node;
  nodeBingDong: Node;
}> = piece(() => {
  const sea = new Node().setContentSize(1024, 576);
  const water = SURFACE - SEA / 2;
  wide(sea, 'air', SURFACE + 105);
  const cloud = sea.addChild(picture('game/boat/cloud')).setPosition(-240, 222);
  wide(sea, 'lit', water);
  const nodeFishRoot = at(sea, 0, 0);
  const cover = wide(sea, 'night', water).setContentSize(1440, SEA);
  const nodeEyes = at(sea, 0, 0);
  const rims = at(sea, 0, 0);
  const nodeRings = at(sea, 0, SURFACE - 90);
  const ice = wide(sea, 'ice', water);
  ice.active = false;

  const nodeHook = sea.addChild(picture('2d/ui/_common/singleColor', { width: 4, height: LINE.rest }, 'sliced'));
  nodeHook.setAnchorPoint(0.5, 1);
  nodeHook.color = 0xfff6e0;
  const nodeHookHead = at(sea, 0, 0);
  nodeHookHead.addChild(picture('game/boat/hook')).setPosition(-3, -14);

  const ship = at(sea, BOAT.from, BOAT.y);
  const crew = at(ship, 0, 20);
  ship.addChild(picture('game/boat/hull')).setPosition(4, 42);
  // Waves in front of the boat.
  const surface = at(sea, 0, SURFACE - 6);
  for (const side of [1, -1]) surface.addChild(picture('game/boat/surface')).setPosition(side * 400, 0);
  const words = at(sea, 0, 0);

  const lights = Object.assign(sea.addComponent(Lights), { cover, rims });
  Object.assign(sea.addComponent(FishingTrip), { ship, nodeHook, nodeHookHead, nodeFishRoot, nodeEyes, nodeRings, lights });
  for (const [field, node] of Object.entries({
    nodeTrip: sea,
    nodeShip: ship,
    nodeCrew: crew,
    nodeWords: words,
    nodeSurface: surface,
    nodeCloud: cloud,
    nodeBingDong: ice,
  }))
    name(node, field, node);
  return sea;
});
