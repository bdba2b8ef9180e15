import { convertCoinString, countMoney } from '@/zvframework/tools/texts';

/** Returns the amount for the corner of a cell, such as ×12. Only money can have fractions. */
export const amountText = (amount: number): string => `×${convertCoinString(countMoney(amount))}`;
