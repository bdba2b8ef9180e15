/*
 * Builds the tables of the street sweeper's game from drawn maps and short reports. The maps in
 * `stages` become `stageRows`, `streets` and `pointRows`; `happenings` becomes `eventRows`, whose
 * ids are then attached to the points of the same kind. Everything is computed once, when the
 * module loads, so the constants that `pointRows` reads must stand above it. Ids come from
 * positions: moving a stage, a report or a sign changes them.
 */
import { point_type as type } from '@/game/cleaning/codes';
import type { JinrenEventRow, JinrenPointRow, JinrenStageRow } from '@/game/cleaning/rows';

/**
 * A map for the street sweeper, with 13 × 10 cells. `#`: buildings. `S`: start. `R`: reward. `E`: event. `P`: power. `T`: a task of the office.
 * `need`: points for which a route must exist, which a test checks.
 */
interface Stage {
  /**
   * The test's route starts with 100 power and pays 5 for each cell, so it ends after 20 cells
   * unless it passes a `P`, which pays for five more.
   */
  need: number;
  /** Whether the map is only for players who have watched a video. */
  bRich?: true;
  map: string;
}
/**
 * The position gives the stage id, counted from 1. All maps have their buildings in the same
 * cells, and `streets` relies on that, as it reads only the first map: a block that changes must
 * change in every map.
 */
export const stages: readonly Stage[] = [
  {
    need: 400,
    map: `
..P.......R..
.###R###.###P
E###.###E###.
..E.......R..
.###..T..###.
.###.....###.
..R........E.
.###P###.###T
.###.###E###.
S.R...P......`,
  },
  {
    need: 450,
    map: `
T....R....P..
.###.###.###.
.###E###.###R
..R.....P....
.###.....###.
P###..S..###E
......E...R..
.###.###.###.
.###T###R###.
..E...P......`,
  },
  {
    need: 500,
    map: `
R...E....P..S
.###.###.###.
P###.###R###E
......T......
.###.....###.
.###P..E.###.
..E......P.R.
.###R###.###.
.###.###.###E
T.....E..R...`,
  },
  {
    need: 550,
    map: `
..E..R..P...T
R###.###.###.
.###P###E###.
......R....E.
.###.....###P
.###E.R..###.
P....E...R...
.###.###.###.
.###.###.###E
..T.E.S..P...`,
  },
  {
    need: 600,
    map: `
P..R..E....R.
.###.###.###.
.###.###T###.
E...P....E..P
.###...R.###.
S###.....###.
...R..P...E..
.###.###.###R
.###E###.###.
P...T....R.E.`,
  },
  {
    need: 600,
    map: `
.R..P..E..T..
.###.###.###E
.###R###.###.
E....P.E...P.
.###.....###.
T###..R..###R
.....E...P...
.###.###.###.
P###.###R###.
..E...S....E.`,
  },
  {
    need: 800,
    bRich: true,
    map: `
R.T..R..P.R.T
.###.###.###.
P###E###R###.
..R...P...E..
.###.....###R
S###.R.T.###.
..P....R...P.
.###.###.###.
R###R###E###R
..T..P...R...`,
  },
  {
    need: 800,
    bRich: true,
    map: `
T..R..S..R..T
.###.###.###.
P###R###R###P
...E..P..E...
.###.....###.
R###.T.T.###R
...P..R..P...
.###.###.###.
R###.###.###R
T...R.P.R...T`,
  },
];

export const stageRows: readonly JinrenStageRow[] = stages.map(({ need, bRich }, i) => ({
  id: i + 1,
  baseMoney: 2,
  stageNeedScore: need,
  ...(bRich && { bRewardStage: true }),
}));

const HAPPENS = 723_111_000;
/**
 * Rewards count by position and may stop early: `[0, 0, 2]` is two pieces of cardboard, and `[-2]`
 * takes two 元 away.
 */
