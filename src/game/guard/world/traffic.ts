/*
 * Builds the pictures of the cars in code and puts the traffic into the game world. Each kind is
 * registered under a prefab path, and each row of the driver table gives one car and one driver.
 */
import { cfg } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { populate } from '@/world/control/population';
import { DrivingCar } from './DrivingCar';
import { DrivingCarNpc } from './DrivingCarNpc';

/** Distance of the wheels from the middle of the car. */
const WHEELS = [-40, 36] as const;
const SCALE = 0.95;

/** Builds a car of a body, two wheels, and a hidden ticket. */
function build(kind: string): Node {
  const node = new Node(kind);
  node.scale = SCALE;
  node.addChild(picture(`game/traffic/${kind}`)).setPosition(0, 48);
  // The wheels must follow the body and come before the ticket, since `DrivingCar` finds its parts
  // by their index.
  for (const x of WHEELS) node.addChild(picture('game/traffic/wheel', { width: 28, height: 28 })).setPosition(x, 11);
  const ticket = node.addChild(picture('game/traffic/ticket', { width: 30, height: 35 }));
  // The anchor at the lower edge lets the ticket unfold upwards from scaleY 0.
  ticket.setAnchorPoint(0.5, 0).setPosition(-26, 42);
  ticket.scaleY = 0;
  return node;
}
// The loader returns a function and not a node, so that each car can get its own picture.
for (const kind of ['taxi', 'car', 'mini']) assets.register(`game/prefabs/traffic/${kind}`, ASSET.prefab, () => () => build(kind));

populate('game', (world) => {
  for (const { id, name, carPrefab } of Object.values(cfg.get_driven_car_npc_db_map())) {
    // Car and driver share the row's id, which is how the car finds its driver's name. The car
    // comes first because the driver needs it and sets it in its place.
    const car = world.addActor(new DrivingCar(`${name}_车`, id, world.node, carPrefab));
    world.addActor(new DrivingCarNpc(name, id, world.node, car));
  }
});
