import type { Label } from '@/engine/label';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { formatHeld } from '@/zvframework/tools/texts';

/** Seconds between two looks into it. */
const EVERY = 0.1;

/** What the player has in his purse, as it is written everywhere. */
export const purseText = (): string => formatHeld(game.mgrBag.gold);

/**
 * Shows what the player has, also while it changes, as long as the label is there: `watchPurse(this.labelMoney)`. `purseText()` writes it once;
 * what lies elsewhere `formatHeld`, and all other sums `formatNumToStr`.
 * @piece screens
 */
export function watchPurse(label: Label): void {
  const look = (): void => {
    label.string = purseText();
  };
  look();
  tween(label.node).delay(EVERY).call(look).repeat().start();
}
