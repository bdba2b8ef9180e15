import type { Tables } from '@/cfg';

/** Checks one row. Returns what its author has to do, or nothing if the row is fine. */
export type RowCheck<Row> = (row: Row, content: Content) => string | false | undefined;

/** The tables as one of the two lives sees them. */
export interface Content {
  row<T extends keyof Tables>(table: T, id: number | string | undefined): Tables[T] | undefined;
  rows<T extends keyof Tables>(table: T): Tables[T][];
}

/** Columns in which a row names items, or a function that finds them. */
export type Things<Row> = readonly Column<Row>[] | ((row: Row) => readonly (number | undefined)[]);

type Column<Row> = `${keyof Row & string}${'' | `.${string}` | `[]${string}`}`;

/**
 * Checks for the rows of a feature, in a file `checks.ts` beside them. A column that names rows of another table gets that table's name: `itemId:
 * 'item_template_db'`, and for lists of [id, amount] `'items[].0': 'item_template_db'`. 0 and '' name nothing. `gives`: items that the player gets
 * there. `wants`: items that are needed or used there. Every item needs both.
 */
export type TableChecks = {
  [T in keyof Tables]?: { [C in Column<Tables[T]>]?: keyof Tables } & {
    rule?: RowCheck<Tables[T]>;
    gives?: Things<Tables[T]>;
    wants?: Things<Tables[T]>;
  };
} & {
  /** Items that code gives, and items that code needs or does something with. */
  inCode?: { gives?: readonly number[]; wants?: readonly number[] };
};

export const checks = (of: TableChecks): TableChecks => of;

/** Whether the ways on from a row lead in a circle, which talks and stories must not do. */
export function loops(start: number, after: (id: number) => readonly number[]): boolean {
  const way = new Set<number>();
  const done = new Set<number>();
  const visit = (id: number): boolean => {
    if (way.has(id)) return true;
    if (done.has(id)) return false;
    way.add(id);
    const back = after(id).some((next) => next > 0 && visit(next));
    way.delete(id);
    done.add(id);
    return back;
  };
  return visit(start);
}

/** All texts that can be read in a talk, whatever the player answers. */
export function wordsOf(storyId: number | undefined, content: Content, read = new Set<number>()): string[] {
  const turn = content.row('story_db', storyId);
  if (!turn || read.has(turn.id)) return [];
  read.add(turn.id);
  const { conversation, narrator, textOptions = [], optionReplies = [], extraWord, optionJumpId = [], continueJumpId } = turn;
  const words = [conversation, narrator, ...textOptions, ...optionReplies.map((reply) => reply?.words), extraWord].filter((one) => one !== undefined);
  return [...words, ...[...optionJumpId, continueJumpId].flatMap((next) => wordsOf(next, content, read))];
}
