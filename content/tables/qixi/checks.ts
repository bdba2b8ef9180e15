/*
 * Checks the Qixi tables for missing targets, overlong lines and a picture that cannot be
 * completed.
 */
import { checks } from '#content/checks';

/**
 * The number of different jigsaw pieces that the days together must bring.
 */
const PIECES = 9;
/** Characters that fit into a line on the page. */
const LINE = 14;

export default checks({
  qixi_task_db: {
    taskId4: 'plot_main_task_db',
    taskId11: 'plot_main_task_db',
    taskId18: 'plot_main_task_db',
    // A rule gives false when the row is fine and a message when it is not. Any column with Desc
    // in its name is measured.
    rule: (row) =>
      Object.entries(row).some(([column, says]) => column.includes('Desc') && String(says).length > LINE) &&
      'has a line that is too long for its card',
  },
  qixi_daily_reward_db: {
    gives: ['rewards1_4.0', 'rewards1_11.0', 'rewards1_18.0', 'rewards2_4.0', 'rewards2_11.0', 'rewards2_18.0'],
    // Looks at the whole table, whichever row it is called for.
    rule: (_row, { rows }) => {
      // Repeated pieces count once, so nine entries with one repeat give 8 and fail.
      const all = rows('qixi_daily_reward_db').flatMap((day) => day.rewards3_4);
      return new Set(all).size !== PIECES && `the days bring ${new Set(all).size} different pieces, and the picture has ${PIECES}`;
    },
  },
  qixi_jigsaw_reward_db: { gives: ['rewards[].0'] },
});
