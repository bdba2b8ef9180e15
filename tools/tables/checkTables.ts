import type { Content, RowCheck, TableChecks } from '#content/checks';
import type { TableSet, Tables } from '@/cfg';
import { addItemRows, alsoItems } from '@/world/role/slotTables';
import { findIcon, iconsIn, strangersIn } from '../art/icons';
import { ASSETS, COMMON, gather, homesOf, type Source } from './readTables';

type Row = Record<string, unknown> & { id: number | string };

/** Returns what is wrong with whole files. */
export const faultsOf = (sources: readonly Source[]): string[] =>
  sources.flatMap(({ file, faults = [] }) => faults.map((fault) => `${file}: ${fault}`));

/** Returns the rows and tables that would hide others: two rows with one id, and a table that is both common and of one life. */
export function checkHomes(sources: readonly Source[]): string[] {
  const complaints = new Set<string>();
  for (const homes of [COMMON, ...Object.values(ASSETS), ['screens']]) {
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
  const common = new Map(sources.filter(({ home }) => COMMON.includes(home)).map(({ name, file }) => [name, file]));
  for (const { file, name, home } of sources) {
    if (home === 'later' && name in alsoItems)
      complaints.add(`${file}: ${name} also lies in the bag, which is there from the first morning: it is common`);
    if (!COMMON.includes(home) && common.has(name))
      complaints.add(`${file}: ${name} is common in ${common.get(name)}, and a role's table would hide it`);
  }
  return [...complaints];
}

/** Returns the values at a path. `items[].0`: the first part of each element of the list. */
export function values(value: unknown, path: string): unknown[] {
  const [, name, list, rest] = /^(\w+)?(\[\])?\.?(.*)$/.exec(path)!;
  if (name === undefined && !list) return [value];
  const found = name === undefined ? value : (value as Record<string, unknown> | undefined)?.[name];
  if (found === undefined || found === null) return [];
  return list ? (found as unknown[]).flatMap((one) => values(one, rest!)) : values(found, rest!);
}

/** Returns the icons and faces of a row that have no drawing. */
const undrawn = (row: Row): string[] =>
  Object.entries(row).flatMap(([column, value]) => [
    ...iconsIn(value)
      .filter((icon) => !findIcon(icon))
      .map((icon) => `${column} names the icon ${icon}, which nobody draws`),
    ...strangersIn(value).map(
      (stranger) => `${column} shows ${stranger}, whom nobody draws: people stand in art/people/cast.ts, their faces in portraits.ts`,
    ),
  ]);

type Rule = [column: string, check: string | RowCheck<Row>];
/** Returns the rules of a column. Columns listed in `gives` and `wants` have to name items. */
const ruleOf = ([column, check]: [string, unknown]): Rule[] => {
  if (column !== 'gives' && column !== 'wants') return [[column, check] as Rule];
  return Array.isArray(check) ? check.map((named: string): Rule => [named, 'item_template_db']) : [];
};
/** Returns where a row breaks a rule of its table, or names an id that isn't in the table of that column. */
const broken = (row: Row, rules: readonly Rule[], content: Content, tables: TableSet): string[] =>
  rules.flatMap(([column, check]) => {
    if (typeof check === 'function') return check(row, content) || [];
    const lost = values(row, column).filter((id) => id && !tables[check]?.[id as string]);
    return lost.map((id) => `${column} names ${id}, which is not in ${check}`);
  });

/** Returns all tables as one life sees them. */
export function tablesOf(sources: readonly Source[], slot: 'slot1' | 'slot2'): TableSet {
  const tables = gather(sources, homesOf(slot));
  addItemRows(tables);
  return tables;
}

/** Returns everything that is wrong with the rows, each with its file, its id and its column. */
export function checkTables(sources: readonly Source[], checks: readonly TableChecks[]): string[] {
  const complaints = new Set([...faultsOf(sources), ...checkHomes(sources)]);
  for (const slot of ['slot1', 'slot2'] as const) {
    const tables = tablesOf(sources, slot);
    const content: Content = {
      row: <T extends keyof Tables>(table: T, id: number | string | undefined) => tables[table]?.[id ?? ''] as Tables[T] | undefined,
      rows: <T extends keyof Tables>(table: T) => Object.values(tables[table] ?? {}) as Tables[T][],
    };
    for (const { file, name, home, rows } of sources) {
      if (!homesOf(slot).includes(home)) continue;
      const rules = checks.flatMap((of) => Object.entries((of as Record<string, object>)[name] ?? {}).flatMap(ruleOf));
      for (const row of rows as readonly Row[])
        for (const what of [...undrawn(row), ...broken(row, rules, content, tables)]) complaints.add(`${file}: ${name} ${row.id}: ${what}`);
    }
  }
  return [...complaints];
}
