/*
 * Builds the ten title levels from a short list. Names, icons and upgrade numbers are written by
 * hand, while the bargaining bonuses are computed from the place in the list.
 */
import { rows } from '@/cfg';
import type { StallTitleLevelRow } from '@/game/streetstall/rows';

/** The titles, from the first to the last, and how many customers must be served for the next one. */
const titles: [name: string, icon: string, upgradeNum: number][] = [
  ['路边新人', 'pale-trophy', 6],
  ['铺布熟手', 'brown-trophy', 15],
  ['小喇叭', 'green-trophy', 30],
  ['街坊熟脸', 'blue-trophy', 45],
  ['嘴皮师傅', 'violet-trophy', 60],
  ['还价好手', 'red-trophy', 75],
  ['金算盘', 'trophy', 90],
  ['半街掌柜', 'sports-medal', 105],
  ['一街掌柜', 'glowing-star', 120],
  ['摆摊王', 'crown', 120],
];
/**
 * Index of the last title, 9 for ten titles, so that the last one gets exactly the top value.
 */
const last = titles.length - 1;
/**
 * Goes up in even steps and rounds to two decimals: from 1.75 to 1.8, place 4 gives 1.7722, so
 * 1.77.
 */
const between = (first: number, top: number, i: number): number => Math.round((first + ((top - first) * i) / last) * 100) / 100;

/**
 * Ids begin at 1, places at 0. The extra customers are 0 for the first four titles, 1 for the next
 * four and 2 for the last two.
 */
export default rows(
  'stall_title_level_db',
  'common',
  titles.map(
    ([name, icon, upgradeNum], i): StallTitleLevelRow => ({
      id: i + 1,
      name,
      icon: `icon/${icon}`,
      levelIcon: `icon/${icon}`,
      upgradeNum,
      customerExtraNum: Math.floor(i / 4),
      raisePricePersent: 25,
      raisePricesExtraRatio: between(1.75, 1.8, i),
      detainmentRatio: Math.round(between(50, 53, i)),
      detainmentExtraRatio: 1,
    }),
  ),
);
