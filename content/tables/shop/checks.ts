import { checks } from '#content/checks';

export default checks({
  shop_template_db: {
    priceUnit: 'item_template_db',
    'items[].0': 'item_template_db',
    rule: ({ priceUnit }) => !priceUnit && 'asks for real money, and the game sells nothing for that: name an item in priceUnit',
  },
  npc_shop_db: {
    itemId: 'item_template_db',
    adEventId: 'ad_event_db',
    rule: ({ itemId, price, ticket }, content) => {
      // Tickets are worth what the lottery's own test says.
      if (ticket) return false;
      const back = content.row('item_template_db', itemId)?.sellItemAmount ?? 0;
      return back >= price && `costs ${price} and sells again for ${back}: buying it would be a job`;
    },
  },
});
