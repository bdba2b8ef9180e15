import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { TableChecks } from '#content/checks';
import type { RowFile, TableHome, TableSet } from '@/cfg';
import { type FoundWay, openWays } from './openWays';

const folder = new URL('../../content/tables/', import.meta.url);

/** A row file with its path, by which complaints name it. */
export interface Source extends RowFile {
  file: string;
  /** What is wrong with the file itself. */
  faults?: readonly string[];
}

interface Loaded<T> {
  file: string;
  found: T;
}

/** Returns where in `content` an error has happened. */
const placeOf = ({ stack = '' }: Error): string => /content\/[\w/.-]+:\d+/.exec(stack)?.[0] ?? '';

async function load<T>(wanted: RegExp, failed?: Source[]): Promise<Loaded<T>[]> {
  const files = readdirSync(fileURLToPath(folder), { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll('\\', '/'));
  const loading = files
    .filter((path) => wanted.test(path))
    .sort()
    .map(async (path): Promise<Loaded<T>[]> => {
      const file = `content/tables/${path}`;
      try {
        return [{ file, found: ((await import(new URL(path, folder).href)) as { default: T }).default }];
      } catch (error) {
        if (!failed || !(error instanceof Error)) throw error;
        failed.push({ file, name: '', home: 'common', rows: [], faults: [`can't be read: ${error.message} (${placeOf(error)})`] });
        return [];
      }
    });
  return (await Promise.all(loading)).flat();
}

/** Returns all rows, file by file, also of files that bring several tables at once: `wayIn.ts` and storylines. */
export async function readTables(): Promise<Source[]> {
  const failed: Source[] = [];
  const [files, ways] = await Promise.all([
    load<RowFile>(/^(?!.*(\.test|\.story|\/checks|\/wayIn)\.ts$).*\.ts$/, failed),
    load<FoundWay['found']>(/(\/wayIn|\.story)\.ts$/, failed),
  ]);
  const sources = files.map(({ file, found }) => ({ file, ...found }));
  return [...sources, ...openWays(ways, sources), ...failed];
}

export const readChecks = async (): Promise<TableChecks[]> => (await load<TableChecks>(/\/checks\.ts$/)).map(({ found }) => found);

/** Common tables that the loading screen and the title need already. */
export const OF_TITLE = [
  ...['cop_db', 'cop_process_db', 'update_notice_db', 'ui_open_close_point_event_db', 'ad_banner_int_ui_db'],
  ...['spine_db', 'particle_db', 'anim_node_db', 'sound_db'],
];

/** Rows of both lives, loaded early or late. */
export const COMMON: readonly TableHome[] = ['common', 'later'];
/** Returns the homes whose rows one life sees. */
export const homesOf = (slot: 'slot1' | 'slot2'): readonly TableHome[] => [...COMMON, slot, 'slots', 'screens'];

/** The assets with tables, each with the homes whose rows it holds. */
export const ASSETS: Record<string, readonly TableHome[]> = {
  'cfg/gameRole': ['common'],
  'cfg/later': ['later'],
  'cfg/cfg1': ['slot1', 'slots'],
  'cfg/cfg2': ['slot2', 'slots'],
};

/** Returns the rows that load with the dialogs of a feature, by the name of its folder. */
export function byScreens(sources: readonly Source[]): Map<string, Source[]> {
  const features = new Map<string, Source[]>();
  for (const source of sources) {
    if (source.home !== 'screens') continue;
    const feature = source.file.split('/')[2]!;
    features.set(feature, [...(features.get(feature) ?? []), source]);
  }
  return features;
}

/** Joins the files of each table, in the order of their names. */
export function gather(sources: readonly Source[], homes: readonly TableHome[]): TableSet {
  const tables: Record<string, Record<string, object>> = {};
  for (const { name, home, rows } of sources) {
    if (!homes.includes(home)) continue;
    const table = (tables[name] ??= {});
    for (const row of rows as readonly { id: number | string }[]) table[row.id] = row;
  }
  return tables;
}
