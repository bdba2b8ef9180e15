/*
 * Lists the ways to promote a game, in three areas with four offers each.
 */
import { looks, offers, runs, soul } from '#content/goods/producer';
import { rows } from '@/cfg';

/**
 * The lists match by position: the fourth name of a kind costs 450,000 and goes with 27.
 */
const kind = offers([10_000, 45_000, 130_000, 450_000], [3, 14, 21, 27], 0.7);

export default rows('producer_market_db', 'common', [
  ...kind(1, '做活动', [soul, looks], ['转发送鸡蛋', '广场摆一桌', '钟楼倒计时', '包下夜市']),
  ...kind(2, '打广告', [looks, soul], ['电线杆', '公交车尾巴', '地铁通道', '整栋楼亮灯']),
  ...kind(3, '运营公司', [runs, soul], ['老板的外甥', '两个会修图的', '有客服的', '有客服还会笑的']),
]);
