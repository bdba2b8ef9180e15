/*
 * Collects the salutations that can stand above a letter: twelve for players to choose, and hidden
 * ones for the post office, the help group, letters of thanks and neighbours. Letters refer to
 * them by id, so the numbering has to match `thanksFor` and `addressOf`.
 */
import { addressOf, thanksFor } from '#content/town/letters';
import { voices } from '#content/town/neighbourLetters';
import { rows } from '@/cfg';

/**
 * Numbered from 1 by position, giving 1 to 12 now. Id 24 is taken by the post office's salutation,
 * so the list has room for 23 entries at most.
 */
const open = [
  '亲爱的邻居：',
  '没见过面的朋友：',
  '同在永兴的你：',
  '今天也辛苦的你：',
  '老街坊：',
  '隔着几条街的人：',
  '正在拆信的那双手：',
  '不知道姓什么的你：',
  '打工人，你好：',
  '也许是猫拆的信：',
  '上次那位好心人：',
  '见字如面，面是汤面：',
];
/** Salutations of letters of thanks, by the item that was sent. */
const thanks: [sendItemId: number, desc: string][] = [
  [1, '寄来热包子的你：'],
  [2, '寄红薯暖手的你：'],
  [3, '寄玉米的大方人：'],
  [4, '寄棒棒糖的大朋友：'],
  [5, '寄糖葫芦、没偷吃的你：'],
  [6, '寄花生米的酒友：'],
  [7, '寄馒头的实在人：'],
  [8, '寄茶叶蛋的学问人：'],
  [9, '寄爆米花的热闹人：'],
  [10, '寄葱油饼、信纸透油的你：'],
  [11, '寄骰子的好手气：'],
  [21, '寄来一个太阳的你：'],
  [22, '寄小说的，结局呢：'],
  [23, '寄溜溜球的，它又回来了：'],
  [24, '寄菜谱的大师傅：'],
  [25, '寄飞盘的，狗说谢谢：'],
  [26, '寄玫瑰的，你别误会我：'],
  [27, '寄蛋糕的，今天我生日：'],
];

/**
 * Id 24 is the `preId` of the official letters in `postbox_custom_db`. That table also finds a
 * neighbour's salutation by the index in `people`, so `voices` must follow the same order.
 */
export default rows('postbox_send_pre_db', 'later', [
  ...open.map((desc, i) => ({ id: i + 1, desc })),
  { id: 24, desc: '尊敬的永兴居民：', bHide: 1 },
  { id: 201, desc: '互助组的伙伴：', bHide: 1 },
  { id: 202, desc: '申请入组的你：', bHide: 1 },
  ...thanks.map(([id, desc]) => ({ id: thanksFor(id), desc, bHide: 1 as const })),
  ...voices.map(([desc], person) => ({ id: addressOf(person), desc, bHide: 1 as const })),
]);
