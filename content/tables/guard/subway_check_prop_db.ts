/*
 * Lists what can lie about in the station, built by two helpers: litter to clear away, and finds
 * to pick up, which may hold money.
 */
import { rows } from '@/cfg';
import type { SubwayCheckPropRow } from '@/game/guard/subwayRows';

/**
 * Litter is type 1 and never brings money.
 */
const litter = (id: number, icon: string, duration: number, weight = 10): SubwayCheckPropRow => ({
  id,
  weight,
  icon: `icon/${icon}`,
  duration,
  title: '清理',
  type: 1,
  money: 0,
  desc: '',
});
/**
 * Finds are type 2 and all last 18. `money` may be 0, as for the glass gem.
 */
const find = (id: number, icon: string, money: number, desc: string, weight = 4): SubwayCheckPropRow => ({
  id,
  weight,
  icon: `icon/${icon}`,
  duration: 18,
  title: '捡起来',
  type: 2,
  money,
  desc,
});

/**
 * The weights add up to 60: 35 for litter and 25 for finds.
 */
export default rows('subway_check_prop_db', 'screens', [
  litter(1, 'banana', 14),
  litter(2, 'bubble-tea', 14),
  litter(3, 'newspaper', 16),
  litter(4, 'socks', 14, 5),
  find(5, 'purse', 16, '失主说：钱归你，照片归我。照片上是他年轻的时候。'),
  find(6, 'admission-tickets', 6, '一张昨天的电影票，背面写着：“散场见，带钱。”钱在里面。'),
  find(7, 'teddy-bear', 10, '机器照出来，熊肚子里有十块钱，和一张纸条：“买冰棍。”'),
  find(8, 'gem-stone', 0, '钻石！……玻璃的。它自己可能还不知道，别告诉它。'),
  find(9, 'red-envelope', 20, '红包上写着：“谁捡到，谁今天过生日。”生日快乐。', 2),
  find(10, 'key', 0, '一把钥匙，牌子上写着：“备用。主用的也丢了。”'),
  find(11, 'jar', 8, '一罐硬币，全是五毛的。失主来电：数完了再还，他数不动了。', 3),
]);
