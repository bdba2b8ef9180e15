import { GROUPS, goods } from '#content/goods/goods';
import type {
  Cells,
  Cost,
  ManorBuildingLevelRow,
  ManorBuildingRow,
  ManorCoreRow,
  ManorCoreTechnologyItemRow,
  ManorDecorateRow,
  ManorHouseRow,
} from '@/game/manor/rows';
import { ornaments } from './district';

/** Conditions: the family lives on its own land, or not yet. */
export const [ON_OWN_LAND, NOT_YET_THERE] = ['PLOTTASK(19028500)>2', 'PLOTTASK(19028500)<3'] as const;

export const [STATUE, BRICK_TABLE] = [10_002_800, 10_002_802];
const [COIN, SHOVEL, GLOVES] = [115_000_002, 115_000_003, 115_000_004];
const [EGG, SCALLION, MUSHROOM, HONEY, LOTUS] = [1002, 1004, 5019, 104_003_408, 104_002_005];
const [WOOD, GOOD_WOOD, BRICK, PLANKS, PAINT, GLASS, PIPE, CEMENT, TILE] = [
  10_200, 10_201, 104_003_301, 104_003_302, 104_003_304, 104_003_305, 104_003_307, 104_003_308, 104_003_309,
];
const building = (number: number): number => 115_003_000 + number;
const decorate = (number: number): number => 115_003_100 + number;
const house = (number: number): number => 115_003_200 + number;
const core = (number: number): number => 115_003_300 + number;
export const [DINING_TABLE, RED_ROOF] = [decorate(10), house(10)];
const [RINGS, DEW, EMBER] = [core(10), core(20), core(30)];

/** Kinds of buildings, in the order of the strip beside the drawer. */
export const THEMES = { animals: 1, plants: 2, craft: 3 } as const;
export const WORKSHOP = '家园核心工坊';
const own = { itemType: Math.floor(GROUPS.building.id / 10), attributionType: GROUPS.building.id, access: WORKSHOP } as const;

/** Returns the story at the door of a building. The words stand in `series/manor.ts`. */
export const storyOf = (buildingId: number): number => 315_103_100 + 10 * (buildingId % 100);
export const [LOOK_AT, STAND_BY] = [515_103_110, 515_103_120];

/** Products of a building. `hours`: real hours for one piece, at each level. `store`: most pieces that wait until the player takes them. */
interface Makes {
  item: number;
  hours: readonly number[];
  store: readonly number[];
}
type Building = readonly [
  id: number,
  name: string,
  look: string,
  theme: keyof typeof THEMES,
  size: Cells,
  prosperous: number,
  max: number,
  desc: string,
  makes: Makes | null,
];
const makes = (item: number, hours: readonly number[], store: readonly number[]): Makes => ({ item, hours, store });

/** Things that the player gets once, through the story. The workshop can't make them. */
const fromTheFirstDays = new Set([BRICK_TABLE, STATUE, DINING_TABLE]);
const FIRST_DAYS = '自家地上的头几天';

