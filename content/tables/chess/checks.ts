/*
 * Checks that the chess tables fit together: boards can be laid out, rows that name a board find
 * it, texts fit their space and rewards exist. A rule returns something falsy for a good row and
 * otherwise a text that says what is wrong with it.
 */
import { type Content, checks } from '#content/checks';
import { gridOf, readGrid } from '@/game/chess/grid';
import { STAGE_POOL_SIZES } from '@/game/chess/mgrChinessChessChallenge';

/**
 * Boards are found by name, not by id, so renaming one fails every row that still uses the old
 * name.
 */
const isLaidOut = (content: Content, board: string) => content.rows('chess_bishop_ending_db').some(({ name }) => name === board);
const SAYS = 16;

export default checks({
  chess_bishop_ending_db: {
    // `readGrid` gives nothing usable for a board that can't be set up, and that alone fails the
    // row.
    rule: ({ board }) => !readGrid(gridOf(board)) && 'cannot be laid out with one box of pieces, each where it can come, and both kings at home',
  },
  memory_chess_bishop_ending_db: {
    rule: ({ mapName }, content) => !isLaidOut(content, mapName) && `plays ${mapName}, which nobody has laid out`,
  },
  chess_challenge_bishop_ending: {
    // The board comes first: the length of the shown name is looked at only when the board exists.
    rule: ({ name, endingNmae }, content) =>
      (!isLaidOut(content, name) && `is a name for ${name}, which nobody has laid out`) ||
      (!/^.{4,5}$/.test(endingNmae) && 'needs four or five signs: a table shows it in two lines'),
  },
  chiness_chess_challenge_db: {
    rule: ({ begins, habits, wins, loses, advice }) => {
      // Reports just the first line that is too long, so another may turn up once it is shortened.
      // Exactly 16 signs still pass.
      const long = [begins, ...habits, wins, loses, advice].find((line) => line.length > SAYS);
      return long && `says more than ${SAYS} signs at once: ${long}`;
    },
  },
  chiness_chess_challenge_reward_db: { gives: ['reward[].0'] },
  chiness_chess_challenge_base_config: {
    'challengeRefreshPlotTaskId[]': 'plot_main_task_db',
    // The largest of the daily number and the stage pools decides. With 3 a day and a largest pool
    // of 8, seven opponents fail and eight pass.
    rule: ({ daliyNpcAmount }, content) =>
      content.rows('chiness_chess_challenge_db').length < Math.max(daliyNpcAmount, ...STAGE_POOL_SIZES) &&
      'wants more opponents than chiness_chess_challenge_db has',
  },
  chinese_chess_self_made_count_reward_db: {
    gives: ['reward.0'],
    // `reward` is one pair of item and amount, not a list of pairs, so its first element is the
    // item id.
    rule: ({ reward }, content) => !content.row('item_template_db', reward[0]) && 'gives a thing that does not exist',
  },
  chinese_chess_self_made_challenge_count_reward_db: {
    gives: ['reward.0'],
    rule: ({ reward }, content) => !content.row('item_template_db', reward[0]) && 'gives a thing that does not exist',
  },
  chinese_chess_self_made_config_db: { gives: ['rewards1[].0'], 'rewards2[].0': 'item_template_db' },
});
