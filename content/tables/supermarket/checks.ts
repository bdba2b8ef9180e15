import { checks } from '#content/checks';

export default checks({
  supermarket_shop_db: {
    'itemIds[].0': 'item_template_db',
    rule: ({ itemIds, qualityGuaranteeHours, discountQualityGuaranteeHours, durability }) =>
      [qualityGuaranteeHours, discountQualityGuaranteeHours, durability].some(({ length }) => length !== itemIds.length) &&
      'needs one shelf life, one shorter shelf life and one durability for each thing',
  },
});
