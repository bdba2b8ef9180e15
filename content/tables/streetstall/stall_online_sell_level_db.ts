import { rows } from '@/cfg';

/** Ranges of prices, from the lowest to the highest: their upper end, and what the neighbours say to them. */
const bands: [most: number, icon: string, colorStr: string, desc: string][] = [
  [85, 'pouting-face', '#c82b2b', '老板，你是不是急着搬家？'],
  [95, 'thinking-face', '#b06a1e', '这么便宜，我先买一个试试。'],
  [105, 'slightly-smiling-face', '#2f7d28', '价钱公道，跟街上一样。'],
  [110, 'neutral-face', '#b06a1e', '收藏了。等它降价。'],
  [1000, 'face-with-rolling-eyes', '#c82b2b', '截图了，发给我妈看看。'],
];

export default rows(
  'stall_online_sell_level_db',
  'common',
  bands.map(([max, icon, colorStr, desc], i) => ({ id: i + 1, min: i === 0 ? 0 : bands[i - 1]![0] + 1, max, icon: `icon/${icon}`, colorStr, desc })),
);