/** Buildings of the manor. What they make helps in the kitchen and at work, but nothing earns as much as an hour of work. */
export const buildings: readonly Building[] = [
  [building(10), '鸡窝', 'coop', 'animals', [2, 2], 8, 2, '母鸡每天点名，公鸡每天迟到。', makes(EGG, [4, 3, 2], [6, 9, 12])],
  [building(20), '小葱圃', 'onions', 'plants', [2, 1], 5, 2, '炒什么都差它一把，它都知道。', makes(SCALLION, [3, 2.5, 2], [6, 9, 12])],
  [building(30), '蘑菇木', 'mushroomLog', 'plants', [2, 1], 5, 2, '下过雨它就撑伞，没下雨它也撑。', makes(MUSHROOM, [3, 2.5, 2], [6, 9, 12])],
  [building(40), '柴垛', 'woodpile', 'craft', [2, 1], 4, 2, '树搬家的时候落下的，让你替它收着。', makes(WOOD, [3, 2.5, 2], [8, 10, 12])],
  [building(50), '荷花池', 'lotusPond', 'plants', [3, 2], 14, 1, '青蛙坐在荷叶上，当自己是一盆花。', makes(LOTUS, [4, 3, 2.5], [6, 8, 10])],
  [building(60), '双拼蜂箱', 'hives', 'animals', [2, 1], 8, 2, '黄的一箱，蓝的一箱，蜜蜂从不走错门。', makes(HONEY, [4, 3.5, 3], [6, 7, 8])],
  [building(70), '铲子棚', 'toolShed', 'craft', [2, 2], 7, 1, '借出去一把，回来一把半，邻居都很客气。', makes(SHOVEL, [12, 9, 6], [2, 3, 4])],
  [BRICK_TABLE, '搬砖桌', 'brickTable', 'craft', [3, 2], 12, 1, '桌腿是你第一天搬的砖。它们记得你。', makes(GLOVES, [4, 3, 2], [6, 9, 12])],
  [STATUE, '打工人雕像', 'statue', 'craft', [2, 2], 20, 1, '他举着一块砖，已经不累了。', null],
];
export const buildingRows: ManorBuildingRow[] = buildings.map(([id, name, look, theme, size, prosperous, max, desc, made]) => ({
  id,
  name,
  icon: `icon/manor-${look}`,
  desc,
  img: `game/manor/${look}`,
  prefab: `ManorBuilding_${look}`,
  size,
  theme: THEMES[theme],
  prosperous,
  max,
  bCanUpgrade: made !== null,
  ...(made && { produceId: made.item }),
  storyID: storyOf(id),
  optionIds: [made ? LOOK_AT : STAND_BY],
  ...own,
  ...(fromTheFirstDays.has(id) && { access: FIRST_DAYS }),
}));
/** Material for the second and the third level. */
const improvements: readonly (readonly Cost[])[] = [
  [
    [WOOD, 10],
    [PLANKS, 6],
  ],
  [
    [GOOD_WOOD, 12],
    [CEMENT, 4],
    [PAINT, 2],
  ],
  [],
];
export const levelRows: ManorBuildingLevelRow[] = buildings.flatMap(([buildingId, , , , , , , , made]) =>
  (made?.hours ?? []).map((produceRate, i) => ({
    id: 10 * buildingId + i + 1,
    buildingId,
    lv: i + 1,
    produceRate,
    storeMax: made!.store[i]!,
    upgradeCost: improvements[i]!,
  })),
);

type Ornament = readonly [id: number, name: string, look: string, type: number, size: Cells, prosperous: number, price: number, des: string];
/** Kinds of decorations, numbered as in the new district. */
const [REST, FUN] = [2, 4];
const homely: readonly Ornament[] = [
  [DINING_TABLE, '露天饭桌', 'diningTable', REST, [2, 2], 10, 160, '一家四口，六个凳子。另外两个给路过的人。'],
  [decorate(20), '晾衣绳', 'washing', REST, [3, 1], 4, 60, '袜子永远单数，风说它没拿。'],
  [decorate(30), '木头秋千', 'swing', FUN, [2, 1], 6, 120, '猫先来的，你排队。'],
  [decorate(40), '稻草人', 'scarecrow', FUN, [1, 1], 4, 50, '鸟不怕他，鸟跟他聊天。'],
];
export const decorateItems = homely.flatMap(([id, name, look, , , , price, des]) =>
  goods('building', fromTheFirstDays.has(id) ? FIRST_DAYS : WORKSHOP, [[id, name, `manor-${look}`, price, des]]),
);
const MAX_OF_A_KIND = 6;
/** Decorations of the manor, and all those of the new district. */
export const decorateRows: ManorDecorateRow[] = [
  ...homely.map(([id, name, look, type, size, prosperous, , des]) => ({
    id,
    name,
    icon: `icon/manor-${look}`,
    des,
    img: `game/manor/${look}`,
    prefab: `ManorDecorate_${look}`,
    size,
    type,
    prosperous,
    max: id === DINING_TABLE ? 1 : MAX_OF_A_KIND,
  })),
  ...ornaments.map(([id, name, look, kind, size, prosperous, , , des]) => ({
    id,
    name,
    icon: `icon/ornament-${look}`,
    des,
    img: `game/district/MapBuildDecorate_${look}`,
    prefab: `ManorDecorate_${look}`,
    size,
    type: { plant: 1, rest: REST, light: 3, fun: FUN }[kind],
    prosperous,
    max: MAX_OF_A_KIND,
  })),
];

