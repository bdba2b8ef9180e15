import { checks } from '#content/checks';

export default checks({
  tree_db: { 'dropItems[].0': 'tree_drop_db' },
  tree_drop_db: {
    'item[]': 'item_template_db',
    rule: ({ id, catId }, { row }) => !catId && !row('item_template_db', id) && 'it is neither a thing nor a cat',
  },
  tree_drop_task_db: { id: 'tree_db', taskId: 'plot_main_task_db', itemId: 'tree_drop_db' },
  tree_item_db: { id: 'item_template_db' },
  tree_make_item_db: { id: 'item_template_db', 'partItems[].0': 'item_template_db' },
});
