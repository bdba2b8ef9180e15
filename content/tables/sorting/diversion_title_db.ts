import { titleNeeds } from '#content/goods/titles';
import { rows } from '@/cfg';
import type { DiversionTitleRow } from '@/game/sorting/rows';

/** The titles, from the first to the last, with 元 for a group at the right door, at a wrong one, and for one that was hit. */
const titles: [name: string, icon: string, right: number, wrong: number, broken: number][] = [
  ['分拣新手', 'snail', 3, 2, 3],
  ['分拣小工', 'turtle', 3.5, 2, 3],
  ['分拣熟手', 'rabbit', 4, 3, 4],
  ['分拣快手', 'bicycle', 4.5, 3, 4],
  ['扳道能手', 'motor-scooter', 5, 3, 5],
  ['扳道老手', 'delivery-truck', 6, 4, 5],
  ['扳道师傅', 'locomotive', 6.5, 4, 6],
  ['调度红人', 'high-speed-train', 7, 5, 7],
  ['分拣宗师', 'helicopter', 8, 5, 7],
  ['永兴第一闸', 'rocket', 9, 6, 8],
];

// A shift of two hours can begin until 19:00, so that it ends with the day.
export default rows(
  'diversion_title_db',
  'common',
  titles.map(([name, icon, right, wrong, broken], i): DiversionTitleRow => {
    // An hour's work teaches a little more with each title.
    const learned = Math.round(5 * (1 + 0.15 * i));
    return {
      id: i + 1,
      name,
      icon: `icon/${icon}`,
      levelUpNeedExp: titleNeeds[i]!,
      openStartTime: 7,
      openEndTime: 19,
      workUseTime: 2,
      full: -4,
      health: -2,
      feel: -2,
      unitIncome: right,
      unitIncome2: 2 * right,
      unitErrorPunish: wrong,
      unitErrorPunish2: 2 * wrong,
      unitDamagePunish: broken,
      unitDamagePunish2: 2 * broken,
      unitRightExp: learned,
      unitErrorExp: Math.round(learned / 3),
      unitDamageExp: Math.round(learned / 2),
    };
  }),
);
