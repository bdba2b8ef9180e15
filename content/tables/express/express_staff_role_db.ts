/*
 * Lists six employees for hire and one super helper who costs nothing. A small builder turns
 * grouped values into a row, and the helper goes through it as well, but then replaces the id and
 * the faces made from its number. Each id must also exist in express_npc_db, which the station's
 * checks look up.
 */
import { rows } from '@/cfg';
import { EXPRESS_STAFF_SUPER_ID } from '@/game/express/kinds';
import type { ExpressStaffRoleRow } from '@/game/express/rows';

/**
 * Employee 3 becomes id 709_003_003 with the faces in portrait/stationStaff3. Cost, wage and speed
 * are plain numbers, so the compiler won't notice two that are swapped. Each pair of weights adds
 * up to 100 for those who can be hired: the first employee's [60, 40] leans to sending over
 * sweeping.
 */
const staff = (
  number: number,
  [hireCost, wageBase, speed]: readonly [number, number, number],
  desc: string,
  [str1, str2, str3]: readonly [string, string, string],
  [skill1Weights, skill2Weights]: readonly [number[], number[]],
): ExpressStaffRoleRow => ({
  id: 709_003_000 + number,
  hireCost,
  wageBase,
  speed,
  skinName: 'normal',
  desc,
  str1,
  str2,
  str3,
  skill1Weights,
  skill2Weights,
  faces: [`portrait/stationStaff${number}/angry`, `portrait/stationStaff${number}/smile`, `portrait/stationStaff${number}/happy`],
});

// Talents are in the order of the skills: sending and sweeping, then repairing and getting tips.
export default rows('express_staff_role_db', 'common', [
  staff(
    1,
    [160, 16, 120],
    '腿快，嘴更快',
    ['我刚才什么也没说！', '谁叫我？都叫我？', '加钱我就慢点说。'],
    [
      [60, 40],
      [30, 70],
    ],
  ),
  staff(
    2,
    [140, 14, 80],
    '送过三十年信',
    ['这字我认得。', '慢一点，错不了。', '以前靠腿，现在靠门。'],
    [
      [80, 20],
      [40, 60],
    ],
  ),
  staff(
    3,
    [100, 12, 70],
    '站着也能睡',
    ['我在看货。闭着看。', '这箱子，真软。', '再五分钟。'],
    [
      [50, 50],
      [50, 50],
    ],
  ),
  staff(
    4,
    [260, 20, 100],
    '吵架从没输过',
    ['你再说一遍？', '我不凶，我清楚。', '客人都怕我找零。'],
    [
      [40, 60],
      [20, 80],
    ],
  ),
  staff(
    5,
    [320, 24, 90],
    '力气大，门框怕他',
    ['重的给我。', '轻的……也给我。', '门修好了，又掉了。'],
    [
      [30, 70],
      [85, 15],
    ],
  ),
  staff(
    6,
    [420, 30, 110],
    '扫码快过机器',
    ['嘀。', '嘀，下一位。', '我不说话，我扫。'],
    [
      [55, 45],
      [65, 35],
    ],
  ),
  {
    ...staff(
      99,
      [0, 0, 160],
      '哪儿忙去哪儿',
      ['来了！', '走了！', '还有吗？'],
      [
        [1, 1],
        [1, 1],
      ],
    ),
    id: EXPRESS_STAFF_SUPER_ID,
    faces: ['portrait/stationStaff7/angry', 'portrait/stationStaff7/smile', 'portrait/stationStaff7/happy'],
    bSuper: true,
  },
]);
