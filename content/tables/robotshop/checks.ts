/*
 * Declares the checks that tie the robot shop's tables together. Table by table it names the
 * columns whose ids are given or wanted, the columns that refer to another table, and rules for
 * what such links can't express. A rule gets one row and lookups into the tables, and yields a
 * text about what is wrong, or `false`.
 */
import { checks } from '#content/checks';

export default checks({
  inCode: { wants: [128051003] },
  disassembly_base_config_db: { gives: ['compoundFaildItmeId'], wants: ['disassemblyNeedItemId', 'luckScrewId'] },
  second_hand_item_disassembly_db: {
    gives: ['materialId'],
    itemId: 'second_hand_item_db',
    materialId: 'second_hand_disassembly_material_db',
    // The first text in the `||` chain wins, so a row reports one problem at a time. Five parts
    // for one thing still pass, a sixth doesn't.
    rule: ({ itemId, needItemAmount }, { row, rows }) =>
      (!row('disassembly_guest_db', itemId) && 'nobody is at home in it: add a line to disassembly_guest_db') ||
      (needItemAmount < 1 && 'costs no tool') ||
      (rows('second_hand_item_disassembly_db').filter((one) => one.itemId === itemId).length > 5 && 'has more parts than the list has places'),
  },
  disassembly_guest_db: { id: 'second_hand_item_db' },
  second_hand_item_db: {
    // A video gives all parts twice.
    rule: ({ id, originPriceRange: [least] }, { row, rows }) => {
      const parts = rows('second_hand_item_disassembly_db').filter(({ itemId }) => itemId === id);
      // Sums chance × mean amount × price. With `materialSuccess` 50, amounts 1 to 3 and price 4 a
      // part adds 51/101 × 4 × 4 / 2, about 4.04.
      const worth = parts.reduce((sum, { materialId, materialSuccess, materialAmounts: [from, to] }) => {
        // A part without a material row counts as worth nothing here.
        const { sellItemAmount = 0 } = row('second_hand_disassembly_material_db', materialId) ?? {};
        return sum + (((materialSuccess + 1) / 101) * (from + to) * sellItemAmount) / 2;
      }, 0);
      // Compares with the lowest price, since that is the player's best bargain. Breaking even
      // passes.
      return 2 * worth > least && `its parts sell for ${Math.round(2 * worth)} 元, and it can be had for ${least}`;
    },
  },
  second_hand_disassembly_material_db: {
    wants: ['id'],
    // The bag must show the same price.
    rule: ({ id, sellItemAmount }, { row }) => sellItemAmount !== row('item_template_db', id)?.sellItemAmount && 'is worth something else in the bag',
  },
  vehicle_module_db: {
    gives: ['id'],
    wants: ['id', 'needMaterials[].0', 'unlockItemId'],
    'needMaterials[].0': 'second_hand_disassembly_material_db',
    effectId: 'vehicle_module_effect_db',
  },
  vehicle_module_effect_pos_db: { itemId: 'item_template_db' },
  second_hand_disassembly_shop_db: {
    gives: ['shopItem.0'],
    wants: ['price.0'],
    rule: ({ ownItems, dailyAmount }) => ownItems.length === 0 && dailyAmount < 1 && 'is never for sale',
  },
  vehicle_db: {
    // No slots pass both conditions; two or more need at least one row of places for this vehicle.
    rule: ({ itemId, moduleSlotAmount }, { rows }) =>
      (moduleSlotAmount === 1 && 'has a single slot, which is only seen while a video can open it: give it none, or two') ||
      (moduleSlotAmount > 0 &&
        !rows('vehicle_module_effect_pos_db').some((one) => one.itemId === itemId) &&
        'has no places for modules in vehicle_module_effect_pos_db'),
  },
});
