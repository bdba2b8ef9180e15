/*
 * Lists the five sizes of development budget a game can get.
 */
import { budget } from '#content/goods/producer';
import { rows } from '@/cfg';

/**
 * The three gains add up to 16, 26, 36, 46 and 54, so each step up brings more in total.
 */
export default rows('producer_dev_put_db', 'common', [
  budget(1, 50_000, '省着花', [4, 4, 8]),
  budget(2, 130_000, '刚刚够', [9, 8, 9]),
  budget(3, 280_000, '像个样子', [13, 12, 11]),
  budget(4, 650_000, '电脑全换新的', [17, 17, 12]),
  budget(5, 1_400_000, '江总卖了车', [21, 20, 13]),
]);
