import { rows } from '@/cfg';
import type { VehicleRow } from '@/game/town/rows';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const SCREW = 104003201;
const GEAR = 104003202;
const CHAIN = 104003203;
const OLD_WHEEL = 104003207;

interface Vehicle {
  item: number;
  desc: string;
  fragments: number[];
  modules: number;
  /** Animations of the rider, moving and standing, and the vehicle's name in the figures `vehicleBack` and `vehicleFront`. */
  ridden: [move: string, idle: string, look: string];
  /** Map units a second at each level. */
  speeds: number[];
  rearSeat?: VehicleRow['rearSeat'];
}

// On foot it is 160. So the bicycle saves the player two minutes of five, and the e-bike three.
const vehicles: Vehicle[] = [
  {
    item: Item.ITEM_ID_BICYCLE,
    desc: '链条会响，风会笑。',
    fragments: [],
    modules: 2,
    ridden: ['ride', 'rideIdle', 'bike'],
    speeds: [270, 280, 290, 300, 310],
    rearSeat: [22, 13],
  },
  {
    item: Item.ITEM_ID_PHC,
    desc: '站着就到了。',
    fragments: [Item.ITEM_ID_PHC_FRAGMENT1, Item.ITEM_ID_PHC_FRAGMENT2, Item.ITEM_ID_PHC_FRAGMENT3, Item.ITEM_ID_PHC_FRAGMENT4],
    modules: 2,
    ridden: ['scoot', 'scootIdle', 'balance'],
    speeds: [290, 302, 314, 327, 340],
  },
  {
    item: Item.ITEM_ID_SKATE,
    desc: '帅是帅，得会停。',
    fragments: [Item.ITEM_ID_SKATE_FRAGMENT1, Item.ITEM_ID_SKATE_FRAGMENT2, Item.ITEM_ID_SKATE_FRAGMENT3, Item.ITEM_ID_SKATE_FRAGMENT4],
    modules: 2,
    ridden: ['skate', 'skateIdle', 'skate'],
    speeds: [290, 302, 314, 327, 340],
  },
  {
    item: VEHICLE_ID.YGBC,
    desc: '蹬得越久越快，就怕红灯。',
    fragments: [],
    modules: 2,
    ridden: ['ride', 'rideIdle', 'zxz'],
    speeds: [330, 342, 354, 367, 380],
  },
  {
    item: VEHICLE_ID.XIGUA_HUABAN,
    desc: '夏天踩着它，脚底都是甜的。',
    fragments: [],
    modules: 2,
    ridden: ['skate', 'skateIdle', 'melonSkate'],
    speeds: [290, 302, 314, 327, 340],
  },
  {
    item: VEHICLE_ID.WUSHI_HUABAN,
    desc: '锣鼓没响，它先到了。',
    fragments: [],
    modules: 2,
    ridden: ['skate', 'skateIdle', 'lionSkate'],
    speeds: [300, 312, 324, 337, 350],
  },
  {
    item: Item.ITEM_ID_DPC,
    desc: '后座能带一个人，或者六箱水果。',
    fragments: [Item.ITEM_ID_DPC_FRAGMENT1, Item.ITEM_ID_DPC_FRAGMENT2, Item.ITEM_ID_DPC_FRAGMENT3, Item.ITEM_ID_DPC_FRAGMENT4],
    modules: 3,
    ridden: ['drive', 'drive', 'scooter'],
    speeds: [380, 392, 404, 417, 430],
    rearSeat: [20, 13],
  },
];

const level = (
  { item, desc, fragments, modules, ridden: [move, idle, look], rearSeat }: Vehicle,
  speed: number,
  i: number,
): Omit<VehicleRow, 'id'> => ({
  itemId: item,
  // Map units to ride before each next level: once across the city, three times, six, ten. That is a week of riding to work for each.
  distance: [15, 45, 90, 150, 0][i]! * 1000,
  upNeedItems: [
    [SCREW, 4 + 4 * i],
    [GEAR, 1 + i],
    [CHAIN, 1 + i],
  ],
  speed,
  speedDesc: `最高速度 ${speed}`,
  desc,
  fragmentIds: fragments,
  repairCost: [
    [Item.ITEM_ID_GOLD, 120],
    [OLD_WHEEL, 1],
  ],
  moduleSlotAmount: modules,
  unlockNeedMonry: 300,
  roleMoveAnim: move,
  roleIdleAnim: idle,
  roleMoveAnimDelivery: move,
  roleMoveAnimSecurity: move,
  roleMoveAnimLoveLeaflet: move,
  backMoveAnim: `${look}_walk`,
  frontMoveAnim: look === 'scooter' ? 'scooter_walk' : '',
  backIdleAnim: `${look}_idle`,
  frontIdleAnim: look === 'scooter' ? 'scooter_idle' : '',
  playMoveAnimRatio: 1,
  ...(rearSeat && { rearSeat }),
});

export default rows(
  'vehicle_db',
  'common',
  vehicles.flatMap((vehicle, v) => vehicle.speeds.map((speed, i) => ({ id: (v + 1) * 10 + i + 1, ...level(vehicle, speed, i) }))),
);
