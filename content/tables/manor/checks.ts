/*
 * Declares the references between the manor tables and checks what they must agree on: ids, ranges
 * and prices.
 */
import { checks } from '#content/checks';
import { WORKSHOP } from '#content/goods/manor';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { wants: [Item.ITEM_ID_BUILD_SPEDD_ADD_ITEM, Item.ITEM_ID_MANOR_SHOVEL, Item.ITEM_ID_MANOR_BRICK_GLOVE] },
  item_template_db: {
    // A recipe has the same id as the item it makes, so one lookup is enough.
    rule: ({ id, access }, content) =>
      access === WORKSHOP && !content.row('manor_core_technology_item_db', id) && `says that ${WORKSHOP} makes it, and it can't`,
  },
  manor_building_db: {
    gives: ['produceId'],
    wants: ['id'],
    theme: 'manor_building_type_db',
    storyID: 'story_db',
    'optionIds[]': 'fix_NPC_option_db',
    // The first failing test gives the message. Levels are found by number: building 12 needs
    // level row 121.
    rule: ({ id, prefab, bCanUpgrade, access }, content) =>
      (access === WORKSHOP && !content.row('manor_core_technology_item_db', id) && `says that ${WORKSHOP} makes it, and it can't`) ||
      (bCanUpgrade && !content.row('manor_building_level_db', 10 * id + 1) && 'makes something, but has no first level') ||
      (!content.rows('fix_NPC_feedback_db').some(({ npcTag }) => npcTag === prefab) &&
        `${prefab} has no row in fix_NPC_feedback_db: nobody could touch it`),
  },
  manor_building_level_db: {
    wants: ['upgradeCost[].0'],
    buildingId: 'manor_building_db',
    // Building 12 at level 3 must be 123, or the lookup of first levels above would miss its rows.
    // Level 11 would collide with level 1 of building 13.
    rule: ({ id, buildingId, lv, produceRate }) =>
      (id !== 10 * buildingId + lv && 'its id is ten times that of the building, and the level') ||
      (produceRate <= 0 && 'takes no time: it would never end'),
  },
  manor_decorate_db: { wants: ['id'], type: 'manor_decorate_type_db' },
  manor_house_db: { wants: ['id'], type: 'manor_house_type_db' },
  manor_core_technology_item_db: {
    gives: ['id'],
    wants: ['makeCost[].0', 'coreId'],
    coreId: 'manor_core_db',
    // Keeps a recipe with `limitNum` -1 from being an endless source of money. Two things worth 5
    // each cost 10, so a product that sells for 12 is reported and one for 10 passes.
    rule: ({ id, makeCost, limitNum }, content) => {
      // An item without a row or a selling price counts as worth nothing.
      const worth = (item: number) => content.row('item_template_db', item)?.sellItemAmount ?? 0;
      const cost = makeCost.reduce((sum, [item, amount]) => sum + amount * worth(item), 0);
      return limitNum === -1 && worth(id) > cost && worth(id) > 0 && `sells for ${worth(id)} and takes things for ${cost}`;
    },
  },
  manor_comfort_level_db: {
    // Both ends of a range belong to it, so a level that ends at 99 must be followed by one that
    // starts at 100. The last level has no successor and skips that test.
    rule: ({ id, prosperousRange: [least, most], manorCoinGenerateSpeed }, content) => {
      const next = content.row('manor_comfort_level_db', id + 1);
      return (
        (next && next.prosperousRange[0] !== most + 1 && 'the next level begins elsewhere') ||
        (least > most && 'nobody is at that level') ||
        (manorCoinGenerateSpeed <= 0 && 'takes no time: it would never end')
      );
    },
  },
});
