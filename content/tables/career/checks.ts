/*
 * Declares what must hold for the career tables: which columns refer to rows elsewhere, and rules
 * that return a message for a bad row and something falsy for a good one.
 */
import { checks } from '#content/checks';

export default checks({
  working_stage_evaluate_db: {
    // Looks through the whole table, because the row with minScore 0 may be any row of the same
    // attrId.
    rule: ({ attrId }, content) =>
      !content.rows('working_stage_evaluate_db').some((row) => row.attrId === attrId && row.minScore === 0) &&
      `nobody whose best is ${attrId} has a title at first: add a row with minScore 0`,
  },
  working_stage_deed_db: {
    gives: ['rewards[].0'],
    unlockTaskId: 'plot_main_task_db',
    finishNeedTaskId: 'plot_main_task_db',
    'baseTaskIds[]': 'base_task_db',
  },
  working_stage_picture_db: { wants: ['id'] },
  working_road_task_db: { taskId: 'plot_main_task_db' },
  working_road_branch_task_db: { taskId: 'plot_main_task_db' },
  working_road_npc_words_db: {
    spineId: 'spine_db',
    // A line of exactly 20 signs still passes, and punctuation counts.
    rule: ({ words }) => words.some((line) => line.length > 20) && 'whoever comes along has breath for 20 signs',
  },
  working_road_base_config_db: { rule: ({ roleWords }) => roleWords.some((line) => line.length > 20) && 'a line has room for 20 signs' },
});
