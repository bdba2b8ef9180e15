/*
 * Checks the tables of farmhands and wardens: references must lead to existing rows, and texts
 * must fit. Rules give a message for a bad row, and only the first one that applies.
 */
import { checks } from '#content/checks';

/**
 * Most signs in a line spoken on the field, for workers and wardens alike.
 */
const BUBBLE = 16;

/**
 * A key with [] is checked for each entry of the list.
 */
export default checks({
  farm_worker_db: {
    wants: ['fragmentItemId', 'unlockItemId'],
    spineId: 'spine_db',
    // A street name is required only of workers with bCreateNewRow.
    rule: ({ name, identity, willWorkTimePeriod, says, bCreateNewRow, id }, content) =>
      (willWorkTimePeriod.length === 0 && `${name} never begins to work`) ||
      (identity.length > 7 && `${name}: say in seven signs who that is`) ||
      (Object.values(says)
        .flat()
        .some((line) => line.length > BUBBLE) &&
        `${name} says more on the field than fits into a bubble`) ||
      (bCreateNewRow && !content.row('fix_NPC_feedback_db', id) && `${name} has no name in the street`),
  },
  farm_worker_upgrade_db: {
    workerId: 'farm_worker_db',
    // Talents and levels are matched by position.
    rule: ({ talentIds, talentLevels }) => talentIds.length !== talentLevels.length && 'a talent has no level',
  },
  farm_worker_develop_db: { workerId: 'farm_worker_db' },
  farm_worker_draw_pool_db: {
    // Searches by dropId, not by row id.
    rule: ({ dropId }, content) => !content.rows('drop_db').some((row) => row.dropId === dropId) && `nothing drops from ${dropId}`,
  },
  farm_worker_draw_db: { 'probabilityPublicity[].0': 'farm_worker_db', 'previewToolIds[]': 'farm_tool_db', 'previewWorkerIds[]': 'farm_worker_db' },
  farm_warden_db: {
    wants: ['moodAddItems[].0'],
    // Sixteen signs still fit.
    rule: ({ protoDialogues, name }) =>
      protoDialogues.some((line) => line.length > BUBBLE) && `${name} says more on the field than fits into a bubble`,
  },
});
