/*
 * Holds the rules that the contractor's tables must keep, so that sites can be finished and
 * workers' talks make sense. Entries that map a field to a table name say where the field's id
 * belongs, with `[]` for a list of ids. A `rule` gets the row and, where it needs other tables,
 * the whole content. Both kinds of building site go through `unbuildable`, which follows bricks
 * from the lines to the baskets and on to the targets.
 */
import { type Content, checks, loops } from '#content/checks';

/** Tools are drawn in rounds 0 to 5, three at a time. */
const ROUNDS = [0, 1, 2, 3, 4, 5];
const DRAWN = 3;

/**
 * Returns what is wrong with a building site that can't be finished. Its belts must make the bricks that its baskets want, and the baskets must want
 * the bricks of its targets.
 */
function unbuildable(content: Content, lines: readonly number[], basketGroup: number, targets: readonly [type: number, amount: number][]) {
  // A line id without a row adds nothing here, so it shows up as bricks that aren't made. Baskets
  // ask for brick ids but targets count brick types, which is why the wanted ids are turned into
  // types before the last test. For group 22, whose baskets want bricks 1 and 2, the lines have to
  // make both.
  const made = new Set(lines.flatMap((id) => content.row('move_brick_product_line_db', id)?.brickId ?? []));
  const baskets = content.rows('move_brick_basket_db').filter(({ goup, type }) => goup === basketGroup && type === 0);
  const wanted = new Set(baskets.flatMap(({ demand }) => demand.map(([brick]) => brick)));
  if (wanted.size === 0) return `no basket that waits has the group ${basketGroup}`;
  if ([...wanted].some((brick) => !made.has(brick))) return 'its baskets want bricks that its lines do not make';
  const types = new Set([...wanted].map((brick) => content.row('move_brick_brick_db', brick)?.type));
  return targets.some(([type]) => !types.has(type)) && 'it counts bricks that no basket wants';
}

/**
 * A rule returns a text when something is wrong, and a falsy value such as false or undefined when
 * the row is fine.
 */
export default checks({
  contracter_engineering_item_db: {
    // `endWorkTime` is the last hour at which a shift can start: 15 + 6 = 21 just passes, 16 + 6 =
    // 22 doesn't.
    rule: ({ endWorkTime, workTime }) => endWorkTime + workTime > 21 && 'the last shift must end by 21:00, when the day does',
  },
  contracter_move_brick_stage_db: {
    'productionLines[]': 'move_brick_product_line_db',
    rule: ({ productionLines, basketGroup, targets }, content) => unbuildable(content, productionLines, basketGroup, targets),
  },
  contracter_long_term_move_brick_stage_db: {
    // The index ties each phase's targets to its own lines and basket group, so the second phase
    // checks `targets2` against `productionLines[1]` and `basketGroups[1]`. The first text found
    // is reported, and a later phase's problem appears once that one is solved.
    rule: ({ productionLines, basketGroups, targets1, targets2, targets3 }, content) =>
      [targets1, targets2, targets3].map((targets, i) => unbuildable(content, productionLines[i]!, basketGroups[i]!, targets)).find(Boolean),
  },
  contracter_move_brick_buff_db: {
    id: 'move_brick_buff_db',
    advId: 'ad_event_db',
    // The answer depends on the whole table and not on the row, so the row is ignored. Both ends
    // of a tool's range count: [0, 2] covers rounds 0, 1 and 2. The comparison with undefined
    // matters because round 0 is falsy and would otherwise pass unnoticed.
    rule: (_tool, content) => {
      const tools = content.rows('contracter_move_brick_buff_db').filter(({ bLongTerm }) => !bLongTerm);
      const short = ROUNDS.find((round) => tools.filter(({ round: [from, to] }) => from <= round && round <= to).length < DRAWN);
      return short !== undefined && `round ${short} has fewer than ${DRAWN} tools`;
    },
  },
  worker_db: {
    'storyIds[]': 'story_db',
    walkOutChatId: 'worker_chat_db',
    // The length has to be exactly ten, so a mood without a word still needs its entry to keep the
    // others in place.
    rule: ({ workerChangeStateWord }) => workerChangeStateWord.length !== 10 && 'a man has a word, or none, for each of ten moods',
  },
  worker_state_db: { workerId: 'worker_db' },
  worker_life_desc_db: { workerId: 'worker_db' },
  worker_chat_db: {
    workerId: 'worker_db',
    'nextIds[]': 'worker_chat_db',
    effectOptionId: 'fix_NPC_option_db',
    preMainTaskId: 'plot_main_task_db',
    // The first broken rule is the one reported. A next id without a row passes the test for
    // another speaker, but counts as a worker's line when the kinds of speakers are compared. The
    // search for circles follows `nextIds` from this talk and ends at a talk without a row.
    rule: ({ id, workerId, bFirst, bPlayer, bBanAutoTrigger, mutexGroup, title, content: words, picture, nextIds }, content) => {
      if (bFirst && !bPlayer && !bBanAutoTrigger && !mutexGroup) return 'he would begin with it again and again: give it a group';
      if (bPlayer && !title) return 'the player picks it by its title';
      if (!words && !picture) return 'it says nothing';
      const nexts = nextIds.map((next) => content.row('worker_chat_db', next));
      if (nexts.some((next) => next && next.workerId !== workerId)) return 'somebody else would answer';
      if (new Set(nexts.map((next) => Boolean(next?.bPlayer))).size > 1) return 'either he goes on, or the player';
      return loops(id, (at) => content.row('worker_chat_db', at)?.nextIds ?? []) && 'it leads round in a circle';
    },
  },
});