/** Looks of the cottage. The player gets the first look together with the key. */
export const houseRows: ManorHouseRow[] = (
  [
    [RED_ROOF, '红瓦小屋', 'red', 1, 10, '屋顶红红的，像刚被人夸过。'],
    [house(20), '青瓦小院', 'grey', 1, 30, '下雨天最好看，所以它老看天。'],
    [house(30), '茅草小屋', 'straw', 2, 30, '一到春天，屋顶就想发芽。'],
    [house(40), '蘑菇小屋', 'mushroom', 2, 60, '不能吃。问过的人都咽了一下。'],
  ] as const
).map(([id, name, look, type, prosperous, desc]) => ({
  ...own,
  access: id === RED_ROOF ? FIRST_DAYS : WORKSHOP,
  desc,
  id,
  name,
  icon: `icon/cottage-${look}`,
  img: `game/manor/house-${look}`,
  type,
  prosperous,
  defaultAmount: 0,
}));

/** Cores for the workshop. Some things can be made only by a player who owns the right core. */
export const coreRows: ManorCoreRow[] = (
  [
    [RINGS, '年轮核心', 'deciduous-tree', '数一圈，过一年。会盖房子的都听它的。'],
    [DEW, '露水核心', 'droplet', '早上五点最亮，爱睡懒觉的人没见过。'],
    [EMBER, '炉火核心', 'fire', '揣在兜里是热的，手艺也是。'],
  ] as const
).map(([id, name, of, desc]) => ({ id, name, icon: `icon/gold-${of}`, desc, ...own }));

/** Tabs of the workshop. */
const [BUILD, PRETTY, HOME, HANDY] = [1, 2, 3, 4];
const made = (id: number, type: number, coreId: number, limitNum: number, ...makeCost: Cost[]): ManorCoreTechnologyItemRow => ({
  id,
  type,
  coreId,
  limitNum,
  makeCost,
});
/** Things that the workshop can make. The material costs at most half a day of work; houses and cores need things that only the manor yields. */
export const workshopRows: ManorCoreTechnologyItemRow[] = [
  made(building(10), BUILD, 0, 2, [PLANKS, 12], [WOOD, 8]),
  made(building(20), BUILD, 0, 2, [PLANKS, 6], [SCALLION, 6]),
  made(building(30), BUILD, 0, 2, [WOOD, 8], [MUSHROOM, 4]),
  made(building(40), BUILD, 0, 2, [WOOD, 15]),
  made(building(50), BUILD, DEW, 1, [CEMENT, 8], [PIPE, 6], [TILE, 10]),
  made(building(60), BUILD, DEW, 2, [PLANKS, 14], [PAINT, 4]),
  made(building(70), BUILD, EMBER, 1, [PLANKS, 20], [PIPE, 8], [PAINT, 3]),
  made(decorate(20), PRETTY, 0, -1, [WOOD, 6]),
  made(decorate(30), PRETTY, 0, -1, [GOOD_WOOD, 8], [PLANKS, 4]),
  made(decorate(40), PRETTY, 0, -1, [WOOD, 4], [PLANKS, 2]),
  made(104_004_030, HOME, 0, -1, [GOOD_WOOD, 14], [PLANKS, 8]),
  made(104_004_037, HOME, 0, -1, [GOOD_WOOD, 10], [PAINT, 2]),
  made(house(20), HOME, RINGS, 1, [COIN, 60], [BRICK, 200], [TILE, 20]),
  made(house(30), HOME, RINGS, 1, [COIN, 60], [WOOD, 40], [GLASS, 2]),
  made(house(40), HOME, RINGS, 1, [COIN, 120], [MUSHROOM, 40], [PAINT, 10]),
  made(SHOVEL, HANDY, 0, -1, [COIN, 5], [WOOD, 2]),
  made(RINGS, HANDY, 0, 1, [COIN, 30], [GOOD_WOOD, 20]),
  made(DEW, HANDY, 0, 1, [COIN, 15], [GLASS, 2]),
  made(EMBER, HANDY, 0, 1, [COIN, 20], [WOOD, 20]),
];
