/*
 * Uses the shared opening table as it stands, without parts of its own.
 */
import { openingTable } from '../openingTable';

export default openingTable;
