/*
 * Builds the table of battle skills in blocks by who uses them: ids from 101 for the player's
 * fighters, from 201 for ordinary opponents, from 301 for offers to the player and from 401 for
 * bosses. Each block is a list of short tuples, which skills() turns into rows and marks with the
 * flags that the block shares. The same skillName comes in several blocks with different values,
 * so only the id tells such rows apart. Rows that need other flags or fields, such as 206, 309 and
 * 310, are added on their own.
 */
import { rows } from '@/cfg';
import type { SkillBossRow } from '@/game/sandtable/rows';

/**
 * The order counts: skillName, icon, name and desc are all strings, so swapped entries would still
 * compile. The unit of value depends on the skill: 0.3 is a share in row 301, while 25 in row 304
 * is a number of people.
 */
type Row = readonly [id: number, skillName: string, value: number, icon: string, name: string, desc: string];
/**
 * The icon gets its folder here, so tuples hold the bare name: 'popcorn' becomes 'icon/popcorn'.
 * The shared fields are spread last and would replace a field of the tuple with the same key.
 */
const skills = (list: readonly Row[], also: Partial<SkillBossRow>): SkillBossRow[] =>
  list.map(([id, skillName, value, icon, name, desc]) => ({ id, skillName, value, icon: `icon/${icon}`, name, desc, ...also }));

/**
 * Numbers in a desc are typed by hand and must follow value: 214 says sixty for 60, 304
 * twenty-five for 25, 305 a hundred and twenty for 120, and 404 ninety for 90. Row 206 is written
 * out because a tuple has no place for skillIds; the ids that it lists are rows of the block
 * before it.
 */
export default rows('skill_boss_db', 'screens', [
  // Skills of the player's fighters. Their strength is in the rows of the fighters' levels.
  ...skills(
    [
      [101, 'skillBoss20', 0.1, 'smiling-face-with-smiling-eyes', '越挫越勇', '人少的城堡长得快。'],
      [102, 'skillBoss7', 0.1, 'hot-pepper', '多放点辣', '有的人吃了辣，个子大一倍。'],
      [103, 'skillBoss12', 0.004, 'popcorn', '爆米花', '倒下的人有时会“嘭”一声。'],
      [104, 'skillBoss18', 0.1, 'chess-pawn', '慢慢来', '城堡里坐得下更多人。'],
      [105, 'skillBoss3', 0.1, 'rescue-workers-helmet', '快点搬', '全队走得更快。'],
      [106, 'skillBoss6', 0.02, 'scroll', '话说一半', '遇见他的人想了想，跟他走了。'],
    ],
    { bUpgrade: true },
  ),
  // Skills of the opponents in ordinary battles.
  ...skills(
    [
      [201, 'skillBoss18', 0.4, 'department-store', '地方大', '他的城堡装得多。'],
      [202, 'skillBoss21', 0.12, 'camera', '人气旺', '他的城堡长得快。'],
      [203, 'skillBoss3', 0.4, 'dashing-away', '走得快', '他的人走得快。'],
      [204, 'skillBoss8', 12, 'sponge', '空了就补', '他的城堡快空的时候补得快。'],
      [205, 'skillBoss1', 0.01, 'sparkle', '一口气', '他的人比你多一口气。'],
      [207, 'skillBoss17', 0, 'joker', '先扔一张', '他每次出门，先扔一个球过去。'],
      [208, 'skillBoss6', 0.03, 'candy', '给颗糖', '你的人碰见他的人，可能就不回来了。'],
      [210, 'skillBoss15', 0, 'shopping-cart', '买三送一', '他的人四个四个走。'],
      [211, 'skillBoss11', 0.8, 'spouting-whale', '越说越大', '时间越久，他的城堡长得越快。'],
      [212, 'skillBoss12', 0.004, 'collision', '拍两下', '他的人倒下时会炸。'],
      [213, 'skillBoss105', 0.2, 'brain', '等一等', '他落后时长得快，领先时长得慢。'],
      [214, 'skillBoss10', 60, 'umbrella', '守夜', '他的城堡至少装六十个人。'],
      [215, 'skillBoss202', 75, 'clipboard', '编号来件', '你的三招，他也会。'],
    ],
    { bExceptMe: true },
  ),
  {
    ...{ id: 206, skillName: '', value: 0.01, skillIds: [201, 202, 203, 204, 205], bExceptMe: true },
    ...{ icon: 'icon/game-die', name: '谁来帮忙', desc: '每次来帮他的人都不一样。' },
  },
  // Skills that the player is offered when a boss gets stronger.
  ...skills(
    [
      [301, 'skillBoss3', 0.3, 'running-shoe', '换双鞋', '你的人走得更快。'],
      [302, 'skillBoss5', 0.25, 'seedling', '浇点水', '你所有的格子都长得更快。'],
      [303, 'skillBoss7', 0.3, 'cooked-rice', '吃饱再去', '三个人里有一个大个子。'],
      [304, 'skillBoss2', 25, 'tent', '搭帐篷', '你的格子至少住得下二十五个人。'],
      [305, 'skillBoss10', 120, 'house', '加盖一层', '你的城堡至少住得下一百二十个人。'],
      [306, 'skillBoss8', 20, 'hot-beverage', '热水管够', '快空的城堡，每秒多来一个人。'],
      [307, 'skillBoss6', 0.03, 'speech-balloon', '讲道理', '对面的人可能听进去，跟你走。'],
      [308, 'skillBoss12', 0.01, 'firecracker', '口袋里有炮', '你的人倒下时可能会炸。'],
      [311, 'skillBoss11', 1, 'chart-increasing', '越吵越有理', '时间越久，你的城堡长得越快。'],
    ],
    { type: 2, bPassive: true },
  ),
  ...skills([[309, 'skillBoss13', 0.4, 'handshake', '留人看家', '新拿下的格子里马上有人。']], { type: 2 }),
  ...skills([[310, '', 0.5, 'megaphone', '大声一点', '看运气的招数，运气多一半。']], { type: 2, bProbability: true }),
  // Skills that a boss gets, step by step.
  ...skills(
    [
      [401, 'skillBoss5', 0.15, 'seedling', '占地方', '他的格子长得更快。'],
      [402, 'skillBoss3', 0.3, 'dashing-away', '小跑', '他的人走得更快。'],
      [403, 'skillBoss7', 0.25, 'cut-of-meat', '加菜', '他的人里有大个子。'],
      [404, 'skillBoss10', 90, 'department-store', '加盖', '他的城堡至少装九十个人。'],
      [405, 'skillBoss8', 15, 'sponge', '空了就补', '他的城堡快空的时候补得快。'],
      [406, 'skillBoss11', 1, 'chart-increasing', '越说越大', '时间越久，他长得越快。'],
      [407, 'skillBoss6', 0.02, 'candy', '给颗糖', '你的人可能跟他走。'],
      [408, 'skillBoss12', 0.004, 'collision', '耍赖', '他的人倒下时会炸。'],
    ],
    { bBossSkill: true, bPassive: true },
  ),
]);
