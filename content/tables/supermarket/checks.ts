/*
 * Checks that the shop's goods are complete and that its extra items exist.
 */
import { checks } from '#content/checks';

export default checks({
  supermarket_shop_db: {
    gives: ['itemIds[].0'],
    // The lists are matched by position: a bag of four things needs four values in each.
    rule: ({ itemIds, priceWeight, qualityGuaranteeHours, discountQualityGuaranteeHours, durability }) =>
      [priceWeight, qualityGuaranteeHours, discountQualityGuaranteeHours, durability].some(({ length }) => length !== itemIds.length) &&
      'needs one share of the price, one shelf life, one shorter shelf life and one durability for each thing',
  },
  supermarket_extra_recycle_db: { id: 'item_template_db' },
});
