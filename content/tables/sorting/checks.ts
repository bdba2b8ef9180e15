/*
 * Checks the tables of the sorting job, and keeps tasks from counting its shifts by job number.
 */
import { checks } from '#content/checks';

export default checks({
  base_task_db: {
    rule: ({ exeMsg, param }) =>
      exeMsg === 'MSG_FINISH_JOB' && param === '9' && 'shifts at the parcel station end the same job: count what was earned by sorting',
  },
  diversion_title_db: {
    // The end may fall exactly on the limit: 19 + 2 is 21 and passes.
    rule: ({ openEndTime, workUseTime }) => openEndTime + workUseTime > 21 && 'the last shift must end by 21:00, when the day does',
  },
  diversion_stage_db: {
    'goods[]': 'diversion_goods_db',
    guideStoryId: 'story_db',
    // These are the numbers that ALL lists in the stage table.
    rule: ({ exits }) => exits.some((exit) => exit < 1 || exit > 6) && 'doors count from 1 to 6',
  },
  diversion_special_config_db: {
    storyId: 'story_db',
    firstStageId: 'diversion_stage_db',
  },
});
