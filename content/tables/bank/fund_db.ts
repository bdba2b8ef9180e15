/*
 * Lists the twelve funds on sale, each with one of two scales of fees that fall the longer the
 * money stays.
 */
import { rows } from '@/cfg';
import type { FundRow } from '@/game/bank/rows';

/**
 * First day, last day and fee. Selling on day 7 costs 1.5, on day 8 only 0.5, and from day 31
 * nothing.
 */
const patient: FundRow['rate'] = [
  [0, 7, 1.5],
  [8, 30, 0.5],
  [31, -1, 0],
];
/**
 * Lower fees that end sooner: from day 15 selling is free.
 */
const calm: FundRow['rate'] = [
  [0, 3, 1],
  [4, 14, 0.3],
  [15, -1, 0],
];

/**
 * Funds with `risk` 0 swing by 2.2 at most, those with `risk` 1 by 3 or more. The check allows
 * nothing above 20.
 */
export default rows('fund_db', 'common', [
  { id: 1, name: '稳稳一号', desc: '一天涨一点点。跌的时候，也不好意思多跌。', risk: 0, kind: 0, drift: 0.03, swing: 0.9, rate: calm },
  { id: 2, name: '压箱底', desc: '放进去，别老打开看。箱子也怕吵。', risk: 0, kind: 0, drift: 0.025, swing: 0.6, rate: patient },
  { id: 3, name: '细水长流', desc: '水细，胜在不停。雨季另说。', risk: 0, kind: 0, drift: 0.035, swing: 1.3, rate: patient },
  { id: 4, name: '小步快跑', desc: '步子小，摔了也不疼。', risk: 0, kind: 1, drift: 0.045, swing: 1.8, rate: calm },
  { id: 5, name: '隔壁老实人', desc: '不说漂亮话，月底自己把数报上来。', risk: 0, kind: 1, drift: 0.04, swing: 1.5, rate: patient },
  { id: 6, name: '早睡早起', desc: '三点收盘，四点就睡了。', risk: 0, kind: 1, drift: 0.05, swing: 2.2, rate: patient },
  { id: 7, name: '山高水长', desc: '先上山，再下水。带够干粮。', risk: 1, kind: 0, drift: 0.08, swing: 3.6, rate: patient },
  { id: 8, name: '半糖去冰', desc: '一半甜，一半凉，喝完才知道。', risk: 1, kind: 0, drift: 0.07, swing: 3, rate: calm },
  { id: 9, name: '见好就收', desc: '名字写着呢，没人照做。', risk: 1, kind: 0, drift: 0.09, swing: 4.2, rate: patient },
  { id: 10, name: '浪里个浪', desc: '坐稳扶好。笑的和叫的是同一批人。', risk: 1, kind: 1, drift: 0.12, swing: 5.5, rate: patient },
  { id: 11, name: '一夜春风', desc: '花开得快，也落得快。', risk: 1, kind: 1, drift: 0.11, swing: 4.8, rate: calm },
  { id: 12, name: '风口上的猪', desc: '猪会飞。风停的事，合同第九页有写。', risk: 1, kind: 1, drift: 0.14, swing: 6.5, rate: patient },
]);
