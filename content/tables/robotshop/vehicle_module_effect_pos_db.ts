/*
 * Works out where a module's effect is drawn on each vehicle, with one row for every pair of
 * vehicle and effect type. Each vehicle has three places, and the effect type decides which one is
 * used.
 */
import { rows } from '@/cfg';
import { MODULE_EFFECT_TYPE as Does } from '@/game/robotshop/rows';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';

type Point = [x: number, y: number];
/** Places for modules on a skateboard: behind the rider, in front of them, and where something can hang. */
const BOARD: [Point, Point, Point] = [
  [66, 34],
  [-68, 36],
  [-46, 66],
];
/**
 * The position in this list goes into the row ids, so a vehicle put in the middle shifts the ids
 * of those after it.
 */
const places: [itemId: number, [behind: Point, before: Point, hung: Point]][] = [
  [
    Item.ITEM_ID_BICYCLE,
    [
      [72, 92],
      [-84, 84],
      [-52, 124],
    ],
  ],
  [
    Item.ITEM_ID_PHC,
    [
      [44, 36],
      [-50, 40],
      [-46, 92],
    ],
  ],
  [Item.ITEM_ID_SKATE, BOARD],
  [
    VEHICLE_ID.YGBC,
    [
      [168, 118],
      [-84, 84],
      [92, 118],
    ],
  ],
  [VEHICLE_ID.XIGUA_HUABAN, BOARD],
  [VEHICLE_ID.WUSHI_HUABAN, BOARD],
  [
    Item.ITEM_ID_DPC,
    [
      [88, 92],
      [-92, 70],
      [-70, 124],
    ],
  ],
];
const { ADD_ROLE_MOVE_SPEED, AUTOMATIC_COLLECT_FECES, AUTOMATIC_COLLECT_GARBAGE, AUTOMATIC_COLLECT_ORE } = Does;
/**
 * Typed as plain numbers so that `includes` accepts any effect value.
 */
const front: readonly number[] = [AUTOMATIC_COLLECT_FECES, AUTOMATIC_COLLECT_GARBAGE, AUTOMATIC_COLLECT_ORE];

export default rows(
  'vehicle_module_effect_pos_db',
  'common',
  places.flatMap(([itemId, [behind, before, hung]], i) =>
    Object.values(Does).map((effectValue) => {
      // Speed sits behind the rider, collectors in front, and whatever is left hangs.
      const pos = effectValue === ADD_ROLE_MOVE_SPEED ? behind : front.includes(effectValue) ? before : hung;
      // Puffs of air come out at the back of the module.
      const pos2: Point = [pos[0] + 40, pos[1]];
      // The second vehicle with effect 3 gets id 23. Ids stay distinct as long as effect values
      // are below 10.
      return { id: 10 * (i + 1) + effectValue, itemId, effectValue, pos, pos2 };
    }),
  ),
);
