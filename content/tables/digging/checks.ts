import { checks } from '#content/checks';

export default checks({
  dig_treasure_item_db: { id: 'item_template_db', level: 'dig_treasure_level_db' },
  dig_treasure_pos_db: { itemId: 'dig_treasure_item_db' },
  dig_treasure_level_db: { rule: ({ id }, { rows }) => !rows('dig_treasure_item_db').some(({ level }) => level === id) && 'has nothing to be found' },
});
