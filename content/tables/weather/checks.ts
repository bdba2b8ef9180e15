/*
 * Checks that trees, what drops from them and what is made of it refer to rows that exist.
 */
import { checks } from '#content/checks';

export default checks({
  tree_db: { 'dropItems[].0': 'tree_drop_db' },
  tree_drop_db: {
    gives: ['item.0'],
    'item[]': 'item_template_db',
    // A drop without a `catId` has to share its id with an item.
    rule: ({ id, catId }, { row }) => !catId && !row('item_template_db', id) && 'it is neither a thing nor a cat',
  },
  tree_drop_task_db: { id: 'tree_db', taskId: 'plot_main_task_db', itemId: 'tree_drop_db' },
  tree_item_db: { gives: ['id'] },
  tree_make_item_db: { gives: ['id'], wants: ['partItems[].0'] },
});
