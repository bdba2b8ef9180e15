import type { Content, RowCheck, TableChecks } from '#content/checks';
import type { TableSet, Tables } from '@/cfg';
import { addItemRows } from '@/game/shell/slotTables';
import { findIcon, iconsIn, strangersIn } from '../art/icons';
import { ASSETS, gather, type Source } from './readTables';

type Row = Record<string, unknown> & { id: number | string };

/** Rows and tables that would hide others: two rows of one id, and a table that is both common and a role's. */
export function checkHomes(sources: readonly Source[]): string[] {
  const complaints = new Set<string>();
  for (const homes of Object.values(ASSETS)) {
    const first = new Map<string, string>();
    for (const { file, name, home, rows } of sources) {
      if (!homes.includes(home)) continue;
      for (const { id } of rows as readonly Row[]) {
        const before = first.get(`${name} ${id}`);
        if (before) complaints.add(`${file}: ${name} ${id} stands in ${before} already`);
        else first.set(`${name} ${id}`, file);
      }
    }
  }
  const common = new Map(sources.filter(({ home }) => home === 'common').map(({ name, file }) => [name, file]));
  for (const { file, name, home } of sources) {
    if (home !== 'common' && common.has(name)) complaints.add(`${file}: ${name} is common in ${common.get(name)}, and a role's table would hide it`);
  }
  return [...complaints];
}

/** `items[].0` of a row: the first part of each element of its list. */
function values(value: unknown, path: string): unknown[] {
  const [, name, list, rest] = /^(\w+)?(\[\])?\.?(.*)$/.exec(path)!;
  if (name === undefined && !list) return [value];
  const found = name === undefined ? value : (value as Record<string, unknown> | undefined)?.[name];
  if (found === undefined || found === null) return [];
  return list ? (found as unknown[]).flatMap((one) => values(one, rest!)) : values(found, rest!);
}

/** Everything that is wrong with the rows, each with its file, its id and its column. */
export function checkTables(sources: readonly Source[], checks: readonly TableChecks[]): string[] {
  const complaints = new Set(checkHomes(sources));
  const common = gather(sources, ['common']);
  for (const slot of ['slot1', 'slot2'] as const) {
    const tables = { ...common, ...gather(sources, [slot, 'slots']) };
    // Feed, pigs and what the sea leaves lie in the bag as well.
    tables.item_template_db = { ...tables.item_template_db };
    addItemRows(tables as TableSet);
    const content: Content = {
      row: <T extends keyof Tables>(table: T, id: number | string | undefined) => tables[table]?.[id ?? ''] as Tables[T] | undefined,
      rows: <T extends keyof Tables>(table: T) => Object.values(tables[table] ?? {}) as Tables[T][],
    };
    for (const { file, name, home, rows } of sources) {
      if (home !== 'common' && home !== slot && home !== 'slots') continue;
      const own = checks.flatMap((of) => Object.entries((of as Record<string, object>)[name] ?? {})) as [string, string | RowCheck<Row>][];
      for (const row of rows as readonly Row[]) {
        const complain = (what: string) => complaints.add(`${file}: ${name} ${row.id}: ${what}`);
        for (const [column, value] of Object.entries(row)) {
          for (const icon of iconsIn(value)) if (!findIcon(icon)) complain(`${column} names the icon ${icon}, which nobody draws`);
          for (const stranger of strangersIn(value)) complain(`${column} shows ${stranger}, whom nobody draws`);
        }
        for (const [column, check] of own) {
          if (typeof check === 'function') {
            const complaint = check(row, content);
            if (complaint) complain(complaint);
          } else {
            for (const id of values(row, column))
              if (id && !tables[check]?.[id as string]) complain(`${column} names ${id}, which is not in ${check}`);
          }
        }
      }
    }
  }
  return [...complaints];
}
