import { goods } from '#content/goods/goods';
import { CROWN, POINT_CAP, SITE_HAT, TOP_HAT } from '#content/goods/loyalty';
import { rows } from '@/cfg';

// Clothes that can't be bought for money, only for points.
export default rows('item_template_db', 'common', [
  ...goods('hat', '积分商店', [
    [POINT_CAP, '积分小红帽', 'red-billed-cap', 0, '一顶帽子，九十个早上好。'],
    [SITE_HAT, '安全帽', 'gold-rescue-workers-helmet', 0, '雷叔说，戴着它，鸟都绕着飞。'],
    [TOP_HAT, '礼帽', 'top-hat', 0, '见人要摘一下，所以手也没闲着。'],
    [CROWN, '攒出来的王冠', 'gold-crown', 0, '国土：一张床。国民：你。'],
  ]),
]);
