import { deflateSync } from 'node:zlib';
import type { TableSet } from '@/cfg';
import { toColumns } from '@/engine/columns';
import type { AssetOutput } from '../assetOutput';
import { checkHomes, faultsOf } from './checkTables';
import { ASSETS, byScreens, gather, OF_TITLE, readTables } from './readTables';

const packed = (tables: TableSet): string =>
  Object.entries(tables)
    .map(([name, table]) => `${name} ${JSON.stringify(toColumns(Object.values(table)))}`)
    .join('\n');

/** Packs the row files, table by table, into the assets that the game reads. */
export async function packTables(out: AssetOutput): Promise<void> {
  const sources = await readTables();
  // A row that replaces another one, or stands in a broken file, would be lost silently. All other faults can wait for the tests.
  const lost = [...faultsOf(sources), ...checkHomes(sources)];
  if (lost.length > 0) throw new Error(lost.join('\n'));
  const pack = (asset: string, tables: TableSet) => out.file(asset, 'packed', deflateSync(packed(tables), { level: 9 }));
  for (const [asset, homes] of Object.entries(ASSETS)) pack(asset, gather(sources, homes));
  for (const [feature, own] of byScreens(sources)) pack(`cfg/screens/${feature}`, gather(own, ['screens']));
  pack(
    'cfg/title',
    gather(
      sources.filter(({ name }) => OF_TITLE.includes(name)),
      ['common'],
    ),
  );
}
