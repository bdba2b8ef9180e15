import { doorOffers, queues, wordOf } from '#content/goods/districtTalk';
import { goods, type Thing } from '#content/goods/goods';
import type { BuildMapBuildRow, BuildMapDecorateRow, Cells, Cost } from '@/game/district/rows';
import { MAP_BUILD_LINK as LINK } from '@/game/district/rows';

/** Kinds of shops, in the order of the strip beside the list. */
export const THEMES = { food: 1, fun: 2, craft: 3 } as const;
export const ORNAMENTS = { plant: 1, rest: 2, light: 3, fun: 4 } as const;

const [BRICK, PLANKS, PAINT, GLASS, PIPE, CEMENT, TILE] = [104003301, 104003302, 104003304, 104003305, 104003307, 104003308, 104003309] as const;

interface Shop {
  id: number;
  name: string;
  /** `look`: drawing of the shop. `icon`: sign on its roof. */
  look: string;
  icon: string;
  theme: number;
  /**
   * `cost`: 元 for the first level, building material included. `special`: the material that only this shop needs in addition to bricks and cement.
   */
  cost: number;
  special: number;
  unlock: number;
  hours: number;
  pair: number;
  links: readonly number[];
  says: string;
}
const shop = (
  id: number,
  name: string,
  [look, icon]: readonly [string, string],
  theme: keyof typeof THEMES,
  [cost, special]: readonly [number, number],
  [unlock, hours]: readonly [number, number],
  pair: number,
  links: readonly number[],
  says: string,
): Shop => ({ id, name, look, icon, theme: THEMES[theme], cost, special, unlock, hours, pair, links, says });

/** The eight shops of the new district, the cheapest first. They form pairs that help each other as neighbours. */
export const shops: readonly Shop[] = [
  shop(1, '馄饨铺', ['wonton', 'steaming-bowl'], 'food', [4000, PLANKS], [0, 4], 2, [LINK.id1003, LINK.id1004], '皮薄，馅大，老板的嗓门更大。'),
  shop(2, '糖水铺', ['dessert', 'shaved-ice'], 'food', [5000, TILE], [0, 4], 1, [LINK.id1004, LINK.id1006], '夏天排队，冬天也排队：队伍里暖和。'),
  shop(3, '风筝铺', ['kite', 'kite'], 'fun', [6500, PLANKS], [20, 5], 7, [LINK.id1003, LINK.id1005], '卖出去的风筝，一半又自己飞了回来。'),
  shop(
    4,
    '照相馆',
    ['photo', 'camera-with-flash'],
    'craft',
    [8000, GLASS],
    [40, 6],
    6,
    [LINK.id1003, LINK.id1005],
    '数三二一，总有人在二的时候眨眼。',
  ),
  shop(
    5,
    '布偶店',
    ['bear', 'teddy-bear'],
    'fun',
    [9500, PAINT],
    [70, 7],
    8,
    [LINK.id1003, LINK.id1006],
    '每只熊都有名字，卖掉一只，老板难过一下午。',
  ),
  shop(
    6,
    '木马乐园',
    ['carousel', 'carousel-horse'],
    'fun',
    [11_000, PAINT],
    [100, 8],
    4,
    [LINK.id1005, LINK.id1006],
    '大人半价：反正只好意思坐半圈。',
  ),
  shop(7, '修伞铺', ['umbrella', 'umbrella'], 'craft', [13_000, PLANKS], [140, 9], 3, [LINK.id1004, LINK.id1006], '晴天修伞，雨天修心情。'),
  shop(8, '小鸭澡堂', ['bath', 'duck'], 'craft', [15_000, PIPE], [180, 10], 5, [LINK.id1004, LINK.id1005], '搓背师傅和鸭子，总有一个在唱歌。'),
];

const LEVELS = 5;
const PROSPEROUS = [10, 16, 24, 34, 46] as const;
/** Factor on the price for each further level. */
const COST_FACTOR = 1.8;
/** `BACK_IN`: days in which the first level earns back its price. `MORE`: factor on the income for each further level. */
export const [BACK_IN, MORE] = [32, 1.4] as const;
const WORTH: Readonly<Record<number, number>> = { [BRICK]: 1, [PLANKS]: 8, [PAINT]: 28, [GLASS]: 35, [PIPE]: 16, [CEMENT]: 24, [TILE]: 12 };

/**
 * Parts of `income` that a shop brings in a day: if the player spends two hours in the street between jobs, and if they spend the whole day there.
 * When hours are skipped, one piece of each good is sold.
 */
const [WORKING, STROLLING] = [0.4, 1.4] as const;
/** Returns the 元 a day, from a player who works to one who is always in the street: "50到180". */
export const tellIncome = (income: number): string => [WORKING, STROLLING].map((part) => 10 * Math.round((part * income) / 10)).join('到');

