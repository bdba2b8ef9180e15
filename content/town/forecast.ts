type Day = [year: number, month: number, day: number];
interface Turn {
  turn: number;
  /** Local midnights; months count from 0. */
  from: Day;
  until: Day;
  /** Ids of the ten candidates. */
  candidates: number[];
}

/** Four turns a year, from January 2026 on; the candidates of turn 3 are 301 to 310. */
export const forecast: readonly Turn[] = Array.from({ length: 16 }, (_, i) => ({
  turn: i + 1,
  from: [2026, 3 * i, 1],
  until: [2026, 3 * i + 2, 15],
  candidates: Array.from({ length: 10 }, (_, k) => 100 * (i + 1) + k + 1),
}));
