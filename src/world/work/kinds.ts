declare const known: unique symbol;
/** A kind of job or game, by which festivals reward it. It isn't an `E_JOB_ID`. */
export type WorkKind = number & { readonly [known]: true };
const kinds = <Word extends string>(numbers: Record<Word, number>) => numbers as Readonly<Record<Word, WorkKind>>;

/**
 * Kinds of jobs and games that festivals reward. `dragon_boat_work_db` says what each is worth. A new kind takes the next number.
 * @piece work
 */
export const WORK = kinds({
  bricks: 1,
  sorting: 2,
  delivery: 3,
  bathReception: 4,
  netManager: 5,
  breakfast: 6,
  gomoku: 7,
  chess: 8,
  fishing: 10,
  waiter: 11,
  massage: 12,
  workshop: 13,
  lottery: 14,
  garbage: 15,
  moving: 16,
  guard: 17,
  treasure: 18,
  disFlyer: 19,
  washing: 20,
});
