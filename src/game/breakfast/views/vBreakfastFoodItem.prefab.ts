/*
 * Gives the food card the layout of `foodCell`, without changes.
 */
import { foodCell } from '../stall/foodCell';

export default foodCell;
