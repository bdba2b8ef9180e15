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
  wood_workshop_forest_db: { spineId: 'spine_db' },
});
