import { disaster } from '../disaster';

/** Share of the usual amounts that is asked for once the director's slip is used. */
const WITH_SLIP = 0.8;

/** Returns the amount of material or mud that is really asked for. It never rises again, so that finished houses stay finished. */
export const calcDiscountValue = (amount: number): number =>
  disaster.flood.bUsedDiscountTicket ? Math.max(1, Math.ceil(amount * WITH_SLIP)) : amount;
