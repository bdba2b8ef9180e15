import type { Tables } from '@/cfg';

/** Looks at one row. What it returns is shown to the row's author: say what to do. */
export type RowCheck<Row> = (row: Row, content: Content) => string | false | undefined;

/** The tables as one role slot sees them. */
export interface Content {
  row<T extends keyof Tables>(table: T, id: number | string | undefined): Tables[T] | undefined;
  rows<T extends keyof Tables>(table: T): Tables[T][];
}

/** Columns in which a row names things, or a function that finds them. */
export type Things<Row> = readonly Column<Row>[] | ((row: Row) => readonly (number | undefined)[]);

type Column<Row> = `${keyof Row & string}${'' | `.${string}` | `[]${string}`}`;

/**
 * What must hold for the rows of a feature, in a file `checks.ts` beside them. A column that names rows of another table stands with
 * that table: `itemId: 'item_template_db'`, and for lists of [id, amount] `'items[].0': 'item_template_db'`. 0 and '' name nothing.
 * `gives` says where a player gets things from, `wants` what they are good for: no thing may be without either.
 */
export type TableChecks = {
  [T in keyof Tables]?: { [C in Column<Tables[T]>]?: keyof Tables } & {
    rule?: RowCheck<Tables[T]>;
    gives?: Things<Tables[T]>;
    wants?: Things<Tables[T]>;
  };
} & {
  /** Things that code hands out, and things that it asks for or does something with. */
  inCode?: { gives?: readonly number[]; wants?: readonly number[] };
};

export const checks = (of: TableChecks): TableChecks => of;

/** Whether one comes back to where one was, going on from there: rows of talks and stories must not lead round in a circle. */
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

/** All that can be read in a talk, whatever one answers. */
export function wordsOf(storyId: number | undefined, content: Content, read = new Set<number>()): string[] {
  const turn = content.row('story_db', storyId);
  if (!turn || read.has(turn.id)) return [];
  read.add(turn.id);
  const { conversation, narrator, textOptions = [], optionReplies = [], extraWord, optionJumpId = [], continueJumpId } = turn;
  const words = [conversation, narrator, ...textOptions, ...optionReplies.map((reply) => reply?.words), extraWord].filter((one) => one !== undefined);
  return [...words, ...[...optionJumpId, continueJumpId].flatMap((next) => wordsOf(next, content, read))];
}
