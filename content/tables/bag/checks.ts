import { checks } from '#content/checks';

/** A card holds two lines of a description. */
const DESCRIPTION = 30;

export default checks({
  item_template_db: {
    sellItemId: 'item_template_db',
    itemType: 'item_type_db',
    attributionType: 'item_subtype_db',
    rule: ({ id, name, icon, desc }, content) => {
      const other = content.rows('item_template_db').find((item) => item.name === name && item.id !== id);
      if (other) return `is called ${name} like ${other.id}: one name for one thing`;
      const twin = content.rows('item_template_db').find((item) => item.icon === icon && item.id !== id);
      if (twin) return `looks like ${twin.name} (${twin.id}): one icon for one thing; "gold-" or "box-" before its name makes another`;
      return [...desc].length > DESCRIPTION && `has a description of ${[...desc].length} characters, and ${DESCRIPTION} fit`;
    },
  },
  item_durability_db: { id: 'item_template_db' },
  item_recover_db: { id: 'item_template_db' },
  food_db: { id: 'item_template_db', buffId: 'buff_db' },
  gift_package_db: { id: 'item_template_db', 'items[].0': 'item_template_db' },
  drop_db: {
    rule: (row, content) => {
      for (const [column, value] of Object.entries(row)) {
        if (column.startsWith('dropItem') && value[0] && !content.row('item_template_db', value[0]))
          return `${column} names ${value[0]}, which is no item`;
      }
    },
  },
});
