import { convertCoinString, countMoney } from '@/zvframework/tools/texts';

/** In the corner of a cell. Only money comes in parts, and reads here as it does everywhere. */
export const amountText = (amount: number): string => `×${convertCoinString(countMoney(amount))}`;
