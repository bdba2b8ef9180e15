import { checks } from '#content/checks';

export default checks({ loyalty_shop_db: { itemId: 'item_template_db' }, loyalty_recycle_db: { id: 'item_template_db' } });
