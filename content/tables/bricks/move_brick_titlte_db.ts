import { brickTitles, titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';

// A shift takes two hours and can begin until 19:00, so that it ends with the day. `targets`: spans of 25 seconds, each with the bricks that a steady
// player has picked up when it ends.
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
    // The player carries one more brick from title 4 on, and another from title 7 and from title 10 on.
    carries: 3 + Math.floor(i / 3),
  })),
);
