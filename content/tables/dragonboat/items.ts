/*
 * Builds the festival's item rows: a paddle, the zongzi, their two ingredients, a headband and a
 * keepsake. Zongzi ids come from the same list as the food rows, so both tables stay in step.
 */
import { LEAVES, STICKY_RICE, zongzi } from '#content/goods/dragonboat/zongzi';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * The headband's 129_034_021 must equal the id in role_headwear_db.
 */
export default rows('item_template_db', 'common', [
  ...goods('money', '端午', [[Item.ITEM_ID_PADDLE, '船桨', 'canoe', 0, '一起划，船才走直线。', { flag: Item.ITEM_FLAG_SEASON }]]),
  ...goods(
    'snack',
    '端午',
    zongzi.map(({ id, name, icon, price, desc }) => [id, name, icon, price, desc]),
  ),
  ...goods('wild', '永河码头', [
    [LEAVES, '粽叶', 'reed-leaves', 0, '洗过三遍，还是一股河边的早上。'],
    [STICKY_RICE, '糯米', 'sticky-rice', 0, '泡了一夜，谁也分不开它们了。'],
  ]),
  ...goods('hat', '端午', [[129_034_021, '龙舟头带', 'gold-ribbon', 0, '系上它，走路会自动喊号子，在心里。']]),
  ...goods('keepsake', '端午', [[129_034_022, '龙舔过的粽叶', 'dragon-face', 0, '最后那只粽子，它总算吃到了。叶子留给你。']]),
]);
