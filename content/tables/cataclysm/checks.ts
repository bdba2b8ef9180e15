import { checks } from '#content/checks';

export default checks({
  nightmare_stage_db: { 'materialIds[]': 'nightmare_task_material_db', rule: ({ materialIds }) => materialIds.length > 8 && 'shows eight places' },
  nightmare_task_material_db: { 'material.0': 'item_template_db' },
  barter_goods_db: {
    'item.0': 'item_template_db',
    'changeItems[].0': 'item_template_db',
    rule: ({ item, changeItems }, content) => {
      const worth = ([id, amount]: readonly [number, number]) => (content.row('item_template_db', id)?.sellItemAmount ?? 0) * amount;
      const wrong = changeItems.find((price) => worth(price) < 0.9 * worth(item) || worth(price) > 1.25 * worth(item));
      return (
        (changeItems.length > 4 && 'shows four prices') ||
        (wrong && `${wrong[1]} of ${wrong[0]} are worth ${worth(wrong)}, and the thing ${worth(item)}`)
      );
    },
  },
});
