/*
 * Tells the content checks which columns of the felling tables give items and which want them.
 * `[]` steps into a list, `.0` takes the id from a pair.
 */
import { checks } from '#content/checks';

export default checks({
  axe_db: { wants: ['id'] },
  felling_drop_db: { gives: ['item.0'] },
  felling_spiling_db: { gives: ['axes[].0'] },
  felling_tree_db: { gives: ['woods[].0'] },
  felling_wood_db: { wants: ['id'] },
});
