import { clothes } from '#content/goods/clothes';
import { dyes, styles } from '#content/goods/hair';

/** Another player of the same town: on the rank boards, in the help groups, behind the letters. */
export interface Townsman {
  /** Their id in all ranks. */
  uid: string;
  name: string;
  /** Their address for letters. */
  postId: string;
  /** Ids of hats, clothes, hair styles, dyes and faces; 0 is none. */
  look: { headwear: number; cloth: number; hair: number; dye: number; emote: number };
  /** Row of `robot_db` that fights for them in the ring. */
  robot: number;
  /** 0 to 1: how much they achieve in everything that has a rank. */
  pace: number;
}

/** Number of the first letterbox for people. The hundred before it belong to shops and offices, which write no letters. */
const FIRST_BOX = 101;

/** Ids of headwear. */
const [FELT, STRAW, CAP, SHADES] = [112003030, 104002216, 101000004, 104002213];
/** `cloth`, `hair` and `dye` count the rows of `content/goods/clothes.ts` and `hair.ts`; cloth 0 is what everybody wears at first. */
type Row = [name: string, robot: number, pace: number, cloth: number, hair: number, dye: number, emote: number, headwear?: number];

/** The forty neighbours, in the order of their letterboxes. New people have to go to the end. */
const rows: Row[] = [
  // The best players, who are on every rank board
  ['熊修伞', 1, 1, 12, 2, 5, 4, FELT],
  ['徐看水', 2, 0.97, 10, 3, 1, 1, STRAW],
  ['许送奶', 3, 0.94, 5, 1, 1, 2, CAP],
  ['熊敲钟', 4, 0.92, 11, 7, 5, 5],
  ['徐扎花', 5, 0.9, 9, 12, 3, 2],
  ['许摆渡', 1, 0.88, 6, 1, 1, 1, STRAW],
  ['熊磨刀', 2, 0.86, 4, 3, 1, 6],
  ['徐补锅', 3, 0.84, 7, 5, 1, 9],
  ['许捡漏', 4, 0.82, 2, 2, 2, 2, SHADES],
  ['熊半夜', 5, 0.8, 8, 4, 1, 9],
  // Average players
  ['徐小军', 1, 0.77, 8, 3, 1, 2],
  ['许阿芳', 2, 0.75, 5, 6, 2, 4],
  ['熊大海', 3, 0.73, 2, 6, 1, 1],
  ['徐腊梅', 4, 0.71, 0, 12, 1, 7],
  ['许长生', 5, 0.69, 4, 1, 5, 10],
  ['熊冬冬', 1, 0.67, 1, 7, 1, 5],
  ['徐天亮', 2, 0.65, 6, 1, 2, 2],
  ['许玉珍', 3, 0.63, 3, 6, 5, 2],
  ['熊建业', 4, 0.61, 8, 2, 1, 1],
  ['徐招弟', 5, 0.59, 5, 8, 6, 2],
  ['许明明', 1, 0.57, 0, 5, 4, 1],
  ['熊秋生', 2, 0.55, 7, 4, 3, 7],
  ['徐桂香', 3, 0.53, 4, 12, 5, 4],
  ['许小船', 4, 0.51, 1, 8, 1, 1],
  // Beginners
  ['熊不急', 5, 0.48, 6, 2, 2, 10],
  ['徐再睡', 1, 0.46, 3, 4, 1, 11],
  ['许回笼', 2, 0.44, 8, 7, 2, 11],
  ['熊喝茶', 3, 0.42, 0, 1, 5, 10],
  ['徐晒太阳', 4, 0.4, 2, 3, 2, 2, SHADES],
  ['许遛鸟', 5, 0.38, 7, 2, 5, 4],
  ['熊三块', 1, 0.36, 4, 7, 1, 7],
  ['徐慢慢', 2, 0.34, 1, 11, 1, 10],
  ['许改天', 3, 0.32, 6, 5, 2, 9],
  // Newcomers with little money
  ['熊有财', 4, 0.28, 3, 2, 1, 2],
  ['徐进城', 5, 0.25, 0, 10, 1, 5],
  ['许头一回', 1, 0.22, 5, 9, 2, 5],
  ['熊找路', 2, 0.19, 2, 6, 1, 13],
  ['徐问问', 3, 0.16, 0, 7, 1, 4],
  ['许刚到', 4, 0.13, 0, 8, 1, 7],
  ['熊下车', 5, 0.1, 0, 4, 2, 9],
];

export const people: readonly Townsman[] = rows.map(([name, robot, pace, cloth, hair, dye, emote, headwear = 0], i) => ({
  uid: `town_${i + 1}`,
  name,
  postId: `1_${FIRST_BOX + i}`,
  look: { headwear, cloth: clothes[cloth - 1]?.[0] ?? 0, hair: styles[hair - 1]![0], dye: dyes[dye - 1]![0], emote },
  robot,
  pace,
}));

/** Parts of the names of further players: a surname and two characters. */
const surnames = ['熊', '徐', '许'];
const firstSigns = ['小', '阿', '大', '明', '春', '秋', '冬', '文', '玉', '建'];
const lastSigns = ['军', '芳', '勇', '梅', '强', '兰', '东', '英', '山', '云'];
/** Returns a name for each of the first three hundred players, beginning with the forty people above. */
export const nameOf = (i: number): string =>
  people[i]?.name ?? surnames[i % 3]! + firstSigns[Math.floor(i / 3) % 10]! + lastSigns[Math.floor(i / 30) % 10]!;
