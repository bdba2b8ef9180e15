/*
 * Builds a 150 by 98 cell, the size the identification list reserves.
 */
import { deskCell } from '../desk';

export default deskCell(150, 98, 72);
