import { cfg } from '@/cfg';
import { equalData, exact } from '@/zvframework/tools/data';
import { ITEM_DEDUCTION_TYPE, type ItemParams, type ItemStack, lastGoodDay } from './ItemStack';

export const countOf = (stacks: readonly ItemStack[]): number => exact(stacks.reduce((sum, stack) => sum + stack.amount, 0));

/** Whether two stacks differ in nothing but their amounts. */
export const isAlike = (a: ItemStack, b: ItemStack): boolean => a.itemId === b.itemId && equalData(a.param, b.param);

const findStack = (stacks: readonly ItemStack[], param: ItemParams | undefined): ItemStack | undefined =>
  stacks.find((stack) => equalData(stack.param, param));

export function putInto(stacks: ItemStack[], itemId: number, amount: number, param: ItemParams | undefined): void {
  const same = findStack(stacks, param);
  if (same) same.amount = exact(same.amount + amount);
  else stacks.push(param ? { itemId, amount, param: structuredClone(param) } : { itemId, amount });
}

const remove = (stacks: ItemStack[], stack: ItemStack): unknown => stacks.splice(stacks.indexOf(stack), 1);

/** Takes from the newest stack first. The oldest one always stays, even if its amount is 0 or below. */
function takeNewest(stacks: ItemStack[], amount: number): void {
  let rest = amount;
  for (const stack of [...stacks].reverse()) {
    if (stack.amount > rest || stack === stacks[0]) {
      stack.amount = exact(stack.amount - rest);
      return;
    }
    rest = exact(rest - stack.amount);
    remove(stacks, stack);
  }
}

/** Takes from the stacks in the given order, and no more than there is. */
function takeInOrder(stacks: ItemStack[], order: readonly ItemStack[], amount: number): void {
  let rest = amount;
  for (const stack of order) {
    if (rest < stack.amount) {
      stack.amount = exact(stack.amount - rest);
      return;
    }
    rest = exact(rest - stack.amount);
    remove(stacks, stack);
  }
}

/**
 * Takes from the stacks with exactly these params. There may be several, because items that wear down can become alike. Whatever is taken beyond the
 * amount stays as a debt in the last one.
 */
function takeAlike(stacks: ItemStack[], amount: number, param: ItemParams | undefined): void {
  const alike = stacks.filter((stack) => equalData(stack.param, param));
  let rest = amount;
  for (const [i, stack] of alike.entries()) {
    const part = i === alike.length - 1 ? rest : Math.min(rest, stack.amount);
    stack.amount = exact(stack.amount - part);
    rest = exact(rest - part);
    if (stack.amount === 0) remove(stacks, stack);
    if (rest === 0) return;
  }
}

/** Returns a number for sorting stacks by their last good day. Items that keep for ever come last, so that perishable ones are used up first. */
export const runsOut = ({ param }: ItemStack): number => lastGoodDay(param) ?? Number.MAX_VALUE;
export const by = (value: (stack: ItemStack) => number) => (a: ItemStack, b: ItemStack) => value(a) - value(b);

export function takeFrom(stacks: ItemStack[], amount: number, how: ITEM_DEDUCTION_TYPE, param: ItemParams | undefined): void {
  if (how === ITEM_DEDUCTION_TYPE.DIFINITE_PARMA) takeAlike(stacks, amount, param);
  else if (how === ITEM_DEDUCTION_TYPE.QUALITY_GUARANTEE_FIRST) takeInOrder(stacks, stacks.toSorted(by(runsOut)), amount);
  else if (how === ITEM_DEDUCTION_TYPE.PRICE_FIRST) takeInOrder(stacks, stacks.toSorted(by((stack) => stack.param?.price ?? 0)), amount);
  else takeNewest(stacks, amount);
}

export interface Piece {
  itemStruct: ItemStack;
  amount: number;
}
/** Returns from which stacks an amount would come, in the given order. Nothing is taken. */
export function piecesInOrder(stacks: readonly ItemStack[], amount: number): Piece[] {
  const pieces: Piece[] = [];
  let rest = amount;
  for (const stack of structuredClone([...stacks])) {
    if (rest <= 0) break;
    const part = Math.min(rest, stack.amount);
    if (part > 0) pieces.push({ itemStruct: stack, amount: part });
    rest = exact(rest - Math.max(0, part));
  }
  return pieces;
}
/** Returns from which stacks an amount would come, the newest first. */
export const piecesOf = (stacks: readonly ItemStack[], amount: number): Piece[] => piecesInOrder(stacks.toReversed(), amount);

/** Separates one piece from its stack. The rest of the stack goes to the end of the list. */
export function singleOut(stacks: ItemStack[], stack: ItemStack): ItemStack {
  if (stack.amount > 1) {
    stacks.push({ ...structuredClone(stack), amount: exact(stack.amount - 1) });
    stack.amount = 1;
  }
  return stack;
}

/** Lists of stacks by item id, as stores keep them. */
export type ItemDatas = Record<string, ItemStack[]>;

/** Days before an item's last good day from which the player is warned. */
const WARNING_DAYS = 2;
/** Items that the warning names, at most. */
const MAX_NAMED = 3;

/** Removes and returns the items that ran out before today, with the ids of those that run out soon. */
export function removeOverdue(datas: ItemDatas, today: number): { overdueItems: ItemDatas; soon: string[] } {
  const overdueItems: ItemDatas = {};
  const soon: string[] = [];
  for (const [id, stacks] of Object.entries(datas)) {
    const over = stacks.filter((stack) => (lastGoodDay(stack.param) ?? today) < today);
    datas[id] = stacks.filter((stack) => !over.includes(stack));
    const gone = over.filter((stack) => stack.amount > 0);
    if (gone.length > 0) overdueItems[id] = gone;
    if (datas[id].some((stack) => stack.amount > 0 && (lastGoodDay(stack.param) ?? Number.MAX_VALUE) - WARNING_DAYS < today)) soon.push(id);
  }
  return { overdueItems, soon };
}
/** Returns the warning about items that run out soon. It names the first ones. */
export function tellSoon(soon: readonly string[]): string {
  const names = soon.slice(0, MAX_NAMED).map((id) => cfg.get_item_template_db(id)?.name);
  return `背包中有物品快要过期了哦：${names.join('、')}${soon.length > MAX_NAMED ? '等' : ''}`;
}

/** Returns the largest `uuid` in use, so that none is given twice. */
export const largestUuid = (datas: ItemDatas): number =>
  Math.max(
    0,
    ...Object.values(datas)
      .flat()
      .map((stack) => stack.param?.uuid ?? 0),
  );
