import { clothes } from '#content/goods/clothes';

/** Somebody who plays in the same town: on the rank boards, in the help groups, behind the letters. */
export interface Townsman {
  /** Known by it on every board. */
  uid: string;
  name: string;
  /** Where letters reach them. */
  postId: string;
  /** Ids of hats, clothes, hair styles and dyes; 0 is none. */
  look: { headwear: number; cloth: number; hair: number; dye: number };
  /** Row of `robot_db` that they send into the ring. */
  robot: number;
  /** 0–1: how hard they try in everything that is counted. */
  pace: number;
}

/** The town's first hundred letterboxes belong to shops and offices, which write to nobody. */
const FIRST_BOX = 101;

/** `cloth` counts the rows of `content/goods/clothes.ts`; 0 wears what everybody arrives in. */
type Row = [name: string, robot: number, pace: number, cloth: number];

/** In the order in which they moved in, which is the order of their letterboxes: newcomers go to the end. */
const rows: Row[] = [
  // The eager ones: up before the buns, and on every board
  ['熊修伞', 1, 1, 12],
  ['徐看水', 2, 0.97, 10],
  ['许送奶', 3, 0.94, 5],
  ['熊敲钟', 4, 0.92, 11],
  ['徐扎花', 5, 0.9, 9],
  ['许摆渡', 1, 0.88, 6],
  ['熊磨刀', 2, 0.86, 4],
  ['徐补锅', 3, 0.84, 7],
  ['许捡漏', 4, 0.82, 2],
  ['熊半夜', 5, 0.8, 8],
  // Those who have a job and a hobby, and mix them up
  ['徐小军', 1, 0.77, 8],
  ['许阿芳', 2, 0.75, 5],
  ['熊大海', 3, 0.73, 2],
  ['徐腊梅', 4, 0.71, 0],
  ['许长生', 5, 0.69, 4],
  ['熊冬冬', 1, 0.67, 1],
  ['徐天亮', 2, 0.65, 6],
  ['许玉珍', 3, 0.63, 3],
  ['熊建业', 4, 0.61, 8],
  ['徐招弟', 5, 0.59, 5],
  ['许明明', 1, 0.57, 0],
  ['熊秋生', 2, 0.55, 7],
  ['徐桂香', 3, 0.53, 4],
  ['许小船', 4, 0.51, 1],
  // The ones who mean to start tomorrow
  ['熊不急', 5, 0.48, 6],
  ['徐再睡', 1, 0.46, 3],
  ['许回笼', 2, 0.44, 8],
  ['熊喝茶', 3, 0.42, 0],
  ['徐晒太阳', 4, 0.4, 2],
  ['许遛鸟', 5, 0.38, 7],
  ['熊三块', 1, 0.36, 4],
  ['徐慢慢', 2, 0.34, 1],
  ['许改天', 3, 0.32, 6],
  // Newcomers, still counting their coins
  ['熊有财', 4, 0.28, 3],
  ['徐进城', 5, 0.25, 0],
  ['许头一回', 1, 0.22, 5],
  ['熊找路', 2, 0.19, 2],
  ['徐问问', 3, 0.16, 0],
  ['许刚到', 4, 0.13, 0],
  ['熊下车', 5, 0.1, 0],
];

export const people: readonly Townsman[] = rows.map(([name, robot, pace, cloth], i) => ({
  uid: `town_${i + 1}`,
  name,
  postId: `1_${FIRST_BOX + i}`,
  look: { headwear: 0, cloth: clothes[cloth - 1]?.[0] ?? 0, hair: 0, dye: 0 },
  robot,
  pace,
}));

/** Behind the forty there are people whom nobody knows well: two signs and a surname. */
const surnames = ['熊', '徐', '许'];
const firstSigns = ['小', '阿', '大', '明', '春', '秋', '冬', '文', '玉', '建'];
const lastSigns = ['军', '芳', '勇', '梅', '强', '兰', '东', '英', '山', '云'];
/** A name for each of the first three hundred; the forty come first. */
export const nameOf = (i: number): string =>
  people[i]?.name ?? surnames[i % 3]! + firstSigns[Math.floor(i / 3) % 10]! + lastSigns[Math.floor(i / 30) % 10]!;
