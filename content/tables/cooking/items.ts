import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows(
  'item_template_db',
  'common',
  goods('fresh', '满满超市', [
    [1001, '面粉', 'sheaf-of-rice', 3, '手上一把，脸上一把，案板上剩一点。'],
    [1002, '鸡蛋', 'nest-with-eggs', 1, '磕的时候要有决心。'],
    [1004, '香葱', 'scallion', 1, '买菜送的，现在也要钱了。'],
    [1007, '火腿肠', 'hot-dog', 2, '泡面的好朋友，猫的好朋友。'],
  ]),
);
