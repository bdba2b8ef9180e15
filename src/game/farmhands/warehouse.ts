/*
 * Keeps the stores of the fields and moves items between them and the bag. The configuration of an
 * item decides which store it belongs to, and each store maps item ids to lists of stacks. A
 * transfer first checks the field, the store and the amount held, then adds or removes, and
 * finally saves. The two functions with an underscore skip these checks and do not save, so
 * whoever calls them directly has to see to both.
 */
import { cfg } from '@/cfg';
import type { FarmOperation } from '@/game/farm/rows';
import { ITEM_DEDUCTION_TYPE, type ItemStack } from '@/world/items/ItemStack';
import { countOf, type ItemDatas, putInto } from '@/world/items/stacks';
import { game } from '@/zvframework/game';
import { getFieldInfoByFieldId } from './fields';
import { hands, type WareHouse, wareHouses } from './record';

/**
 * Store for each kind of work. An operation that is not listed has no store, and looking it up
 * gives undefined.
 */
const byOperation: Partial<Record<FarmOperation, WareHouse>> = {
  seeding: 'seedWareHouse',
  plow: 'plowWareHouse',
  water: 'waterWareHouse',
  feeding: 'feedWareHouse',
  disinsection: 'disinsectionWareHouse',
};
/** Properties of a harvest: it has no price, and never spoils. */
const HARVESTED = { price: 0, dateOfManufacture: -1, quatilyGuaranteeDuration: -1 };
const SHORT = '道具数量不足!';

export const getWareHouseByOperateType = (fieldId: number, operateType: FarmOperation): ItemDatas | undefined => {
  const name = byOperation[operateType];
  return name && getFieldInfoByFieldId(fieldId)?.[name];
};
export const getHarvestWareHouse = (fieldId: number): ItemDatas | undefined => getFieldInfoByFieldId(fieldId)?.harvestWareHouse;

/** Returns the store in which an item is kept; undefined if it is of no use on a field. */
export function getWareHouse(fieldId: number, itemId: number): ItemDatas | undefined {
  if (cfg.get_farm_seed_db(itemId)) return getWareHouseByOperateType(fieldId, 'seeding');
  const tool = cfg.get_farm_tool_db(itemId);
  // A tool without an operation gets no store; it does not fall through to the harvest, where
  // everything that is neither seed nor tool is looked up.
  if (tool) return tool.operateType && getWareHouseByOperateType(fieldId, tool.operateType);
  return getHarvestWareHouse(fieldId);
}
export function getToolAmountFromWareHouse(fieldId: number, itemId: number): number {
  const field = getFieldInfoByFieldId(fieldId);
  // Adds up the item over all stores of the field, and gives 0 for an unknown field.
  return field ? wareHouses.reduce((sum, name) => sum + countOf(field[name][itemId] ?? []), 0) : 0;
}

/** Moves items between the bag and the store of a field: above 0 into the store, below 0 back into the bag. */
export function transferTools2WareHouse(fieldId: number, itemId: number, amount: number): void {
  if (!getFieldInfoByFieldId(fieldId)) return;
  if (amount > 0 && !getWareHouse(fieldId, itemId)) {
    game.mgrTip.showMsgTip('地里用不上这个!');
    return;
  }
  // The amount is checked on the side that gives. With -5 and only 3 in the store, the player gets
  // a message and nothing moves, not even the 3.
  const held = amount > 0 ? game.mgrBag.getItemAmount(itemId) : getToolAmountFromWareHouse(fieldId, itemId);
  if (held < Math.abs(amount)) {
    game.mgrTip.showMsgTip(SHORT);
    return;
  }
  if (amount > 0) _addTool2WareHouse(fieldId, itemId, amount);
  else _removeToolFromWareHouse(fieldId, itemId, -amount);
  hands.save();
}

/**
 * Puts a missing list into the house before returning it, so that stacks added to the result
 * really lie in the store.
 */
const stacksOf = (house: ItemDatas, itemId: number): ItemStack[] => {
  house[itemId] ??= [];
  return house[itemId];
};
/** Puts items into the store of a field. They keep their price, their wear and the day on which they spoil. */
export function _addTool2WareHouse(fieldId: number, itemId: number, amount: number, bFromBag = true): void {
  const house = getWareHouse(fieldId, itemId);
  if (!house) return;
  const stacks = stacksOf(house, itemId);
  // A harvest comes from the beds and leaves the bag alone. All of it has the same properties, so
  // it simply adds to the first stack.
  if (!bFromBag) {
    if (stacks[0]) stacks[0].amount += amount;
    else putInto(stacks, itemId, amount, HARVESTED);
    return;
  }
  // The bag may hold the item in several stacks with different properties, so each round moves at
  // most one. For 8 pieces from stacks of 5 and 6, the rounds move 5 and then 3.
  for (let left = amount; left > 0; ) {
    const stack = game.mgrBag.getItemData(itemId);
    // If the bag runs out early, the parts already moved stay in the store.
    if (!stack) return;
    // Copied before the bag changes the stack; the same properties then go to the deduction and to
    // the stored part.
    const param = structuredClone(stack.param);
    const part = Math.min(stack.amount, left);
    game.mgrItems.addItemAmount(itemId, -part, '', false, param, ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
    putInto(stacks, itemId, part, param);
    left -= part;
  }
}
export function _removeToolFromWareHouse(fieldId: number, itemId: number, amount: number): void {
  const stacks = getWareHouse(fieldId, itemId)?.[itemId];
  // Takes from the last stack backwards: 5 pieces out of stacks of 4 and 3 use up the 3, then take
  // 2 and leave 2. If the store holds too few, it gives what it has and stops without a message.
  for (let left = amount; stacks && left > 0 && stacks.length > 0; ) {
    const stack = stacks.at(-1)!;
    const part = Math.min(stack.amount, left);
    stack.amount -= part;
    if (stack.amount <= 0) stacks.pop();
    left -= part;
    // The pieces return to the bag with the properties they had in the store. An empty stack is
    // only dropped.
    if (part > 0) game.mgrItems.addItemAmount(itemId, part, '', false, stack.param, ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
  }
}
