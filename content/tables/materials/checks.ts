import { checks } from '#content/checks';

export default checks({
  building_materials_shop_db: {
    'itemId.0': 'item_template_db',
    rule: ({ limitAmount, canTradeAmount }) => limitAmount < canTradeAmount && 'can never be bought in trade: a day brings less than a cartload',
  },
});
