import type { Label } from '@/engine/label';

/** Gains are red and losses green, as on Chinese exchanges. */
export const FUND_COLOR = { still: 0x181818, gain: 0xe62929, loss: 0x27af3b } as const;

function setLabelFundColor(label: Label, value: number): void {
  label.node.color = value > 0 ? FUND_COLOR.gain : value < 0 ? FUND_COLOR.loss : FUND_COLOR.still;
}
/** Shows a gain or a loss in its colour. The rounded value decides the colour, so that 0.00 is never red or green. */
export function showChange(label: Label, value: number, write: (rounded: number) => string): void {
  const rounded = Math.round(100 * value) / 100;
  label.string = write(rounded);
  setLabelFundColor(label, rounded);
}
export const asPercent = (ratio: number): string => `${ratio > 0 ? '+' : ''}${ratio.toFixed(2)}%`;
