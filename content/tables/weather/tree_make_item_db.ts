import { rows } from '@/cfg';

export default rows('tree_make_item_db', 'common', [{ id: 5010, partItems: [[5006, 9]], beMakeUnit: '朵', unit: '个' }]);
