import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('snack', '小叶猫舍', [[4001, '小鱼干', 'brown-minnow', 3, '晒干的友谊。']]),
  ...goods('part', '小叶猫舍', [[Item.ITEM_ID_PET_GENE, '遗传因子', 'dna', 0, '像谁，不像谁，都写在这一小段里。']]),
]);
