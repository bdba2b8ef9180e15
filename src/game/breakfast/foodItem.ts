import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { grid, picture as shown } from '@/kit/words';

/** `normal`: sold as it is. `cake`: a pancake made to order. */
export const BREAKFAST_FOOD_TYPE = { normal: 1, cake: 2 } as const;
/** Kinds of food, the values of `breakfast_food_db.type`. */
export const FOOD_TYPE = { drink: 1, baozi: 2, cake: 3, bbq: 4 } as const;
/** States of a place for food at the stall. */
export const FOOD_STATE = { none: 0, making: 1, finish: 2 } as const;
/** Kinds that have to be steamed or grilled first. Drinks are always ready. */
export const COOKED_TYPES = [FOOD_TYPE.baozi, FOOD_TYPE.bbq] as const;
export type CookedType = (typeof COOKED_TYPES)[number];
export const SOLD_TYPES = [FOOD_TYPE.drink, ...COOKED_TYPES] as const;
export type SoldType = (typeof SOLD_TYPES)[number];

/** A food that a customer wants, or that lies on the stall. */
export interface FoodItem {
  foodType: (typeof BREAKFAST_FOOD_TYPE)[keyof typeof BREAKFAST_FOOD_TYPE];
  /** 0 for a pancake. */
  foodId: number;
  /** Materials of a pancake, each once; empty for other food. */
  materials: number[];
}
/** Food ids offered today, by kind. */
export type SelectedFoodInfo = Partial<Record<SoldType, number[]>>;

export const normalFood = (foodId: number): FoodItem => ({ foodType: BREAKFAST_FOOD_TYPE.normal, foodId, materials: [] });
export const cakeFood = (materials: number[]): FoodItem => ({ foodType: BREAKFAST_FOOD_TYPE.cake, foodId: 0, materials });

/** Whether both are the same food. The order of a pancake's materials doesn't matter. */
export function isFoodItemSame(a: FoodItem, b: FoodItem): boolean {
  if (a.foodType !== b.foodType) return false;
  if (a.foodType === BREAKFAST_FOOD_TYPE.normal) return a.foodId === b.foodId;
  return a.materials.every((id) => b.materials.includes(id)) && b.materials.every((id) => a.materials.includes(id));
}

export const isCake = ({ foodType }: FoodItem): boolean => foodType === BREAKFAST_FOOD_TYPE.cake;
/** Returns the materials that the customer wants and the pancake lacks, and those it has too many. */
export const misfits = (cake: FoodItem, wish: FoodItem): readonly [lacks: number[], beside: number[]] => [
  wish.materials.filter((id) => !cake.materials.includes(id)),
  cake.materials.filter((id) => !wish.materials.includes(id)),
];
export function tellMisfit(cake: FoodItem, wish: FoodItem): string {
  const [lacks, beside] = misfits(cake, wish).map((ids) => ids.map((id) => cfg.get_breakfast_cake_material_db(id)!.name).join('、'));
  return `客人那份${[lacks && `要加${lacks}`, beside && `不放${beside}`].filter(Boolean).join('，')}`;
}

const MAX_SIZE = { width: 45, height: 35 };
const CAKE = { width: 50, height: 50 };
const TOP = '2d/ui/breakfast/finishIconMianShang';
const TOP_LAYER = 4;

/** Draws a food, small: for customers' orders, on the stall, in flight and under the finger. */
export function generateCakeNeedNode({ foodType, foodId, materials }: FoodItem): Node {
  if (foodType === BREAKFAST_FOOD_TYPE.normal) {
    const node = picture(cfg.get_breakfast_food_db(foodId)!.needIcon);
    if (node.width > MAX_SIZE.width || node.height > MAX_SIZE.height)
      node.scale = Math.min(MAX_SIZE.width / node.width, MAX_SIZE.height / node.height);
    return node;
  }
  const node = new Node().setContentSize(CAKE.width, CAKE.height);
  for (const id of materials) {
    const { finishIcon, index } = cfg.get_breakfast_cake_material_db(id)!;
    if (finishIcon) node.addChild(picture(finishIcon, CAKE), index);
  }
  node.addChild(picture(TOP, CAKE), TOP_LAYER);
  return node;
}

/** The highest `type` that is in every pancake. */
const LAST_REQUIRED_TYPE = 2;
/** Size of a material box's picture, and the width of the box in it without the transparent rim. */
const BOX = { width: 42, height: 44, filled: 35 };
/** Largest scale of the pictures in an order card, with one row and with two. */
const [ONE_ROW, TWO_ROWS] = [0.75, 0.53] as const;
/** Draws what belongs on a pancake besides batter and egg, in the order of the boxes on the stall. `room`: width in design units. */
export function recipeOf({ materials }: FoodItem, room: number): Node {
  const added = Object.values(cfg.get_breakfast_cake_material_db_map()).filter(({ id, type }) => type > LAST_REQUIRED_TYPE && materials.includes(id));
  const bOneRow = added.length * BOX.filled * TWO_ROWS <= room;
  const columns = bOneRow ? added.length : Math.ceil(added.length / 2);
  const scale = Math.min(bOneRow ? ONE_ROW : TWO_ROWS, room / columns / BOX.filled);
  const size = { width: BOX.width * scale, height: BOX.height * scale };
  return grid(
    added.map(({ icon }) => shown(icon, size)),
    { columns, gap: (BOX.filled - BOX.width) * scale },
  ).build();
}
