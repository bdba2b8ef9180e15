/** Rows by their id: which ones have had their turn in this round, and in which order they came lately, the newest last. */
export interface Round {
  had: number[];
  lately: number[];
}
type Row = Readonly<{ id: number }>;
const REMEMBERS = 40;

/** What may come now: nothing again before all others have had their turn, and what has ended one round does not begin the next. */
export function dueIn<T extends Row>(rows: readonly T[], { had, lately }: Readonly<Round>): readonly T[] {
  const waiting = rows.filter(({ id }) => !had.includes(id));
  const due = waiting.length > 0 ? waiting : rows;
  const half = Math.floor(rows.length / 2);
  const newest = half > 0 ? lately.slice(-half) : [];
  const rested = due.filter(({ id }) => !newest.includes(id));
  return rested.length > 0 ? rested : due;
}
/** One of these rows has its turn. After the last of them all begin anew. */
export function takeTurn(rows: readonly Row[], round: Round, { id }: Row): void {
  const bAnew = rows.every((row) => round.had.includes(row.id));
  round.had = [...(bAnew ? round.had.filter((one) => !rows.some((row) => row.id === one)) : round.had), id];
  round.lately = [...round.lately, id].slice(-REMEMBERS);
}
