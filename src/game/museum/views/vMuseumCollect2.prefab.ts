import { deskCell } from '../desk';

/**
 * Builds a 70 by 70 cell, the size nodeListReward reserves.
 */
export default deskCell(70, 70, 46);
