/*
 * Imports every row file under the tables folder, merges the rows by table name and id, and writes
 * one compressed JSON text per asset. A table whose home is `slots` goes into both slot assets.
 * Nothing is written until all checks have passed, so a clash leaves no partial output.
 */
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { RowFile, TableHome, TableSet } from '@/cfg';
import { compress } from '@/zvframework/record/compress';
import type { AssetOutput } from './assetOutput';

const folder = new URL('../content/tables/', import.meta.url);

/** Which assets hold a table's rows. */
const homes: Record<TableHome, string[]> = {
  common: ['cfg/gameRole'],
  slot1: ['cfg/cfg1'],
  slot2: ['cfg/cfg2'],
  slots: ['cfg/cfg1', 'cfg/cfg2'],
};

/** Brings the row files together, table by table, into the assets that the game reads. */
export async function packTables(out: AssetOutput): Promise<void> {
  const assets: Record<string, TableSet> = { 'cfg/gameRole': {}, 'cfg/cfg1': {}, 'cfg/cfg2': {} };
  // Sorting makes the order in which rows are added independent of how the folder is listed.
  const files = readdirSync(fileURLToPath(folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => /^(?!.*\.test\.).*\.ts$/.test(file))
    .sort();
  for (const file of files) {
    const { default: found } = (await import(new URL(file, folder).href)) as { default: RowFile };
    for (const asset of homes[found.home]) {
      const table = (assets[asset]![found.name] ??= {});
      for (const row of found.rows as readonly { id: number | string }[]) {
        // Ids become property names, so 7 and "7" count as the same id, even across files.
        if (Object.hasOwn(table, row.id)) throw new Error(`content/tables/${file}: ${found.name} has the id ${row.id} twice`);
        table[row.id] = row;
      }
    }
  }
  const { 'cfg/gameRole': common = {}, ...slots } = assets;
  // Both slots may hold a table of the same name; only a name shared with the common tables is
  // refused.
  for (const [asset, tables] of Object.entries(slots))
    for (const name of Object.keys(tables))
      if (name in common) throw new Error(`${name} stands among the common tables and in ${asset}: one would hide the other`);
  for (const [asset, tables] of Object.entries(assets)) out.file(asset, 'text', compress(JSON.stringify(tables)));
}
