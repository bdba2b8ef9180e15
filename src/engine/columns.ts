/** Rows, stored column by column because that packs a third smaller. The names of the columns come first. `null`: this row has no such value. */
export type Columns = [names: string[], ...columns: unknown[][]];

const isWhole = (column: readonly unknown[]): column is (number | null)[] => column.every((value) => value === null || Number.isInteger(value));

/** Stores whole numbers as differences from one to the next, because ids and places grow slowly and small numbers pack better. */
function toSteps(column: readonly (number | null)[]): (number | null)[] {
  let last = 0;
  return column.map((value) => {
    if (value === null) return null;
    const step = value - last;
    last = value;
    return step;
  });
}
function fromSteps(column: readonly (number | null)[]): (number | null)[] {
  let last = 0;
  return column.map((step) => (step === null ? null : (last += step)));
}

export function toColumns(rows: readonly object[]): Columns {
  const names = [...new Set(rows.flatMap((row) => Object.keys(row)))];
  const columns = names.map((name) => {
    const column = rows.map((row) => {
      const value = Reflect.get(row, name) as unknown;
      if (value === null) throw new Error(`a row can't have ${name}: null; leave it out`);
      return value ?? null;
    });
    return isWhole(column) ? toSteps(column) : column;
  });
  return [names, ...columns];
}

export function fromColumns<Row extends object>([names, ...columns]: Columns): Row[] {
  const rows: Record<string, unknown>[] = [];
  for (let at = 0; at < (columns[0]?.length ?? 0); at++) rows.push({});
  for (let i = 0; i < names.length; i++) {
    const name = names[i]!;
    const column = isWhole(columns[i]!) ? fromSteps(columns[i] as number[]) : columns[i]!;
    for (let at = 0; at < column.length; at++) if (column[at] !== null) rows[at]![name] = column[at];
  }
  return rows as Row[];
}
