/** How a tool changes a value. */
export const ADDITION = { percent: 0, plus: 1, instead: 2 } as const;
export type Addition = (typeof ADDITION)[keyof typeof ADDITION];

/** A value with the help of a tool. */
export const added = (value: number, type: Addition, change: number): number =>
  ({ [ADDITION.percent]: value * (1 + change / 100), [ADDITION.plus]: value + change, [ADDITION.instead]: change })[type] ?? value;
