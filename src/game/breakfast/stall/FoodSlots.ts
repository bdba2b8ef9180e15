import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { FOOD_STATE, type FoodItem, normalFood } from '../foodItem';

export interface FoodSlot {
  foodItem: FoodItem | null;
  readonly node: Node;
  state: (typeof FOOD_STATE)[keyof typeof FOOD_STATE];
}

/** Returns the picture in a food place or material box, which changes with its content. */
export const iconOf = (node: Node): Sprite => node.find('CC_spriteIcon')!.getComponent(Sprite)!;

/** Three places for one kind of food. */
export class FoodSlots {
  readonly slots: readonly FoodSlot[];
  private readonly shown = new Map<Node, string>();

  constructor(nodes: readonly Node[]) {
    this.slots = nodes.map((node) => ({ foodItem: null, node, state: FOOD_STATE.none }));
  }

  free(): FoodSlot | undefined {
    return this.slots.find(({ foodItem }) => !foodItem);
  }
  /** Puts a food into a place, as cooking or as ready. */
  put(slot: FoodSlot, foodId: number, state: FoodSlot['state']): void {
    slot.foodItem = normalFood(foodId);
    slot.state = state;
  }
  take(slot: FoodSlot): void {
    slot.foodItem = null;
    slot.state = FOOD_STATE.none;
  }
  at(slot: FoodSlot): FoodItem | null {
    return slot.state === FOOD_STATE.finish ? slot.foodItem : null;
  }

  refresh(): void {
    for (const { foodItem, node, state } of this.slots) {
      node.active = foodItem !== null;
      if (!foodItem) continue;
      const { makeIcon, finishIcon } = cfg.get_breakfast_food_db(foodItem.foodId)!;
      const icon = state === FOOD_STATE.finish ? finishIcon : makeIcon;
      if (this.shown.get(node) === icon) continue;
      this.shown.set(node, icon);
      show(iconOf(node), icon);
    }
  }
}
