import { brickTitles, titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';

// A shift of two hours begins until 19:00, so that it is over when the day is.
// Targets: what a steady worker has on his arms by then.
export default rows(
  'move_brick_titlte_db',
  'common',
  brickTitles.map((name, i) => ({
    id: i + 1,
    name,
    levelUpNeedExp: titleNeeds[i]!,
    openStartTime: 7,
    openEndTime: 19,
    workUseTime: 2,
    full: -8,
    health: -4,
    targets: [1, 2, 3].map((part): [number, number] => [25, part * (9 + i)]),
    // One more at the titles 4, 7 and 10.
    carries: 3 + Math.floor(i / 3),
  })),
);
