/*
 * Runs three checks over the content tables, prints the complaints and a summary, and makes the
 * process fail if there is any complaint.
 */
import { checkNames } from './tables/checkNames';
import { checkTables } from './tables/checkTables';
import { checkThings } from './tables/checkThings';
import { readChecks, readTables } from './tables/readTables';

// `npx tsx tools/checkContent.ts` while you write rows; `npm test` asks the same.
const [sources, checks] = await Promise.all([readTables(), readChecks()]);
const complaints = [...checkTables(sources, checks), ...checkThings(sources, checks), ...checkNames(sources)];
for (const complaint of complaints) console.error(complaint);
const rows = sources.reduce((sum, source) => sum + source.rows.length, 0);
// Sources can share a name, so the Set counts such a table once.
console.log(`${rows} rows in ${new Set(sources.map(({ name }) => name)).size} tables, ${complaints.length} complaints`);
process.exitCode = complaints.length > 0 ? 1 : 0;
