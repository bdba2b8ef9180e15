import { rows } from '@/cfg';
import type { BossDbRow } from '@/game/sandtable/rows';

/** Subjects of each boss: what the player claims, and what the boss claims. */
const SUBJECTS: BossDbRow['subjectIds'][] = [
  [5, 6],
  [17, 18],
  [29, 30],
  [33, 34],
  [45, 46],
];

/** A boss for each building, on the boards after those of the ordinary battles. `grows`: skills that he gets at the four moments. */
const boss = (
  id: number,
  name: string,
  portrait: string,
  grows: BossDbRow['bossSkills'],
  says: BossDbRow['says'],
  more: Partial<BossDbRow> = {},
): BossDbRow => ({
  ...{
    id,
    buildingId: id,
    name,
    image: `portrait/${portrait}/angry`,
    stageId: 28 + id,
    bossCamp: 2,
    subjectIds: SUBJECTS[id - 1]!,
    emotionIds: [4, 2, 6],
    bBanMySkill: false,
  },
  ...{ skillTime: [30, 70, 120, 180], bossSkills: grows, skillPool1: [], skillPool2: [], skillPool3: [], skillPool4: [], says },
  ...more,
});

export default rows('boss_db', 'screens', [
  boss(1, '龙哥', 'Masseur', [401, 403, 405, 404], ['一、二、三、五！四我留着。', '……四。还给你。', '六！七！我数得快，我赢。']),
  boss(
    2,
    '梅姐',
    'Massage',
    [402, 405, 407, 404],
    ['你肩膀一紧，我就知道你要往左。', '好，好。肩膀松了，嘴也松了。', '躺下吧，输的人第一回半价。不，没有。'],
  ),
  boss(
    3,
    '贝婆婆',
    'MusselKeeper',
    [405, 401, 406, 408],
    ['我敲三下，你的城堡就空了。……骗你的。两下。', '里头有货。这回是你。', '空的，我早听出来了。'],
  ),
  boss(4, '金富贵', 'Fugui', [404, 401, 406, 403], ['这张桌子我买了。规矩也买了。', '退货！……好吧，不退。陪我坐会儿。', '钱说的，不是我说的。']),
  boss(
    5,
    '段老师',
    'NPCChessCommunicationPart',
    [402, 404, 406, 408],
    ['不许悔，不许帮，不许出声。我除外。', '……这一步，我悔一下。', '落子无悔。下一位。'],
    { bBanMySkill: true },
  ),
]);
