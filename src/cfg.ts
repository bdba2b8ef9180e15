import { type Columns, fromColumns } from './engine/columns';
import { keepQuick } from './engine/keepQuick';
import { onceForAll } from './engine/platform/onceForAll';

/**
 * Name of each table and the type of its rows. A feature adds its own tables beside its row types: `declare module '@/cfg' { interface Tables { … }
 * }`.
 */
export interface Tables {}

export type Cfg = { [K in keyof Tables as `get_${K}`]: (id: number | string) => Readonly<Tables[K]> | undefined } & {
  [K in keyof Tables as `forDb_${K}`]: (visit: (id: string, row: Readonly<Tables[K]>) => unknown) => void;
} & { [K in keyof Tables as `get_${K}_map`]: () => Readonly<Record<string, Readonly<Tables[K]>>> } & {
  getDb(table: string): Readonly<Record<string, object>>;
  setAllDbs(tables: TableSet): void;
};

/** Table name → row id → row. A set may get other tables, but a table itself is never changed, because all lives share it. */
export type TableSet = Record<string, Table>;
type Table = Readonly<Record<string, object>>;

/** Adds a table to a set and builds it at its first use, because most of the hundreds of tables aren't needed for hours. */
function setLazily(set: TableSet, name: string, build: () => Table): void {
  const put = (value: Table): Table => {
    Object.defineProperty(set, name, { value, writable: true, enumerable: true, configurable: true });
    return value;
  };
  Object.defineProperty(set, name, { get: () => put(build()), set: put, enumerable: true, configurable: true });
}

/** Returns the tables of a text with one line for each: its name, a space, and its rows as columns. */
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
/** Tables that were loaded with the dialogs of features. Every life can read them. */
const ofScreens: TableSet = {};
export const joinTables = (more: TableSet): void => {
  for (const name of Object.keys(more)) setLazily(ofScreens, name, () => more[name]!);
};
/** Names of tables that this life asked for before they were loaded. */
const missed = new Set<string>();
function tableOf(name: string): Table | undefined {
  const table = tables[name] ?? ofScreens[name];
  if (!table) missed.add(name);
  return table;
}
const joined = (table: Table, more: Table): Table => onceForAll('joined', [table, more], () => ({ ...table, ...more }));
/** Adds rows that are loaded later. Reports an error if code has already asked for such a table, because it got an empty one. */
export function addRows(to: TableSet, more: TableSet): void {
  for (const name of Object.keys(more)) {
    if (to === tables && missed.has(name))
      console.error(`${name} was asked for before it came: its rows belong to the first morning, so they are common`);
    // Takes the descriptor, because reading the property would build the table now.
    const before = Object.getOwnPropertyDescriptor(to, name);
    setLazily(to, name, () => (before ? joined((before.get?.() ?? before.value) as Table, more[name]!) : more[name]!));
  }
}

/** Changes each row of a table, when the table is first read. */
export function changeRows(set: TableSet, name: string, change: (row: Readonly<Record<string, unknown>>) => object): void {
  const before = Object.getOwnPropertyDescriptor(set, name);
  if (!before) return;
  const rows = () => Object.entries((before.get?.() ?? before.value) as Record<string, Record<string, unknown>>);
  setLazily(set, name, () => Object.fromEntries(rows().map(([id, row]) => [id, change(row)])));
}

/** The ids of each table as a list, kept because many tables are gone through several times a second. */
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
 * Returns a function that makes a value from the rows of a table and keeps it, for code that would else go through them several times a second:
 * `const pages = madeOf('small_wish_db', (rows) => rows.filter(({ bPage }) => bPage))`. A life with other rows gets its own value.
 */
export function madeOf<Name extends keyof Tables, T>(name: Name, make: (rows: readonly Tables[Name][]) => T): () => T {
  let made: { of: object | undefined; it: T } | undefined;
  return () => {
    const table = tableOf(name);
    if (made?.of !== table || !made) made = { of: table, it: make(Object.values(table ?? {}) as Tables[Name][]) };
    return made.it;
  };
}

/** Groups the rows of a table by another key than their id. */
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
/** Finds rows by another key than their id: `const ofType = rowsBy('special_event_db', ({ triggerType }) => triggerType)`. */
export function rowsBy<Name extends keyof Tables, Key>(name: Name, keyOf: (row: Tables[Name]) => Key): (key: Key) => readonly Tables[Name][] {
  const files = filed(name, keyOf);
  return (key) => files().get(key) ?? [];
}

/** Returns the accessor of this name. It treats a missing table as empty. */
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
 * All tables: `cfg.get_farm_order_db(3)`, `cfg.forDb_farm_order_db((id, row) => …)`, `cfg.get_farm_order_db_map()`. An accessor is made when it is
 * first asked for, and then kept as a property.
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
 * Time at which the rows of a table are loaded. `common`: at the start. `slot1`, `slot2`, `slots`: with the son's life, the sister's, or either.
 * `screens`: with the first dialog of their feature. `later`: shortly after a new player has entered the town.
 */
export type TableHome = 'common' | 'later' | 'slot1' | 'slot2' | 'slots' | 'screens';

export interface RowFile {
  name: string;
  home: TableHome;
  rows: readonly object[];
}

/** Declares rows of a table, in a file of `content/tables`. Several files may bring rows for one table. */
export const rows = <K extends keyof Tables>(name: K, home: TableHome, list: readonly Tables[K][]): RowFile => ({
  name,
  home,
  rows: list as readonly object[],
});
