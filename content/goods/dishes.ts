import type { ItemAmount } from '@/game/bag/rows';
import {
  BEEF,
  CHILI_PASTE,
  EGG,
  FLOUR,
  groceryPrices,
  PEPPER,
  PORK,
  RIBS,
  RICE,
  ROCK_SUGAR,
  SAUSAGE,
  SCALLION,
  SHRIMP,
  SOY_SAUCE,
  TOFU,
} from './groceries';

/** 香菇 isn't sold anywhere: it falls from the trees of the town. */
const MUSHROOM = 5019;
const MUSHROOM_PRICE = 4;

export interface Dish {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** Number of dishes that the player must have cooked before they can cook this one. */
  practised: number;
  materials: ItemAmount[];
  /** 元 for the ingredients on an ordinary day. */
  cost: number;
}
const prices = new Map(groceryPrices).set(MUSHROOM, MUSHROOM_PRICE);
const dish = (number: number, practised: number, name: string, icon: string, desc: string, ...materials: ItemAmount[]): Dish => ({
  id: 110002000 + 10 * number,
  name,
  icon,
  desc,
  practised,
  materials,
  cost: materials.reduce((sum, [id, amount]) => sum + prices.get(id)! * amount, 0),
});

/** Dishes from the simplest to the best. Their numbers never change, because saves remember them. */
export const dishes: readonly Dish[] = [
  dish(1, 0, '鸡蛋饼', 'pancakes', '翻面那一下，邻居都替你屏住了气。', [FLOUR, 2], [EGG, 3], [SCALLION, 2]),
  dish(2, 0, '火腿炒蛋', 'cooking', '火腿肠说它是主角，鸡蛋没争。', [EGG, 4], [SAUSAGE, 1], [SCALLION, 1]),
  dish(3, 0, '煎豆腐', 'gold-tofu', '外面焦，里面软，像宋姐。', [TOFU, 2], [EGG, 1], [SCALLION, 2]),
  dish(4, 6, '火腿葱花饼', 'stuffed-flatbread', '一层饼一层香，数到第三层就吃完了。', [FLOUR, 2], [EGG, 2], [SAUSAGE, 1], [SCALLION, 3]),
  dish(5, 6, '什锦炒饭', 'shallow-pan-of-food', '冰箱里有什么，就叫什么锦。', [RICE, 1], [EGG, 2], [SAUSAGE, 1], [SCALLION, 3]),
  dish(6, 15, '青椒肉丝', 'green-salad', '肉丝躲在青椒后面，一找就是一顿饭。', [PEPPER, 2], [PORK, 1]),
  dish(7, 30, '家常豆腐', 'red-tofu', '辣得刚刚好：刚刚好要第二碗饭。', [TOFU, 2], [CHILI_PASTE, 1], [PEPPER, 2]),
  dish(8, 30, '猪肉煎饺', 'gold-dumpling', '站成一圈，底下都是金的。', [FLOUR, 3], [PORK, 1], [SCALLION, 2], [EGG, 1]),
  dish(9, 45, '红烧肉', 'falafel', '小火慢炖，急的是看的人。', [PORK, 1], [ROCK_SUGAR, 1], [SOY_SAUCE, 1], [EGG, 2]),
  dish(10, 70, '糖醋排骨', 'gold-meat-on-bone', '酸甜都有，像刚来那几天。', [RIBS, 1], [ROCK_SUGAR, 1], [SOY_SAUCE, 1], [SCALLION, 2]),
  dish(11, 95, '滑蛋虾仁', 'fried-shrimp', '虾盖着鸡蛋睡着了，别吵。', [SHRIMP, 1], [EGG, 3], [SCALLION, 2], [SOY_SAUCE, 1]),
  dish(12, 125, '辣子牛肉', 'red-cut-of-meat', '辣椒里找肉，找着一块笑一次。', [BEEF, 1], [CHILI_PASTE, 1], [PEPPER, 2]),
  dish(13, 150, '虾仁豆腐煲', 'oden', '端上来还在说话，先听它说完。', [SHRIMP, 1], [TOFU, 2], [SOY_SAUCE, 1], [EGG, 2]),
  dish(14, 175, '一锅香', 'fondue', '揭盖的时候，整条街都慢了一步。', [BEEF, 1], [TOFU, 2], [MUSHROOM, 1]),
];
