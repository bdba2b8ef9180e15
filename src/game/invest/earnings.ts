import type { Label } from '@/engine/label';

/** Green is what one has, red is what is gone. */
export function showEarnings(label: Label, amount: number): void {
  label.string = String(amount);
  label.node.color = amount >= 0 ? 0x27af3b : 0xec2243;
}
