/*
 * Builds 祁厂长's lists of wanted materials and works out what each one pays. Prices per piece come
 * from the two shops' cartloads, or from the item itself where no cartload is sold. Each row leads
 * to the next by number, and the first is tied to the story step `FIRST_LIST`.
 */
import { priceOf } from '#content/goods/goods';
import tools from '#content/tables/bag/tools';
import forTown from '#content/tables/cataclysm/building_materials_shop_db';
import cataclysm from '#content/tables/cataclysm/items';
import { FIRST_LIST } from '#content/tables/materials/works.story';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { BuildingMaterialsShopRow, BuildingMaterialsTaskRow } from '@/game/materials/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import yard from './building_materials_shop_db';
import products, { PAGE } from './items';

type Demand = [itemId: number, amount: number];
/**
 * Items by id from three tables; if an id occurs twice, the later table wins. Every demanded item
 * without a cartload price has to be found here.
 */
const things = new Map(
  [...(tools.rows as ItemTemplateRow[]), ...(cataclysm.rows as ItemTemplateRow[]), ...(products.rows as ItemTemplateRow[])].map((row) => [
    row.id,
    row,
  ]),
);
/** 元 for one piece when it is bought by the cartload. */
const loads = new Map(
  ([...yard.rows, ...forTown.rows] as BuildingMaterialsShopRow[]).map(({ itemId: [id, pieces], tradePrice: [, price] }) => [id, price / pieces]),
);
/** 元 added to the reward of each list, because the player has carried or even made its materials. */
const CARRIED = 5;
/**
 * Adds up amount times price per piece. If a cartload of 40 cost 100, a piece would count 2.5 and
 * a demand for 30 pieces 75. An empty list is worth 0.
 */
const worth = (demands: readonly Demand[]): number =>
  demands.reduce((sum, [itemId, amount]) => sum + amount * (loads.get(itemId) ?? priceOf(things.get(itemId)!)), 0);

/**
 * Names and ids pair up by position, so a new material needs both at the same place.
 */
const [BRICKS, PLANKS, STONES, PAINT, GLASS, LOCK, PIPE, CEMENT, TILES, SAND] = [
  104003301, 104003302, 104003303, 104003304, 104003305, 104003306, 104003307, 104003308, 104003309, 104003310,
];
const [STEEL, GOOD_STEEL, BEST_STEEL] = [10002118, 10002119, 10002120];

/**
 * The order matters, because ids come from the position. A list may have three demands at most,
 * which `checks.ts` enforces.
 */
const lists: readonly (readonly [purpose: string, demands: Demand[], pages: number])[] = [
  [
    '厂门口要铺条路。下雨天，猫不肯来上班。',
    [
      [BRICKS, 30],
      [SAND, 10],
    ],
    3,
  ],
  [
    '工人宿舍少张长桌，现在大家轮流站着吃面。',
    [
      [PLANKS, 12],
      [STEEL, 6],
    ],
    2,
  ],
  [
    '废品站的棚子漏雨，老柴说漏得挺准，正好漏在秤上。',
    [
      [PLANKS, 15],
      [CEMENT, 6],
      [STEEL, 8],
    ],
    3,
  ],
  [
    '小学要一面新墙，旧的那面写满了小数点。',
    [
      [BRICKS, 60],
      [CEMENT, 8],
      [PAINT, 4],
    ],
    3,
  ],
  [
    '公厕的管子该换了。翟姨说它会唱歌，可惜跑调。',
    [
      [PIPE, 12],
      [TILES, 30],
    ],
    3,
  ],
  [
    '公园的鸭子要个亭子。它们没说，是我看出来的。',
    [
      [PLANKS, 20],
      [STONES, 40],
      [GOOD_STEEL, 10],
    ],
    4,
  ],
  [
    '诊所想要一扇大窗，陆医生说太阳也算一味药。',
    [
      [GLASS, 10],
      [PLANKS, 10],
      [LOCK, 2],
    ],
    4,
  ],
  [
    '江边要修一段栏杆。靠着它看水的人，比水多。',
    [
      [BEST_STEEL, 20],
      [CEMENT, 12],
      [STONES, 30],
    ],
    5,
  ],
];

/**
 * The reward is rounded once, after `CARRIED` is added: a worth of 75.4 pays Math.round(80.4) =
 * 80. Only the first list carries a `poltTask`; the others have 0.
 */
export default rows(
  'building_materials_task_db',
  'common',
  lists.map(
    ([purpose, taskDemands, pages], i): BuildingMaterialsTaskRow => ({
      id: i + 1,
      taskId: i + 1,
      purpose,
      taskDemands,
      rewardItems: [
        [ItemConst.ITEM_ID_GOLD, Math.round(worth(taskDemands) + CARRIED)],
        [PAGE, pages],
      ],
      nextTaskId: i + 2,
      poltTask: i === 0 ? FIRST_LIST : 0,
    }),
  ),
);
