/*
 * Takes the drawer's shared type cell just as it is.
 */
import { typeCell } from '@/world/building/pageCells';

export default typeCell;
