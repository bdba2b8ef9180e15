/*
 * Lists what can be spent on testing, in four areas with four offers each.
 */
import { looks, offers, runs, soul } from '#content/goods/producer';
import { rows } from '@/cfg';

/**
 * Prices, gains and the four names of a kind go together by position, so the third name costs
 * 60,000 and goes with 16.
 */
const kind = offers([5000, 20_000, 60_000, 200_000], [2, 10, 16, 21], 0.75);

export default rows('producer_game_test_db', 'common', [
  ...kind(1, '音乐', [soul, looks], ['楼下大爷听', '合唱团听', '录音棚听', '请乐队重来']),
  ...kind(2, '玩法', [soul, runs], ['自己玩玩', '请学生来玩', '请高手来玩', '请全网吧来玩']),
  ...kind(3, '功能', [runs, looks], ['点一下试试', '点一百下', '点坏为止', '请拆迁队来点']),
  ...kind(4, '美术', [looks, soul], ['眯着眼看', '隔远了看', '请画家来看', '挂进美术馆看']),
]);
