/*
 * Joins the two lists of favours and derives table rows and askers from the result.
 */
import { type Commission, givers, tell } from './commission';
import { daily } from './daily';
import { once } from './once';

export const commissions: readonly Commission[] = [...once, ...daily];
export const told = commissions.map(tell);
export const neighboursWhoAsk = givers(commissions);
