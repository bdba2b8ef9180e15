import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { TableChecks } from '#content/checks';
import type { RowFile, TableHome, TableSet } from '@/cfg';

const folder = new URL('../../content/tables/', import.meta.url);

/** A row file and its place, by which complaints name it. */
export interface Source extends RowFile {
  file: string;
}

async function load<T>(wanted: RegExp): Promise<{ file: string; found: T }[]> {
  const files = readdirSync(fileURLToPath(folder), { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));
  const chosen = files.filter((file) => wanted.test(file)).sort();
  const modules = (await Promise.all(chosen.map((file) => import(new URL(file, folder).href)))) as { default: T }[];
  return modules.map((module, i) => ({ file: `content/tables/${chosen[i]}`, found: module.default }));
}

export const readTables = async (): Promise<Source[]> =>
  (await load<RowFile>(/^(?!.*(\.test|\/checks)\.ts$).*\.ts$/)).map(({ file, found }) => ({ file, ...found }));

export const readChecks = async (): Promise<TableChecks[]> => (await load<TableChecks>(/\/checks\.ts$/)).map(({ found }) => found);

/** Common tables that the loading screen and the title need already. */
export const OF_TITLE = [
  ...['cop_db', 'cop_process_db', 'update_notice_db', 'ui_open_close_point_event_db', 'ad_banner_int_ui_db'],
  ...['spine_db', 'particle_db', 'anim_node_db', 'sound_db'],
];

/** The assets of tables, and whose rows each holds. */
export const ASSETS: Record<string, readonly TableHome[]> = {
  'cfg/gameRole': ['common'],
  'cfg/cfg1': ['slot1', 'slots'],
  'cfg/cfg2': ['slot2', 'slots'],
};

/** Files of one table come together in the order of their names. */
export function gather(sources: readonly Source[], homes: readonly TableHome[]): TableSet {
  const tables: TableSet = {};
  for (const { name, home, rows } of sources) {
    if (!homes.includes(home)) continue;
    const table = (tables[name] ??= {});
    for (const row of rows as readonly { id: number | string }[]) table[row.id] = row;
  }
  return tables;
}
