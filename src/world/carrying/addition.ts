/** How a tool changes a value: by percent, by an amount, or by taking its place. */
export const ADDITION = { percent: 0, plus: 1, instead: 2 } as const;
export type Addition = (typeof ADDITION)[keyof typeof ADDITION];

export interface ToolEffect {
  speedAdditionType: Addition;
  speedValue: number;
  amountAdditionType: Addition;
  amountValue: number;
}

/** Returns `value` as a tool changes it. */
export const added = (value: number, type: Addition, change: number): number =>
  ({ [ADDITION.percent]: (value * (100 + change)) / 100, [ADDITION.plus]: value + change, [ADDITION.instead]: change })[type] ?? value;

/** Words for drawbacks, as `inWords` writes them. */
const LESS = ['少拿', '慢'] as const;
export const isDrawback = (change: string): boolean => LESS.some((less) => change.startsWith(less));
/** Describes a change, such as `快20%` or `多拿2`. */
const inWords = (type: Addition, change: number, more: string, less: string): string => {
  if (change === 0) return '';
  if (type === ADDITION.instead) return `${more}得多`;
  return `${change > 0 ? more : less}${Math.abs(change)}${type === ADDITION.percent ? '%' : ''}`;
};
/** Describes the effects of a tool, short enough to be read while running. */
export const toolInWords = (tool: ToolEffect): string =>
  [inWords(tool.amountAdditionType, tool.amountValue, '多拿', LESS[0]), inWords(tool.speedAdditionType, tool.speedValue, '快', LESS[1])]
    .filter(Boolean)
    .join(' ');
