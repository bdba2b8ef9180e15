import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

// Goods by the box, cheaper than single ones. `gift_package_db` says what each box holds.
export default rows('item_template_db', 'common', [
  ...goods('daily', '爱淘', [[201, '棉袜', 'socks', 10, '三双一捆。洗着洗着，就剩五只。']]),
  ...goods('present', '爱淘', [
    [112001001, '泡面一箱', 'box-instant-noodles', 60, '十二包。下个月的晚饭，一次见齐了。'],
    [112001002, '压缩饼干一箱', 'box-rice-cracker', 56, '八块。搬它的力气，它会还给你。'],
    [112001003, '八宝粥一箱', 'box-congee', 60, '十二罐，共九十六宝，其中二十四宝在努力。'],
    [112001004, '牛奶一箱', 'box-glass-of-milk', 60, '十二盒。从今天起，每天一圈白胡子。'],
    [112001005, '午餐肉一箱', 'box-luncheon-meat', 60, '六罐。早餐和晚餐也同意了。'],
    [112001006, '水果一筐', 'box-red-apple', 56, '苹果在上面，橘子在下面，惊喜在最下面。'],
    [112001007, '家庭药箱', 'box-adhesive-bandage', 66, '备着就用不上，用不上就是赚了。'],
    [112001008, '零食大礼包', 'box-cookie', 60, '说好分七天吃的。'],
    [112001009, '矿泉水一箱', 'box-droplet', 24, '十二瓶，搬回家刚好渴了。'],
  ]),
]);
