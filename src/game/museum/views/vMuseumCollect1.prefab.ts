/*
 * Builds a 76 by 76 cell, the size nodeListRelic reserves.
 */
import { deskCell } from '../desk';

export default deskCell(76, 76, 52);
