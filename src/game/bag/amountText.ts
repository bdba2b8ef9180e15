import { convertCoinString, countMoney } from '@/zvframework/tools/texts';

/** Returns the amount for the corner of a cell. Only money has fractions, and is written as everywhere else. */
export const amountText = (amount: number): string => `×${convertCoinString(countMoney(amount))}`;
