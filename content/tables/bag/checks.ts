/*
 * Declares what must hold between the tables of the bag: which columns refer to rows of other
 * tables, which items a row gives, and which it wants. The rules for items and drops look up
 * further rows through `content` and return a text for the first problem they meet, so a second
 * problem in the same row shows up only once the first is gone.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Characters of a description that fit on a card, in two lines. */
const DESCRIPTION = 30;

export default checks({
  inCode: { wants: [Item.ITEM_ID_SUPERMARKET_GIFT] },
  item_template_db: {
    sellItemId: 'item_template_db',
    itemType: 'item_type_db',
    attributionType: 'item_subtype_db',
    rule: ({ id, name, icon, desc, access, sellItemAmount }, content) => {
      const goods = content.rows('npc_shop_db');
      // `access` is the name under which a shop opens. If no shop has it, `shop` is undefined and
      // the counter check is meant to find nothing to compare.
      const shop = goods.find(({ dialogParam }) => dialogParam?.[0][0] === access);
      const counter = goods.filter(({ type }) => type === shop?.type);
      // Only items with a sell amount must lie on the counter. An item that merely mentions a shop
      // passes.
      if (sellItemAmount && counter.length > 0 && !counter.some(({ itemId }) => itemId === id))
        return `says that ${access} sells it, and it does not lie there`;
      const other = content.rows('item_template_db').find((item) => item.name === name && item.id !== id);
      if (other) return `is called ${name} like ${other.id}: one name for one thing`;
      const twin = content.rows('item_template_db').find((item) => item.icon === icon && item.id !== id);
      if (twin) return `looks like ${twin.name} (${twin.id}): one icon for one thing; "gold-" or "box-" before its name makes another`;
      // Spreading counts whole characters, where `length` would count some rare ones twice. 30
      // characters pass, 31 do not.
      return [...desc].length > DESCRIPTION && `has a description of ${[...desc].length} characters, and ${DESCRIPTION} fit`;
    },
  },
  item_durability_db: { id: 'item_template_db' },
  item_recover_db: { gives: ['id'] },
  food_db: { wants: ['id'], buffId: 'buff_db' },
  gift_package_db: { gives: ['items[].0'], wants: ['id'] },
  drop_db: {
    // The columns are numbered, so they are found by their prefix. The first value of each is the
    // item id.
    gives: (row) => Object.entries(row).flatMap(([column, value]) => (column.startsWith('dropItem') ? [value[0] as number] : [])),
    rule: (row, content) => {
      for (const [column, value] of Object.entries(row)) {
        if (column.startsWith('dropItem') && value[0] && !content.row('item_template_db', value[0]))
          return `${column} names ${value[0]}, which is no item`;
      }
    },
  },
});
