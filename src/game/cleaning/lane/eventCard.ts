/*
 * Builds a small card for an event: a dot for its kind, the title, the text and a row of gains.
 * The row is left out if the event changes no amount.
 */
import type { Node } from '@/engine/node';
import type { AnyPiece } from '@/kit/piece';
import { card, icon, picture, row, say } from '@/kit/words';
import { point_type } from '../codes';
import type { JinrenEventRow } from '../rows';

const WIDE = 166;
const INNER = 146;
const dots: Readonly<Record<number, string>> = {
  [point_type.reward]: 'rewardDot',
  [point_type.event]: 'eventDot',
  [point_type.supply]: 'supplyDot',
  [point_type.task]: 'taskDot',
};
/**
 * The order must follow `rewardAmounts`: money first, then the four kinds of garbage.
 */
const gains = ['coin', 'plastic-bottle', 'cardboard', 'scrap-iron', 'pager'] as const;

/**
 * A negative number brings its own minus sign, so only gains need a plus.
 */
const transferNumWithSign = (amount: number): string => (amount > 0 ? `+${amount}` : String(amount));

/** Card about an event on the sweeper's route, with what it has brought. */
export function eventCard({ type, title, content, rewardAmounts }: JinrenEventRow): Node {
  // Zero and absent amounts are skipped: [5, 0, -2] shows +5 beside the coin and -2 beside the
  // cardboard.
  const found = gains.flatMap((which, i): AnyPiece[] =>
    rewardAmounts[i] ? [row([icon(which, 18), say(transferNumWithSign(rewardAmounts[i]!), 'label', { size: 15 })], { gap: 2 })] : [],
  );
  return card(
    [
      row([picture(`game/sweeping/${dots[type]}`, { width: 20, height: 20 }), say(title, 'label', { size: 15 })], { gap: 5 }),
      say(content, 'note', { size: 14, width: INNER, textAlign: 'left' }),
      ...(found.length > 0 ? [row(found, { gap: 8 })] : []),
    ],
    { width: WIDE, gap: 4, padding: 8, align: 'start' },
  ).build();
}
