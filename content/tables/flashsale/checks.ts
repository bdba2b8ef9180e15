/*
 * Declares what the flash sale tables must satisfy: which columns hold things given to the player,
 * which ids point to other tables, and the rules of each table. A rule yields false when all is
 * well, or the complaint as text.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Shoppers in the store at once. */
const CROWD = 10;

export default checks({
  inCode: { wants: [Item.ITEM_ID_FLASH_SALE_TICKET] },
  flash_sale_item_db: {
    gives: ['id'],
    rule: ({ name }, content) => {
      if ([...name].length > 3) return 'the tag on the rack has room for three signs';
      return content.rows('flash_sale_item_db').length % 2 > 0 && 'each rack takes two kinds: an odd one is left over';
    },
  },
  flash_sale_npc_db: {
    spineId: 'spine_db',
    // With 16 shoppers listed, up to six can go before this rule complains.
    rule: (_row, content) => content.rows('flash_sale_npc_db').length < CROWD && `${CROWD} people shop at once, and nobody twice`,
  },
});
