import { priceOf } from '#content/goods/goods';
import { checks } from '../../checks';

/** Characters that fit on a sheet, in four lines. */
const SHEET = 50;
/** 元 that all pieces of one item in a day's letters may cost together. */
const FRIENDLY = 15;

export default checks({
  postbox_send_item_db: {
    gives: ['itemId'],
    rule: ({ itemId, count }, content) => {
      const thing = content.row('item_template_db', itemId);
      return thing && priceOf(thing) * count > FRIENDLY && `a day's ${thing.name} are worth more than ${FRIENDLY} 元`;
    },
  },
  postbox_send_content_db: { rule: ({ descLong }) => descLong.length > SHEET && `does not fit on a sheet: ${descLong}` },
  postbox_custom_db: { preId: 'postbox_send_pre_db', contentId: 'postbox_send_content_db', 'items[].0': 'postbox_send_item_db' },
  postbox_config_db: { gives: ['compensateItems[].0'], wants: ['createGuildCostItems[].0', 'sendCost[].0'] },
});
