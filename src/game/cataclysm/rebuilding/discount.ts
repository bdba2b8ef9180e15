import { disaster } from '../disaster';

/** What is asked for with the director's slip. */
const WITH_SLIP = 0.8;

/** The amount that is really asked for, of every material and all mud. It never rises again: what is finished stays so. */
export const calcDiscountValue = (amount: number): number =>
  disaster.flood.bUsedDiscountTicket ? Math.max(1, Math.ceil(amount * WITH_SLIP)) : amount;
