/*
 * Declares what has to hold between and within the material tables: which columns hand out items,
 * which ask for them, and which refer to other tables. A `rule` yields its message when a row
 * breaks it and `false` otherwise.
 */
import { checks } from '#content/checks';

/** How much of a log's left end has to be clean, or its last piece could never be sold. */
const CLEAN = 40;

export default checks({
  inCode: { wants: [120006001] },
  building_materials_shop_db: {
    gives: ['itemId.0'],
    // Equal amounts pass: a day's stock of exactly one cartload can still be traded.
    rule: ({ limitAmount, canTradeAmount }) => limitAmount < canTradeAmount && 'can never be bought in trade: a day brings less than a cartload',
  },
  wood_workshop_wood_db: {
    'flawIds[]': 'wood_workshop_wood_flaw_db',
    rule: ({ flawRanges }) => flawRanges.some(([from]) => from < CLEAN) && 'leaves nothing clean at the left end of the log',
  },
  tile_workshop_tile_db: { rule: ({ fine }) => fine > 0 && 'a fine takes money: it is 0 or less' },
  building_materials_task_db: {
    gives: ['rewardItems[].0'],
    wants: ['taskDemands[].0'],
    rule: ({ taskDemands }) => taskDemands.length > 3 && 'wants more than its sheet has lines',
  },
  processing_plant_merge_db: {
    gives: ['id'],
    wants: ['recipe[].0'],
    // Counts pieces, not kinds: three planks and one steel make 4 and just fit.
    rule: ({ recipe }) => recipe.reduce((sum, [, amount]) => sum + amount, 0) > 4 && 'wants more pieces than the machine has places',
  },
  wood_workshop_forest_db: { spineId: 'spine_db' },
});
