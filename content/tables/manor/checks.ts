import { checks } from '#content/checks';

export default checks({
  manor_building_db: {
    theme: 'manor_building_type_db',
    produceId: 'item_template_db',
    storyID: 'story_db',
    'optionIds[]': 'fix_NPC_option_db',
    rule: ({ id, prefab, bCanUpgrade }, content) =>
      (bCanUpgrade && !content.row('manor_building_level_db', 10 * id + 1) && 'makes something, but has no first level') ||
      (!content.rows('fix_NPC_feedback_db').some(({ npcTag }) => npcTag === prefab) &&
        `${prefab} has no row in fix_NPC_feedback_db: nobody could touch it`),
  },
  manor_building_level_db: {
    buildingId: 'manor_building_db',
    'upgradeCost[].0': 'item_template_db',
    rule: ({ id, buildingId, lv, produceRate }) =>
      (id !== 10 * buildingId + lv && 'its id is ten times that of the building, and the level') ||
      (produceRate <= 0 && 'takes no time: it would never end'),
  },
  manor_decorate_db: { id: 'item_template_db', type: 'manor_decorate_type_db' },
  manor_house_db: { type: 'manor_house_type_db' },
  manor_core_technology_item_db: {
    id: 'item_template_db',
    coreId: 'manor_core_db',
    'makeCost[].0': 'item_template_db',
    rule: ({ id, makeCost, limitNum }, content) => {
      const worth = (item: number) => content.row('item_template_db', item)?.sellItemAmount ?? 0;
      const cost = makeCost.reduce((sum, [item, amount]) => sum + amount * worth(item), 0);
      return limitNum === -1 && worth(id) > cost && worth(id) > 0 && `sells for ${worth(id)} and takes things for ${cost}`;
    },
  },
  manor_comfort_level_db: {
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
