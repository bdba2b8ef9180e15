/*
 * Takes the drawer's shared thing cell just as it is.
 */
import { thingCell } from '@/world/building/pageCells';

export default thingCell;
