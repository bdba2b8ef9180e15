import { type Columns, fromColumns } from './engine/columns';
import { keepQuick } from './engine/keepQuick';
import { onceForAll } from './engine/platform/onceForAll';

/** The tables of the game and their rows. A feature adds its tables where it declares their rows: `declare module '@/cfg' { interface Tables { … } }`. */
export interface Tables {}

export type Cfg = { [K in keyof Tables as `get_${K}`]: (id: number | string) => Readonly<Tables[K]> | undefined } & {
  [K in keyof Tables as `forDb_${K}`]: (visit: (id: string, row: Readonly<Tables[K]>) => unknown) => void;
} & { [K in keyof Tables as `get_${K}_map`]: () => Readonly<Record<string, Readonly<Tables[K]>>> } & {
  getDb(table: string): Readonly<Record<string, object>>;
  setAllDbs(tables: TableSet): void;
};

/** Table name → row id → row. A set may get other tables; what stands in a table is never written into, for all lives share it. */
export type TableSet = Record<string, Table>;
type Table = Readonly<Record<string, object>>;

/** Puts a table into a set, built at its first use: most of the hundreds aren't needed for hours. */
function setLazily(set: TableSet, name: string, build: () => Table): void {
  const put = (value: Table): Table => {
    Object.defineProperty(set, name, { value, writable: true, enumerable: true, configurable: true });
    return value;
  };
  Object.defineProperty(set, name, { get: () => put(build()), set: put, enumerable: true, configurable: true });
}

/** Tables that stand in a text, with a line for each: its name, a space, and its rows as columns. */
export function tablesOf(text: string): TableSet {
  const set: TableSet = {};
  for (const line of onceForAll('lines', [text], () => text.split('\n'))) {
    const space = line.indexOf(' ');
    const build = (): Table => {
      const table: Record<string, object> = {};
      for (const row of fromColumns<{ id: string }>(JSON.parse(line.slice(space + 1)) as Columns)) table[row.id] = row;
      return table;
    };
    setLazily(set, line.slice(0, space), () => onceForAll('rows', [line], build));
  }
  return set;
}

let tables: TableSet = {};
/** What has come with the dialogs of features. Every life finds it. */
const ofScreens: TableSet = {};
export const joinTables = (more: TableSet): void => {
  for (const name of Object.keys(more)) setLazily(ofScreens, name, () => more[name]!);
};
/** What this life was asked for and did not have. */
const missed = new Set<string>();
function tableOf(name: string): Table | undefined {
  const table = tables[name] ?? ofScreens[name];
  if (!table) missed.add(name);
  return table;
}
const joined = (table: Table, more: Table): Table => onceForAll('joined', [table, more], () => ({ ...table, ...more }));
/** Adds rows that come later than the others. Code that has asked for such a table too early was given an empty one. */
export function addRows(to: TableSet, more: TableSet): void {
  for (const name of Object.keys(more)) {
    if (to === tables && missed.has(name))
      console.error(`${name} was asked for before it came: its rows belong to the first morning, so they are common`);
    // Not looked at yet, or it would be built here.
    const before = Object.getOwnPropertyDescriptor(to, name);
    setLazily(to, name, () => (before ? joined((before.get?.() ?? before.value) as Table, more[name]!) : more[name]!));
  }
}

/** Puts other rows in the place of those of a table, once somebody looks at it. */
export function changeRows(set: TableSet, name: string, change: (row: Readonly<Record<string, unknown>>) => object): void {
  const before = Object.getOwnPropertyDescriptor(set, name);
  if (!before) return;
  const rows = () => Object.entries((before.get?.() ?? before.value) as Record<string, Record<string, unknown>>);
  setLazily(set, name, () => Object.fromEntries(rows().map(([id, row]) => [id, change(row)])));
}

