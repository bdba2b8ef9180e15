import type { Node } from '@/engine/node';

const RANGE = { least: -80, most: 100 } as const;
const STEP = 10;

export const stepPrice = (priceIncrease: number, steps: 1 | -1): number => Math.max(RANGE.least, Math.min(RANGE.most, priceIncrease + steps * STEP));
export const signed = (percent: number): string => `${percent > 0 ? '+' : ''}${percent}%`;

/** Shows one, two or three walkers, by the percent of passers-by who will stop. */
export function showBuyLevel(buyRatio: number, levels: readonly [Node, Node, Node]): void {
  const level = buyRatio > 66 ? 3 : buyRatio > 33 ? 2 : 1;
  for (const [i, node] of levels.entries()) node.active = i + 1 === level;
}
