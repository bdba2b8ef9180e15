/*
 * Declares checks on the content tables: which item ids are given and wanted, which columns point
 * to other tables, and rules for single rows. A rule gets the row and can look into other tables
 * through content; it yields a sentence when something is wrong and a falsy value otherwise. The
 * last three rules leave the decision to beginsTooLate and warnsTooLate.
 */
import { checks } from '#content/checks';
import { beginsTooLate, warnsTooLate } from '#content/goods/afterFlood';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { gives: [10002710, 10002711, Item.ITEM_ID_AMBASSADOR, Item.ITEM_ID_REBUILDING_MEDAL], wants: [10002537] },
  nightmare_stage_db: { 'materialIds[]': 'nightmare_task_material_db', rule: ({ materialIds }) => materialIds.length > 8 && 'shows eight places' },
  nightmare_task_material_db: {
    wants: ['material.0'],
    rule: ({ material: [id] }, content) => {
      // Searches the JSON text, where the closing brace keeps type 2 from matching 20. An object
      // with a further key after type isn't found.
      const opens = (type: number) => content.rows('fix_NPC_option_db').some(({ effects }) => JSON.stringify(effects).includes(`{"type":${type}}`));
      const counters = content.rows('npc_shop_db').filter(({ itemId, type }) => itemId === id && opens(type));
      const sold = counters.length > 0 || content.rows('building_materials_shop_db').some(({ itemId }) => itemId[0] === id);
      return !sold && 'nobody sells it every day, and the survey would wait for it: put it on the back shelf of npc_shop_db';
    },
  },
  barter_goods_db: {
    gives: ['item.0'],
    wants: ['changeItems[].0'],
    rule: ({ item, changeItems }, content) => {
      // An item without a row or a selling price counts as worth 0.
      const worth = ([id, amount]: readonly [number, number]) => (content.row('item_template_db', id)?.sellItemAmount ?? 0) * amount;
      // Finds the first price out of range: for a thing worth 100, each price must be worth 90 to
      // 125.
      const wrong = changeItems.find((price) => worth(price) < 0.9 * worth(item) || worth(price) > 1.25 * worth(item));
      return (
        (changeItems.length > 4 && 'shows four prices') ||
        (wrong && `${wrong[1]} of ${wrong[0]} are worth ${worth(wrong)}, and the thing ${worth(item)}`)
      );
    },
  },
  rebuilding_buildings_db: {
    wants: ['needMaterialsPhase1[].0', 'needMaterialsPhase2[].0', 'needMaterialsPhase3[].0'],
    rule: ({ id }, content) =>
      !content.rows('fix_NPC_option_condition_db').some(({ Condition }) => Condition.includes(`RUINED(${id})==1`)) &&
      'lies in mud, and nobody there says a word of it: add one to content/goods/noticed.ts',
  },
  plot_main_task_db: { rule: (row, content) => beginsTooLate(content, row) },
  role_conversation_db: { rule: ({ condition, content: says }, content) => warnsTooLate(content, condition, says) },
  fix_NPC_option_condition_db: { rule: ({ Condition, storyId }, content) => warnsTooLate(content, Condition, '', storyId) },
});
