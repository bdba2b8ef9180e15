import { PAGE, page, shown } from '@/world/work/explained';
import { workPages } from '@/world/work/workPages';

export default workPages(
  {
    title: '怎么上釉',
    keeper: { who: 'FactoryHead', says: '釉停不住。你别按住它，你等它路过。' },
    padding: { left: 20, right: 20, top: 40, bottom: 20 },
  },
  PAGE,
  [
    page(
      [shown('tileworks/machine', 0, 14, 120, 164), shown('tileworks/glaze1', 1, 0, 46, 46), shown('tileworks/glaze1', -78, -66, 52, 52)],
      '花色要对',
      '看单子要哪种，把它拖到机器胸口上。',
      '装错了，皮带慢一半，做了也白做。',
    ),
    page(
      [shown('tileworks/switchClosed', -56, 0, 100, 100), shown('tileworks/switchOpen', 56, 0, 100, 100)],
      '浓度要追',
      '开着釉，浓度往上涨；关了，往下落。',
      '砖过喷嘴的那一下，正好对上红尖。',
    ),
    page(
      [shown('tileworks/hammer', -40, 10, 90, 120), shown('tileworks/glaze2', 52, -40, 64, 64), shown('tileworks/art16', 52, -40, 64, 64)],
      '坏了就砸',
      '长出脸来的就是次品，质检要罚六块。',
      '趁它没到质检，把锤子拖到它身上。',
    ),
  ],
  '开窑！',
);
