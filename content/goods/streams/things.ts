/*
 * Lists the goods of two crafts, four carved and four forged, as `Thing` tuples. Both lists take
 * their ids from `OWN`, so each number is written once and other code can name an item without
 * repeating it.
 */
import type { Thing } from '../goods';

/** Things that only the anchors make. */
export const OWN = {
  woodBird: 128_010_011,
  woodTurtle: 128_010_012,
  woodCat: 128_010_013,
  woodWhale: 128_010_014,
  pan: 128_010_021,
  ladle: 128_010_022,
  knife: 128_010_023,
  bell: 128_010_024,
} as const;

export const carved: Thing[] = [
  [OWN.woodBird, '木小鸟', 'brown-dove', 12, '不会飞，所以哪儿也不去，陪你。'],
  [OWN.woodTurtle, '木乌龟', 'brown-turtle', 14, '从桌子这头到那头，它要走一辈子。'],
  [OWN.woodCat, '木头猫', 'brown-cat', 18, '一直在睡。杯子还是掉了。'],
  [OWN.woodWhale, '木鲸鱼', 'brown-whale', 26, '刻它的人没见过海。它也没见过，不急。'],
];
export const forged: Thing[] = [
  [OWN.pan, '老铁匠的炒锅', 'wok', 48, '敲一敲，隔壁会问几点开饭。'],
  [OWN.ladle, '铁勺', 'spoon', 9, '盛汤的时候，手不抖，心别抖。'],
  [OWN.knife, '菜刀', 'kitchen-knife', 36, '切葱不掉泪，切到手才掉。'],
  [OWN.bell, '迎门铃', 'gold-bell', 26, '挂在门上。谁回来了，它先说。'],
];