/** Returns the rows of a shop at all its levels. Each level is one more storey. */
export const levelsOf = ({ id, name, look, icon, theme, cost, special, unlock, hours, pair, links, says }: Shop): BuildMapBuildRow[] =>
  Array.from({ length: LEVELS }, (_, i) => {
    const lv = i + 1;
    const price = cost * COST_FACTOR ** i;
    const materialItems: Cost[] = [
      [BRICK, 50 * lv],
      [CEMENT, 4 * lv],
      [special, Math.max(2, Math.round((0.03 * price) / WORTH[special]!))],
    ];
    const things = materialItems.reduce((sum, [item, amount]) => sum + WORTH[item]! * amount, 0);
    return {
      id: id * 100 + lv,
      buildId: id,
      lv,
      name,
      texture: `game/district/${look}${lv}`,
      signType: 1,
      icon: `game/district/${look}`,
      iconHead: `icon/${icon}`,
      supplyName: `icon/${icon}`,
      prosperous: PROSPEROUS[i]!,
      costCoin: Math.round((price - things) / 100) * 100,
      materialItems,
      income: 10 * Math.round(((cost / BACK_IN) * MORE ** i) / 10),
      buildTime: hours + i,
      removeCost: 500,
      removeTime: 2,
      shelf: 60 + 20 * i,
      description: says,
      theme,
      prefab: `MapBuildShop${id}`,
      unlockProsperous: unlock,
      areaSize: [5, 4],
      linkID: [LINK.id1000, LINK.id9999, LINK.id1007, LINK.id1001, ...links],
      paire: [pair],
      storyID: wordOf(id),
      optionIds: doorOffers.map(({ id: offer }) => offer),
      guests: queues[id]!,
    };
  });

type Ornament = readonly [
  id: number,
  name: string,
  look: string,
  type: keyof typeof ORNAMENTS,
  size: Cells,
  prosperous: number,
  link: number,
  price: number,
  des: string,
];
/** Decorations that the player can put up between the shops. */
export const ornaments: readonly Ornament[] = [
  [115001001, '花箱', 'planter', 'plant', [1, 1], 1, LINK.id1003, 60, '浇水的人换了三个，花没换。'],
  [115001002, '向日葵丛', 'sunflowers', 'plant', [2, 1], 2, LINK.id1003, 90, '阴天它们面面相觑。'],
  [115001003, '樱花树', 'cherryTree', 'plant', [2, 2], 4, LINK.id1003, 260, '落一地花瓣，扫地的人没舍得扫。'],
  [115001004, '歇脚长椅', 'bench', 'rest', [2, 1], 2, LINK.id1004, 120, '坐下五分钟，聊了一下午。'],
  [115001005, '阳伞茶座', 'parasol', 'rest', [2, 2], 4, LINK.id1004, 240, '茶是凉的，话是热的。'],
  [115001006, '暖光路灯', 'streetLamp', 'light', [1, 1], 2, LINK.id1006, 130, '飞蛾们的夜总会。'],
  [115001007, '红灯笼架', 'lanterns', 'light', [2, 1], 3, LINK.id1006, 180, '一亮，整条街都像要过年。'],
  [115001008, '小喷泉', 'fountain', 'fun', [2, 2], 5, LINK.id1005, 380, '许愿一次一块，捞愿望免费。'],
  [115001009, '胖石狮', 'lion', 'fun', [1, 1], 3, LINK.id1005, 200, '进门先摸一下头，它已经秃了。'],
  [115001010, '彩色风车', 'pinwheel', 'fun', [1, 1], 2, LINK.id1005, 80, '没风的时候，小孩替它跑。'],
  [115001011, '大黄鸭', 'bigDuck', 'fun', [2, 2], 5, LINK.id1005, 360, '谁也没订过。它就这么来了。'],
  [115001012, '老邮筒', 'postbox', 'fun', [1, 1], 2, LINK.id1005, 110, '投进去的都是给明天的自己。'],
];
/** Decorations to which the player can speak, by their drawing. Their lines are in `content/tables/district/wayIn.ts`. */
export const TALKING: ReadonlySet<string> = new Set(['bench', 'lion', 'postbox']);
export const ornamentRows: BuildMapDecorateRow[] = ornaments.map(([id, name, look, type, size, prosperous, linkID, , des]) => ({
  id,
  name,
  des,
  icon: `icon/ornament-${look}`,
  prefab: `MapBuildDecorate_${look}`,
  type: ORNAMENTS[type],
  prosperous,
  linkID,
  size,
  bCanInteractive: TALKING.has(look),
}));
/** The decorations as items in the bag. */
export const ornamentItems = goods(
  'building',
  '新区步行街',
  ornaments.map(([id, name, look, , , , , price, des]): Thing => [id, name, `ornament-${look}`, price, des]),
);
