import type { WorkingRoadBranchTaskRow, WorkingRoadTaskRow } from '@/game/career/rows';
import type { Told } from './series/series';

/** A house on the road through a life: what stands for a stage of it. */
export interface Stop {
  icon: string;
  sign: string;
  wall: string;
  trim: string;
}
const stop = (sign: string, icon: string, wall: string, trim: string): Stop => ({ sign, icon, wall, trim });

/** By the main lines of both lives, one after the other. */
export const roads = {
  his: [
    stop('好再来宾馆', 'bed', '#cbb8ec', '#6b52a0'),
    stop('永兴工地', 'brick', '#ffd9a0', '#d8704a'),
    stop('老街夜市', 'steaming-bowl', '#fbe3c4', '#b8453a'),
    stop('永兴医院', 'hospital', '#fbf6ee', '#3fa79a'),
    stop('永兴站', 'station', '#cfe4f2', '#3f6fa8'),
    stop('幸福公寓', 'house-with-garden', '#f7b8c4', '#b84a62'),
    stop('永兴小区', 'key', '#dcecb8', '#5f8a3c'),
    stop('永河码头', 'umbrella-with-rain-drops', '#c8dcf0', '#46618f'),
    stop('满满超市', 'canned-food', '#ffe08a', '#b86a1a'),
  ],
  hers: [
    stop('好再来宾馆', 'bed', '#cbb8ec', '#6b52a0'),
    stop('废品站', 'recycling-symbol', '#dcecb8', '#5f8a3c'),
    stop('永兴学校', 'school', '#ffd9a0', '#d8704a'),
    stop('永兴银行', 'receipt', '#cfe4f2', '#3f6fa8'),
    stop('街坊诊所', 'tooth', '#fbf6ee', '#3fa79a'),
    stop('老屋', 'key', '#e8c8a0', '#8a5a3c'),
    stop('小叶猫舍', 'cat', '#f7b8c4', '#b84a62'),
    stop('永兴海滩', 'spiral-shell', '#c8ecf6', '#2f7fb8'),
    stop('家', 'house', '#ffe08a', '#b86a1a'),
  ],
} satisfies Record<string, readonly Stop[]>;
/** For stages that nobody has seen a house of. */
const FURTHER = stop('前面', 'hourglass', '#efe8dc', '#9a8fae');
/** Houses are pictures by what stands over their doors. */
export const everyStop: readonly Stop[] = [...new Map([...roads.his, ...roads.hers, FURTHER].map((one) => [one.sign, one])).values()];
export const houseOf = ({ sign }: Stop): string => `house${everyStop.findIndex((one) => one.sign === sign) + 1}`;

/** A stage for each main line, called as its steps begin. */
export const stagesOf = (lines: readonly Told[], stops: readonly Stop[]): WorkingRoadTaskRow[] =>
  lines.map(({ plot: [first] }, i) => {
    const here = stops[i] ?? FURTHER;
    const title = (first!.preTitle ?? '').replace('：', '');
    return { id: i + 1, taskId: first!.id, mainTaskId: 0, icon: `icon/${here.icon}`, title, house: `game/careerRoad/${houseOf(here)}` };
  });
/** The story beside the road that a person begins. */
export const branchOf = ({ id }: { id: number }): WorkingRoadBranchTaskRow => ({ id, taskId: id, oldTaskId: 0 });
