import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { formatHeld } from '@/zvframework/tools/texts';
import { lookLike } from './words';

/** Seconds between two updates. */
const UPDATE_INTERVAL = 0.1;
function keepLooking(on: Node, look: () => void): void {
  look();
  tween(on).delay(UPDATE_INTERVAL).call(look).repeat().start();
}

/** The 元 in the player's purse, as they are written everywhere. */
export const purseText = (): string => formatHeld(game.mgrBag.gold);

/**
 * Shows the 元 in the player's purse, and keeps the label up to date: `watchPurse(this.labelMoney)`.
 * `purseText()` returns the same text once. For 元 in the bank or elsewhere use `formatHeld`, for prices and all other sums `formatNumToStr`.
 * @piece screens
 */
export function watchPurse(label: Label): void {
  keepLooking(label.node, () => {
    label.string = purseText();
  });
}

/** 元, or amounts of several items, such as tickets. */
type Cost = number | readonly (readonly [itemId: number, amount: number])[];

/**
 * Highlights a button only while the player has what it costs: `priced(this.buttonBuy, () => this.total)`.
 * Use it for every button that costs something. A tap on a pale button still says what is missing.
 * @piece screens
 */
export function priced(button: ScleableButton, cost: () => Cost): void {
  let bShines = true;
  keepLooking(button.node, () => {
    const asked = cost();
    const bEnough = typeof asked === 'number' ? game.mgrBag.affords(asked) : game.mgrBag.hasAll(asked);
    if (bEnough !== bShines) lookLike(button, bEnough ? undefined : 'off');
    bShines = bEnough;
  });
}
