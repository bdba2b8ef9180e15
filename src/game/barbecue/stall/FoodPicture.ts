/*
 * Draws one food as an icon for its state with a mark for each spice. The marks are created once
 * and then switched on or off, so `show` can be called again whenever the state or the spices of
 * the item have changed.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, show } from '@/kit/build';
import { type BBQFoodItem, NIGHT_BBQ_OPERATE_TYPE } from '../foodItem';

const SIZE = { width: 40, height: 58 };
const spices = [
  [NIGHT_BBQ_OPERATE_TYPE.cong_hua, 'scallion'],
  [NIGHT_BBQ_OPERATE_TYPE.zi_ran, 'cumin'],
  [NIGHT_BBQ_OPERATE_TYPE.la_jiao, 'chili'],
] as const;

/**
 * The state number selects the column: state 3 reads `icon3`. A food without a row gives an empty
 * path.
 */
const foodIcon = (foodId: number, state: BBQFoodItem['state']): string => cfg.get_night_BBQ_food_db(foodId)?.[`icon${state}`] ?? '';

/** Shows a food in its present state, with its spices on top. */
export class FoodPicture extends Node {
  private readonly nodeIcon = this.addChild(picture('', SIZE));
  private readonly marks = spices.map(([condiment, name]) => ({ condiment, node: this.addChild(picture(`game/barbecue/${name}`, SIZE)) }));

  constructor(item: Pick<BBQFoodItem, 'foodId' | 'state' | 'condiments'>) {
    super('food');
    this.setContentSize(SIZE.width, SIZE.height);
    this.show(item);
  }
  show({ foodId, state, condiments }: Pick<BBQFoodItem, 'foodId' | 'state' | 'condiments'>): void {
    show(this.nodeIcon.getComponent(Sprite)!, foodIcon(foodId, state));
    for (const { condiment, node } of this.marks) node.active = condiments.includes(condiment);
  }
}
