import type { Thing } from './goods';

/** Ids of the foods of the stall beside the school. The stall has the first three from the start; regular customers teach the others. */
export const FOOD = {
  soyMilk: 1,
  mantou: 2,
  sausage: 3,
  greenBun: 4,
  milk: 5,
  corn: 6,
  tea: 7,
  porkBun: 8,
  lamb: 9,
  coffee: 10,
  siuMai: 11,
  wing: 12,
} as const;
export const MENU = FOOD;

/** Ingredients of the stall, except flour, eggs, scallions and sausages: these are in `groceries.ts`. */
export const MATERIAL = {
  crisp: 1003,
  beans: 110_014_010,
  dough: 110_014_020,
  skewerSausage: 110_014_030,
  greens: 110_014_040,
  milk: 110_014_050,
  corn: 110_014_060,
  tea: 110_014_070,
  mince: 110_014_080,
  lamb: 110_014_090,
  coffee: 110_014_100,
  filling: 110_014_110,
  wing: 110_014_120,
  beanSauce: 110_014_130,
  chiliSauce: 110_014_140,
  ham: 110_014_150,
  cutlet: 110_014_160,
} as const;

/** Ingredients that only the wholesaler sells. Prices are 元 for one piece. */
export const wholesale: readonly Thing[] = [
  [MATERIAL.crisp, '薄脆', 'brown-waffle', 0.4, '煎饼里最响的那一口。'],
  [MATERIAL.beans, '泡好的黄豆', 'jar-beans', 0.5, '泡了一夜，想通了。'],
  [MATERIAL.dough, '发面团', 'pale-mantou', 0.4, '盖上湿布，别吵它。'],
  [MATERIAL.skewerSausage, '生烤肠', 'pale-hot-dog', 0.7, '划三刀，烤起来会笑。'],
  [MATERIAL.greens, '青菜碎', 'bottle-leafy-green', 0.5, '剁的时候邻居以为在装修。'],
  [MATERIAL.milk, '鲜奶', 'jar-glass-of-milk', 1.6, '今早还在牧场散步。'],
  [MATERIAL.corn, '嫩玉米', 'pale-ear-of-corn', 1.6, '每一粒都坐得端端正正。'],
  [MATERIAL.tea, '茉莉花茶', 'jar-blossom', 0.9, '一把花，能香一条街。'],
  [MATERIAL.mince, '肉馅', 'jar-cut-of-meat', 1.6, '三分肥，七分瘦，十分香。'],
  [MATERIAL.lamb, '羊肉块', 'pale-lamb-skewer', 3.6, '麦麦提挑的，他对着它唱过歌。'],
  [MATERIAL.coffee, '咖啡豆', 'brown-beans', 3.1, '看着像豆子，干的是闹钟的活。'],
  [MATERIAL.filling, '糯米肉馅', 'jar-cooked-rice', 3.2, '烧麦不收口，因为藏不住。'],
  [MATERIAL.wing, '腌鸡翅', 'pale-poultry-leg', 4.2, '飞不动了，所以入味。'],
  [MATERIAL.beanSauce, '甜面酱', 'brown-jar', 0.2, '刷一笔，饼就有了脾气。'],
  [MATERIAL.chiliSauce, '辣椒酱', 'red-jar', 0.2, '要不要，客人自己脸上写着。'],
  [MATERIAL.ham, '培根片', 'pale-bacon', 1.6, '一下锅就卷，脸皮薄。'],
  [MATERIAL.cutlet, '炸鸡排', 'gold-poultry-leg', 2.4, '比饼大，说了它也不听。'],
];
