import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';
import { at, wallIn } from '@/world/stage/place';
import type { HouseMovingTaskRow } from '../rows';
import { HouseMovingItem } from './HouseMovingItem';
import type { FloorLight } from './lights';
import { FLAT, flatAt, wallsOfFlat } from './places';

const FLOOR_HIGH = 380;
/** Places for things, counted from the middle of the flat: tall things along the wall, the others in front of it. The door stays free. */
const ALONG_WALL = [-210, 230, -340, 350, -470, 470, -600, 600].map((x) => [x, 14] as const);
const IN_THE_MIDDLE = [
  [-100, -84],
  [150, -92],
  [-250, -104],
  [300, -110],
  [20, -176],
  [-170, -190],
  [200, -196],
  [-410, -116],
  [450, -124],
  [-340, -216],
  [370, -222],
  [560, -196],
  [-540, -204],
] as const;
const HIGH = 80;

/** Puts each thing on the next free place. */
function furnish(items: readonly HouseMovingItem[], { y: middle }: { y: number }): void {
  const free = { wall: [...ALONG_WALL], middle: [...IN_THE_MIDDLE] };
  for (const { node, itemIcon } of items) {
    const [first, other] = itemIcon.height > HIGH ? [free.wall, free.middle] : [free.middle, free.wall];
    const [x, y] = first.shift() ?? other.shift() ?? [0, -130];
    node.setPosition(x, middle + y);
    node.zIndex = Math.round(-node.y);
  }
}

/** Adds a light on the floor that does something when the player steps on it. */
export function light<T extends FloorLight>(parent: Node, type: new () => T, x: number, y: number, width = 84): T {
  const node = parent.addChild(new Node('light').setPosition(x, y));
  const glow = node.addChild(picture('game/moving/spotlight'));
  const component = node.addComponent(type);
  const colliderLight = node.addComponent(BoxCollider);
  colliderLight.size = { width, height: 30 };
  return Object.assign(component, { nodeLight: glow, colliderLight });
}

/** Builds the family's flat with its things and the landing behind it. Returns the wall that hides the landing; null on the first floor. */
export function buildFlat(
  { floor, prefabName, things }: HouseMovingTaskRow,
  area: Node,
  people: Node,
  walls: Node,
): { wall: Node | null; items: HouseMovingItem[] } {
  const { y } = flatAt(floor);
  const [half, edge] = [FLAT.size.height / 2, FLAT.wall];
  area.addChild(picture(`game/moving/${prefabName}Floor`)).y = edge - FLOOR_HIGH / 2;
  if (floor === 1) area.addChild(picture('game/moving/daylight')).y = edge + 100;
  else area.addChild(picture('game/moving/hall')).y = half - 132;
  // Colliders have to be complete before they enter the scene.
  const solid = new Node('flat');
  wallIn(solid, wallsOfFlat(floor));

  const wall = people.addChild(picture(`game/moving/${prefabName}Wall`), Math.round(-y - edge));
  wall.setPosition(0, y + edge + wall.height / 2);
  if (floor === 1) {
    // On the first floor there is no landing to see: the wall goes up to the ceiling.
    const above = area.addChild(picture(`game/moving/${prefabName}Wall`));
    above.setPosition(0, edge + wall.height * 1.5 - 4);
  } else {
    const side = FLAT.size.width / 2 - FLAT.door / 2;
    for (const way of [-1, 1]) {
      const post = at(solid, (way * (FLAT.door + side)) / 2, y + edge + 6);
      Object.assign(post.addComponent(BoxCollider), { solid: true, friction: 0, size: { width: side, height: 10 } });
    }
  }
  walls.addChild(solid);
  const items = things.map((thing) => HouseMovingItem.put(people, thing, 0, y));
  furnish(items, { y });
  return { wall: floor === 1 ? null : wall, items };
}
