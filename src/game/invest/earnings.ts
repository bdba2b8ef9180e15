import type { Label } from '@/engine/label';

/** Shows an amount: a gain in green, a loss in red. */
export function showEarnings(label: Label, amount: number): void {
  label.string = String(amount);
  label.node.color = amount >= 0 ? 0x27af3b : 0xec2243;
}
