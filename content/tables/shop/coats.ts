import { goods } from '#content/goods/goods';
import { FLUTE, SHOES } from '#content/goods/savedFor';
import { BROTHERS_COAT, PARENTS_COATS } from '#content/tables/shop/shops.story';
import { rows } from '@/cfg';

// These were bought for others, so the player keeps only the receipts.
export default rows('item_template_db', 'common', [
  ...goods('keepsake', '新衣裳', [
    [PARENTS_COATS, '两件大衣的小票', 'card-coat', 0, '妈妈说太贵了，说了三天，穿了三天。'],
    [BROTHERS_COAT, '一件棉袄的小票', 'red-card-coat', 0, '大一号。明年再看，正好。'],
    [SHOES, '小满的鞋盒', 'package', 0, '鞋在小满脚上。盒子归你，里头还剩一点新。'],
  ]),
  ...goods('toy', '有福杂货的小贾', [[FLUTE, '竹笛', 'flute', 45, '六个孔。吹的时候手指头忙，心就闲了。']]),
]);
