import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('farming', '青草牧场', [
    [10002540, '除虫网', 'insect-net', 30, '虫子也有家，请它搬远一点。'],
    [10002541, '施肥铲', 'green-shovel', 30, '臭是臭了点，草说香。'],
    [10002542, '长嘴水壶', 'watering-can', 30, '草喝水的声音，要蹲下才听得见。'],
  ]),
  ...goods('ticket', '青草牧场', [[10000181, '兑换卷', 'ticket', 0, '可换牛一头。牛还不知道这件事。']]),
  ...goods('keepsake', '青草牧场', [[10000185, '宠物牛', 'cow', 0, '穆伯给它起了名字，叫它就回头。']]),
]);
