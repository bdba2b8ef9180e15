import { rows } from '@/cfg';
import { ATTR } from '@/game/career/attributes';

/** Lowest total score of a title, number of players who have it at first, and how many more each day. Higher titles are rarer. */
const bands = [
  { minScore: 0, initGetPlayerNum: [1800, 2600], addGetPlayerNum: [20, 60] },
  { minScore: 20, initGetPlayerNum: [900, 1400], addGetPlayerNum: [8, 30] },
  { minScore: 40, initGetPlayerNum: [240, 420], addGetPlayerNum: [2, 12] },
  { minScore: 65, initGetPlayerNum: [12, 40], addGetPlayerNum: [0, 2] },
] as const;

const titles = [
  [ATTR.income, ['口袋有响声', '数钱数到笑', '钱包要减肥', '钟楼在看你']],
  [ATTR.expend, ['先花着', '手比钱包快', '收据能做被子', '半条街的股东']],
  [ATTR.connections, ['有人喊你名字', '打招呼走不动', '街坊的外甥', '永兴的门铃']],
  [ATTR.workload, ['砖认得你', '椅子没坐热', '比工头醒得早', '永兴的发条']],
  [ATTR.life, ['会晒太阳', '鱼都不急', '午睡的行家', '日子本人']],
] as const;

export default rows(
  'working_stage_evaluate_db',
  'common',
  titles.flatMap(([attrId, names]) =>
    bands.map(({ minScore, initGetPlayerNum, addGetPlayerNum }, i) => ({
      id: 10 * attrId + i,
      name: names[i]!,
      attrId,
      minScore,
      initGetPlayerNum: [...initGetPlayerNum] as [number, number],
      addGetPlayerNum: [...addGetPlayerNum] as [number, number],
    })),
  ),
);
