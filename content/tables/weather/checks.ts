import { checks } from '#content/checks';

export default checks({
  tree_db: { 'dropItems[].0': 'tree_drop_db' },
  tree_drop_db: { id: 'item_template_db', 'item[]': 'item_template_db' },
  tree_item_db: { id: 'item_template_db' },
  tree_make_item_db: { id: 'item_template_db', 'partItems[].0': 'item_template_db' },
});