/** The ids of a table as a list: many are gone through several times a second. */
const ids = onceForAll('ids of tables', [], () => new WeakMap<Table, readonly string[]>());
function idsOf(table: Table): readonly string[] {
  let known = ids.get(table);
  if (!known) {
    known = Object.keys(table);
    ids.set(table, known);
  }
  return known;
}

/**
 * What is made of a table's rows once, where somebody would go through them several times a second: `const pages = madeOf('small_wish_db', (rows) =>
 * rows.filter(({ bPage }) => bPage))`. A life with other rows gets its own.
 */
export function madeOf<Name extends keyof Tables, T>(name: Name, make: (rows: readonly Tables[Name][]) => T): () => T {
  let made: { of: object | undefined; it: T } | undefined;
  return () => {
    const table = tableOf(name);
    if (made?.of !== table || !made) made = { of: table, it: make(Object.values(table ?? {}) as Tables[Name][]) };
    return made.it;
  };
}

/** The rows of a table by something else than their id. */
export function filed<Name extends keyof Tables, Key>(
  name: Name,
  keyOf: (row: Tables[Name]) => Key,
): () => ReadonlyMap<Key, readonly Tables[Name][]> {
  return madeOf(name, (rows) => {
    const files = new Map<Key, Tables[Name][]>();
    for (const row of rows) {
      const key = keyOf(row);
      const file = files.get(key);
      if (file) file.push(row);
      else files.set(key, [row]);
    }
    return files;
  });
}
/** Looks rows up by something else than their id: `const ofType = rowsBy('special_event_db', ({ triggerType }) => triggerType)`. */
export function rowsBy<Name extends keyof Tables, Key>(name: Name, keyOf: (row: Tables[Name]) => Key): (key: Key) => readonly Tables[Name][] {
  const files = filed(name, keyOf);
  return (key) => files().get(key) ?? [];
}

/** What one accessor does; a table that is not there is empty. */
function accessor(name: string): unknown {
  if (name === 'getDb') return (table: string) => tableOf(table) ?? {};
  if (name === 'setAllDbs') {
    return (next: TableSet) => {
      tables = next;
      missed.clear();
    };
  }
  const map = /^get_(\w+)_map$/.exec(name)?.[1];
  if (map) return () => tableOf(map) ?? {};
  const one = /^get_(\w+)$/.exec(name)?.[1];
  if (one) return (id: number | string) => tableOf(one)?.[id];
  const all = /^forDb_(\w+)$/.exec(name)?.[1];
  if (!all) return undefined;
  return (visit: (id: string, row: object) => unknown) => {
    const table = tableOf(all);
    if (!table) return;
    for (const id of idsOf(table)) if (visit(id, table[id]!) === true) return;
  };
}

/**
 * `cfg.get_farm_order_db(3)`, `cfg.forDb_farm_order_db((id, row) => …)`, `cfg.get_farm_order_db_map()`. Accessors are made when first asked
 * for, and from then on found without asking again.
 */
export const cfg: Cfg = keepQuick(
  Object.create(
    new Proxy(
      {},
      {
        get(_, name) {
          if (typeof name !== 'string') return undefined;
          const value = accessor(name);
          if (value) Object.defineProperty(cfg, name, { value, writable: true, configurable: true });
          return value;
        },
      },
    ),
  ),
);

/**
 * Which role slot a table's rows are for. Common tables are there from the start, the others once a slot is played; those of `screens`
 * travel with the first dialog of their feature, and those of `later` come when a newcomer has found his feet.
 */
export type TableHome = 'common' | 'later' | 'slot1' | 'slot2' | 'slots' | 'screens';

export interface RowFile {
  name: string;
  home: TableHome;
  rows: readonly object[];
}

/** The rows of a table, as a file of `content/tables` exports them. Several files may bring rows for one table. */
export const rows = <K extends keyof Tables>(name: K, home: TableHome, list: readonly Tables[K][]): RowFile => ({
  name,
  home,
  rows: list as readonly object[],
});