type Happening = readonly [title: string, content: string, rewards?: readonly number[]];
/** Reports when the sweeper comes home. Rewards: 元, then pieces of bottles, cardboard, iron and old machines. */
const happenings: Readonly<Record<'reward' | 'event' | 'supply' | 'task', readonly Happening[]>> = {
  reward: [
    ['路边的纸箱', '纸箱上写着“送给扫地的”。里面还有个纸箱，写着“不客气”。', [0, 0, 2]],
    ['热心市民', '一位大爷指着地：“这儿，这儿，还有这儿。”指完给了三块钱辛苦费。', [3]],
    ['瓶子开会', '七个瓶子站成一圈，像在商量什么。车一来，就散会了。', [0, 2]],
    ['早点摊', '袁嫂说，扫得这么干净，她都不好意思掉渣了。', [2]],
    ['拆迁的鸟窝', '风吹下来一个窝，里面没有鸟，有半截铁丝。鸟也搞装修。', [0, 0, 0, 1]],
    ['一只拖鞋', '左脚。上礼拜在三条街外，捡到过右脚。', [0, 0, 1]],
    ['搬家剩下的', '庞队的人落下一台收音机，还在唱。', [0, 0, 0, 0, 1]],
    ['糖纸', '一整条街的糖纸，通向一个打嗝的小孩。', [1, 1]],
  ],
  event: [
    ['鸽子', '鸽子不让路。它先来的。等了两分钟，它也没扫。'],
    ['逆行的狗', '一只狗追着车跑了两条街，发现不是它家的，很失望。'],
    ['刷子卷了气球线', '车后头跟着一只气球，一路上都有小孩挥手。', [1]],
    ['刚扫完，起风了', '风把刚扫好的叶子，又还给了这条街。', [-2]],
    ['喷水误会', '喷湿了一位先生的皮鞋。他说正好，省得擦了。……然后要了两块钱。', [-2]],
    ['婚车', '跟在婚车后头扫了一路彩纸。新娘以为你是送亲的。', [4, 0, 1]],
    ['下棋的不肯抬脚', '四位老先生，八只脚，一只也没抬。绕着扫的，像画了个框。'],
    ['有人敲车窗', '“师傅，到火车站多少钱？”……解释了很久。', [1]],
    ['堵在蜗牛后面', '下过雨。一只蜗牛在过马路。大家都等了，连司机都等了。'],
    ['下水道里有人说话', '是翟姨，她说这儿回音好，练歌。'],
  ],
  supply: [
    ['充电', '充电桩旁边贴着：“充电请勿闲聊。”下面有人写：“那聊什么？”'],
    ['借个插座', '理发店借的电。托尼老师说，顺便，你这车的刘海也该剪了。'],
    ['太阳很好', '车顶那块板子晒得发烫，煎了一个蛋。', [1]],
    ['保安亭', '邢队说，充电可以，先登记。职业：清扫车。婚姻：未婚。'],
    ['茶水铺', '车喝电，人喝茶。掌柜的说，都算一碗。', [-1]],
  ],
  task: [
    ['检查组', '方主任用白手套摸了一下路面，手套还是白的。她写下来了。', [2]],
    ['学校门口', '放学前扫完了。文老师让全班说谢谢，喊得车都熄火了。', [1, 1]],
    ['喷泉捞硬币', '许愿的硬币堵了水管。捞上来，愿望还留在里面。', [3]],
    ['海报墙', '一层揭掉，还有一层。揭到最后，是二十年前的电影，今晚七点。', [0, 0, 3]],
    ['旧货一条街', '柴婶说，都拿走，都拿走……这个留下。', [0, 0, 0, 1, 1]],
    ['市长要来', '扫到一半，说不来了。扫完一半，又说来了。', [2]],
  ],
};
const kinds = ['reward', 'event', 'supply', 'task'] as const;
/**
 * Each kind has a block of 100 ids, so a list can hold at most 100 reports before it runs into the
 * next block. The second `event` gets 723_111_000 + 100 + 1 = 723_111_101. Add reports at the end
 * of a list to keep the other ids.
 */
export const eventRows: readonly JinrenEventRow[] = kinds.flatMap((kind, k) =>
  happenings[kind].map(([title, content, rewardAmounts = []], i) => ({ id: HAPPENS + 100 * k + i, type: type[kind], title, content, rewardAmounts })),
);

const signs = { S: 'start', R: 'reward', E: 'event', P: 'supply', T: 'task' } as const;
const worth: Readonly<Record<(typeof signs)[keyof typeof signs], readonly [score: number, rewards: readonly number[]]>> = {
  start: [0, []],
  reward: [100, [1, 1]],
  event: [50, []],
  supply: [-10, []],
  task: [200, [1, 0, 1]],
};
/**
 * Compares the codes in `type`, not the names, so two kinds with the same code would share their
 * reports.
 */
const idsOf = (kind: string): number[] => eventRows.filter((row) => row.type === type[kind as keyof typeof type]).map(({ id }) => id);

/**
 * `trim` drops the line break after the opening backtick. Otherwise an empty row would come first,
 * and each point's id would be 100 higher.
 */
export const mapRows = (map: string): string[] => map.trim().split('\n');
/** Whether the cell is a building or outside the map, so that nobody can drive there. */
export const isBuilt = (sign: string | undefined): boolean => sign === undefined || sign === '#';

/** The streets, with the lowest row first, as points are counted. */
export const streets: readonly string[] = mapRows(stages[0]!.map)
  .map((line) => [...line].map((sign) => (isBuilt(sign) ? '#' : '.')).join(''))
  .reverse();

export const pointRows: readonly JinrenPointRow[] = stages.flatMap(({ map }, s) => {
  const counts: Record<string, number> = {};
  const rows = mapRows(map);
  return rows.flatMap((line, r) =>
    [...line].flatMap((sign, x): JinrenPointRow[] => {
      const kind = signs[sign as keyof typeof signs];
      // Streets and buildings have no entry in `signs`. A mistyped letter is skipped here as well,
      // and leaves a cell that can be driven on but has no point.
      if (!kind) return [];
      counts[kind] = (counts[kind] ?? 0) + 1;
      const [score, rewardAmounts] = worth[kind];
      // Numbers restart in each stage and follow reading order, from the top left: `supply_1`,
      // `supply_2`. The start has no number, so a map needs exactly one `S`; the test looks for
      // that plain id.
      const pointId = kind === 'start' ? kind : `${kind}_${counts[kind]}`;
      // `r` counts from the top and `y` from the bottom. In stage 1 the `R` of the last line has r
      // = 9 and x = 2, which gives id 1000 + 900 + 2 = 1902 and y = 0.
      return [{ id: 1000 * (s + 1) + 100 * r + x, stageId: s + 1, pointId, x, y: rows.length - 1 - r, score, rewardAmounts, eventIds: idsOf(kind) }];
    }),
  );
});
