/*
 * Numbers eight ways to sign as oneself from 709_007_001 on, in list order.
 */
import { rows } from '@/cfg';

const names = [
  '本人',
  '本人(跑着来的)',
  '本人(戴着头盔)',
  '本人，还说了谢谢',
  '本人，签名像条鱼',
  '本人，顺走一支笔',
  '本人(边走边拆)',
  '本人，说明天还来',
];

export default rows(
  'express_npc_forget_db',
  'common',
  names.map((name, i) => ({ id: 709_007_001 + i, name })),
);
