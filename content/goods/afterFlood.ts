import type { Content } from '#content/checks';
import { type Condition, compile, parse } from '@/world/condition/syntax';

/** Values that these variables of conditions can have after the flood. All other variables can have any value. */
const after: Readonly<Record<string, readonly number[]>> = { SINCEFLOOD: [1, 5, 20, 100], FLOODSTAGE: [3, 4], WARNED: [0] };
const mayHold = (node: Condition): boolean => {
  if ('express' in node) {
    const values = after[/^\w+/.exec(node.express)?.[0] ?? ''];
    return !values || values.some((value) => compile(node)(() => value, false));
  }
  const [left, right] = [mayHold(node.left), mayHold(node.right)];
  return node.logic === '&&' ? left && right : left || right;
};
const isOfferedAfter = (condition = ''): boolean => !condition || mayHold(parse(condition));

/** Matches texts that warn of the flood or prepare for it. */
const WARNS = /涨水|高水位|发水？|会再来|清淤|防汛|有备|要发水|水要来|水认得|涨上来/;
const TELL = 'speaks of the water as of something to come, and would be said after it';

/** Returns all turns of a story as text, from the turn `first` on. */
function told(content: Content, first = 0): string {
  const turns = new Set<number>();
  const follow = (id = 0): void => {
    const row = turns.has(id) ? undefined : content.row('story_db', id);
    if (!row) return;
    turns.add(id);
    for (const next of [row.continueJumpId, ...(row.optionJumpId ?? [])]) follow(next);
  };
  follow(first);
  return JSON.stringify([...turns].map((id) => content.row('story_db', id)));
}
const isHis = (content: Content): boolean => content.rows('rebuilding_buildings_db').length > 0;

/** Returns an error message if the text `says`, or the story that it begins, warns of the flood although its condition can still hold afterwards. */
export const warnsTooLate = (content: Content, condition: string | undefined, says: string, storyId?: number): string | false =>
  isHis(content) && WARNS.test(says + told(content, storyId)) && isOfferedAfter(condition) && `${TELL}: add FLOODSTAGE<3 to its condition`;

/** Returns an error message if a step warns of the flood although its series can still begin afterwards. */
export function beginsTooLate(content: Content, step: { id: number; bDry?: boolean; executeTaskStoryId?: number }): string | false {
  if (step.bDry || !isHis(content) || !WARNS.test(JSON.stringify(step) + told(content, step.executeTaskStoryId))) return false;
  let start = step.id;
  for (let before = start; before; before = content.rows('plot_main_task_db').find(({ nextId }) => nextId === start)?.id ?? 0) start = before;
  const begins = [
    content.row('task_trigger_condition_db', start)?.Condition,
    content.row('small_wish_db', start)?.when,
    content.rows('plot_main_task_trigger_db').find(({ startTaskId }) => startTaskId === start)?.startCondition,
  ].filter(Boolean);
  return begins.every(isOfferedAfter) && `${TELL}: wrap its series in untilFlood, or let what begins it end with FLOODSTAGE<3`;
}
