import { foods } from './foods';
import type { Thing } from './goods';

/**
 * An ingredient. `keeps`: game days until it goes bad. `aDay`: packs on sale each day. `practised`: dishes that the player must have cooked before it
 * is sold.
 */
export interface Grocery {
  thing: Thing;
  unit: string;
  keeps: number;
  aDay: number;
  practised?: number;
}
const grocery = (unit: string, keeps: number, aDay: number, practised: number, ...thing: Thing): Grocery => ({
  thing,
  unit,
  keeps,
  aDay,
  ...(practised > 0 && { practised }),
});

export const [FLOUR, EGG, SCALLION, SAUSAGE] = [1001, 1002, 1004, 1007];
export const [RICE, TOFU, PORK, PEPPER, RIBS, SHRIMP, BEEF] = [110001010, 110001020, 110001030, 110001040, 110001050, 110001060, 110001070];
export const [CHILI_PASTE, ROCK_SUGAR, SOY_SAUCE] = [110001110, 110001120, 110001130];

/**
 * Ingredients with their supermarket prices, which the breakfast stall pays, too. A beginner runs out of eggs first: after six dishes, or two hours.
 */
export const groceries: readonly Grocery[] = [
  grocery('斤', 60, 12, 0, FLOUR, '面粉', 'sheaf-of-rice', 1, '手上一把，脸上一把，案板上剩一点。'),
  grocery('个', 12, 20, 0, EGG, '鸡蛋', 'egg', 1, '磕的时候要有决心。'),
  grocery('根', 4, 16, 0, SCALLION, '香葱', 'scallion', 0.5, '买菜送的，现在也要钱了。'),
  grocery('根', 90, 6, 0, SAUSAGE, '火腿肠', 'hot-dog', 1.5, '泡面的好朋友，猫的好朋友。'),
  grocery('块', 3, 4, 0, TOFU, '豆腐', 'tofu', 2, '谁都能欺负它，谁都离不开它。'),
  grocery('斤', 60, 4, 6, RICE, '大米', 'rice-sack', 3, '淘三遍。第三遍是替妈妈淘的。'),
  grocery('个', 5, 6, 6, PEPPER, '青椒', 'bell-pepper', 1.5, '自称不辣，见谁都这么说。'),
  grocery('块', 4, 5, 6, PORK, '五花肉', 'bacon', 6, '三层肥两层瘦，数着就香。'),
  grocery('瓶', 90, 4, 30, CHILI_PASTE, '豆瓣酱', 'jar-hot-pepper', 3, '汤婶认它做干亲。'),
  grocery('瓶', 90, 4, 45, SOY_SAUCE, '酱油', 'bottle-beans', 2, '打酱油的，今天终于打着了。'),
  grocery('袋', 90, 4, 45, ROCK_SUGAR, '冰糖', 'jar-ice', 2, '肉在锅里哭，全靠它哄。'),
  grocery('根', 4, 3, 70, RIBS, '排骨', 'meat-on-bone', 9, '啃它的时候，谁都顾不上说话。'),
  grocery('盒', 2, 3, 95, SHRIMP, '鲜虾', 'shrimp', 10, '刚才还在盆里做操。'),
  grocery('块', 4, 3, 125, BEEF, '牛肉', 'cut-of-meat', 12, '切它要逆着来，跟雷叔说话一样。'),
];

/** Id of the sausages on the supermarket's shelf, which differs from their item id. */
export const SAUSAGES = 10;
/** Ids on the shelves of 满满超市 for all the food and drink that it sells. */
export const eatables: readonly number[] = [
  ...groceries.map(({ thing: [id] }) => (id === SAUSAGE ? SAUSAGES : id)),
  ...foods.flatMap(([, access, list]) => (access === '满满超市' ? list.map(([id]) => id) : [])),
];

/** 元 for one piece on an ordinary day. */
export const groceryPrices: ReadonlyMap<number, number> = new Map(groceries.map(({ thing: [id, , , price] }) => [id, price]));
