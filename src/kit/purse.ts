import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { formatHeld } from '@/zvframework/tools/texts';
import { lookLike } from './words';

/** Seconds between two looks into it. */
const EVERY = 0.1;
function keepLooking(on: Node, look: () => void): void {
  look();
  tween(on).delay(EVERY).call(look).repeat().start();
}

/** What the player has in his purse, as it is written everywhere. */
export const purseText = (): string => formatHeld(game.mgrBag.gold);

/**
 * Shows what the player has, also while it changes, as long as the label is there: `watchPurse(this.labelMoney)`. `purseText()` writes it once;
 * what lies elsewhere `formatHeld`, and all other sums `formatNumToStr`.
 * @piece screens
 */
export function watchPurse(label: Label): void {
  keepLooking(label.node, () => {
    label.string = purseText();
  });
}

/** 元, or so many of each thing, such as tickets. */
type Cost = number | readonly (readonly [itemId: number, amount: number])[];

/**
 * Lets a button shine only while the player has what it costs, also while either changes: `priced(this.buttonBuy, () => this.total)`. Every button that
 * costs something asks it; a tap on a pale one still says what is missing.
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
