import { checks } from '#content/checks';

/** As much of a log has to be clean at its left end, or its last piece could never be sold. */
const CLEAN = 40;

export default checks({
  building_materials_shop_db: {
    'itemId.0': 'item_template_db',
    rule: ({ limitAmount, canTradeAmount }) => limitAmount < canTradeAmount && 'can never be bought in trade: a day brings less than a cartload',
  },
  wood_workshop_wood_db: {
    'flawIds[]': 'wood_workshop_wood_flaw_db',
    rule: ({ flawRanges }) => flawRanges.some(([from]) => from < CLEAN) && 'leaves nothing clean at the left end of the log',
  },
  tile_workshop_tile_db: { rule: ({ fine }) => fine > 0 && 'a fine takes money: it is 0 or less' },
  building_materials_task_db: {
    'taskDemands[].0': 'item_template_db',
    'rewardItems[].0': 'item_template_db',
    rule: ({ taskDemands }) => taskDemands.length > 3 && 'wants more than its sheet has lines',
  },
  processing_plant_merge_db: {
    id: 'item_template_db',
    'recipe[].0': 'item_template_db',
    rule: ({ recipe }) => recipe.reduce((sum, [, amount]) => sum + amount, 0) > 4 && 'wants more pieces than the machine has places',
  },
  wood_workshop_forest_db: { spineId: 'spine_db' },
});
