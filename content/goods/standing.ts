/*
 * Builds the tables behind the player's influence: `wishes` are the deliveries that the town asks
 * for, and `sources` lists whatever brings points. Deeds, possessions, job medals and granted
 * wishes are kept in short tuples and turned into rows at the end of the module. Ids are computed
 * from a row's place in its list, with a separate range for each sort of source. A wish therefore
 * appears twice: as a request with an item and an amount, and as a source that counts once the
 * request is met.
 */
import { type InfluenceGetRow, type InfluenceLimitTimeSubmitRow, influence_type } from '@/game/cataclysm/rows';
import { medalId } from './medals';
import { people } from './talk';

// ——— goods that the town needs, by round

type Wish = readonly [itemId: number, amount: number, value: number, forWhom: string];
const [BRICK, GOOD_BRICK, STEEL, WOOD, GOOD_WOOD] = [10_002_115, 10_002_116, 10_002_118, 10_002_121, 10_002_122];
/**
 * The place of a round gives its phase, counted from 1, and the place within it gives the id.
 * Moving or inserting an entry therefore renumbers those behind it.
 */
const rounds: readonly (readonly Wish[])[] = [
  [
    [104_003_105, 10, 20, '学校的洗手台'],
    [104_001_104, 12, 20, '还住帐篷的几家'],
    [BRICK, 60, 25, '诊所门口的台阶'],
    [104_003_013, 12, 20, '没有灯的那条巷'],
    [104_001_306, 8, 20, '夜里巡逻的人'],
    [WOOD, 30, 30, '孩子们的秋千'],
  ],
  [
    [STEEL, 20, 30, '老桥缺的栏杆'],
    [104_001_501, 12, 20, '早上五点的小班'],
    [104_003_123, 6, 20, '把门牌画回来'],
    [104_001_709, 6, 20, '炉子边上的人'],
    [104_003_112, 10, 30, '消防队的手套'],
    [104_003_111, 10, 20, '全镇掉的扣子'],
  ],
  [
    [GOOD_BRICK, 30, 30, '钟楼最后一圈'],
    [104_001_307, 10, 25, '同一天生日的九个人'],
    [104_003_103, 6, 20, '全镇大扫除'],
    [GOOD_WOOD, 20, 30, '老街的长椅'],
    [104_001_705, 12, 20, '山上下来的老人'],
    [104_003_117, 2, 30, '听不见喇叭的两户'],
  ],
];
/**
 * The first wish of the second round, 20 pieces of `STEEL`, gets 100 * 2 + 0 + 1 = 201. A round
 * has room for 99 wishes before its ids run into the next one.
 */
export const wishes: InfluenceLimitTimeSubmitRow[] = rounds.flatMap((round, i) =>
  round.map(([itemId, amount, value, name], n) => ({ id: 100 * (i + 1) + n + 1, phase: i + 1, needItem: [itemId, amount], value, name })),
);
const FIRST_WISH = 4000;

// ——— deeds that the town remembers

type Remembered = readonly [who: keyof typeof people | 'director', value: number, condition: string, says: string, keeps?: string];
/**
 * The director has no entry in `people`, so his folder is written out here; for others it is the
 * second field of their entry.
 */
const faceOf = (who: Remembered[0]): string => `portrait/${who === 'director' ? 'Director' : people[who][1]}/face`;

// What people in town remember about the player, with the points of influence that it brings. `keeps`: condition that is enough to keep the points.
const remembered: readonly Remembered[] = [
  ['director', 20, 'FLOODSTAGE>=3', '点名点到三遍，应了'],
  ['song', 20, 'REBUILT>=1', '敲响了第一扇门'],
  ['tang', 30, 'REBUILT>=4', '窗户一扇扇亮起来'],
  ['lei', 40, 'REBUILT>=8', '一条街又像一条街'],
  ['pang', 60, 'REBUILT>=16', '半个镇子欠他一顿饭'],
  ['ge', 80, 'REBUILT>=24', '我家老屋也站起来了'],
  ['director', 150, 'REBUILT>=34&&TOREBUILD==0', '名单上没有名字了'],
  ['lei', 60, 'FLOODSTAGE>=4', '领过淋浴头奖章'],
  ['su', 20, 'GIVENHOUSES>=80', '墙上的捐款名单里有他'],
  ['tang', 40, 'GIVENTABLE>=50', '锅里有他的一份'],
  ['gu', 40, 'TABLEFULL>=8', '一镇人的饭，他凑齐了'],
  ['hong', 40, 'OWNHOUSE>0', '在镇上有自己的门牌'],
  ['su', 50, 'MARRIED==1', '请全镇吃过喜糖'],
  ['mu', 20, 'RANCH==1&&RUINED(36)==0', '牛认得他'],
  ['xiaosheng', 20, 'DISTRICT==1', '在新区也开了门'],
  ['tangdie', 15, 'FEEL>=60', '见谁都先笑', 'FEEL>=45'],
  ['lu', 10, 'HEALTH>=50', '走路带风，不带咳嗽', 'HEALTH>=35'],
  ['xiaoye', 10, 'FOLLOWPET>0', '后面跟着尾巴'],
];

// ——— possessions that raise the player's influence

type Things = readonly (readonly [itemId: number, value: number])[];
/**
 * These numbers go into the rows as `collectType` and also pick the hundred of the id, so changing
 * one moves a whole block of ids.
 */
const [pet, vehecle, cloth, special] = [1, 2, 3, 4] as const;
/** Keepsakes that people give to a player of whom they are proud. */
export const GIFT = {
  cup: 116_125_001,
  paper: 116_125_002,
  sugar: 116_125_003,
  photo: 116_125_004,
  plate: 116_125_005,
  chess: 116_125_006,
  cloak: 116_125_011,
  helmet: 116_125_012,
} as const;
const NAME_TAG = 125_000_100;
/**
 * Name tags gain 4 points at ids 3 and 6: tags 1 and 2 bring 8, tags 3 to 5 bring 12, and 6 and 7
 * bring 16. The `Record` type demands a list for each of the four kinds.
 */
const collections: Readonly<Record<typeof pet | typeof vehecle | typeof cloth | typeof special, Things>> = {
  [pet]: [1, 2, 3, 4, 5, 6, 7].map((id) => [NAME_TAG + id, 8 + 4 * Math.floor(id / 3)] as const),
  [vehecle]: [
    [118_000_003, 4],
    [118_000_004, 6],
    [116, 8],
    [110, 8],
    [118_000_005, 8],
    [118_000_006, 10],
    [121, 10],
    [10_000_851, 20],
    [10_000_852, 25],
    [10_000_853, 35],
    [118_001_001, 60],
  ],
  [cloth]: [
    [104_005_002, 2],
    [104_005_007, 3],
    [104_005_010, 5],
    [104_005_011, 5],
    [104_005_012, 6],
    [104_005_013, 15],
    [104_005_101, 3],
    [104_005_103, 3],
    [GIFT.cloak, 25],
    [GIFT.helmet, 15],
  ],
  [special]: [
    [116_000_002, 20],
    [116_000_001, 20],
    [GIFT.paper, 10],
    [GIFT.cup, 60],
    [GIFT.sugar, 15],
    [GIFT.chess, 15],
    [GIFT.plate, 20],
    [GIFT.photo, 25],
    [8111, 5],
    [6503, 5],
  ],
};
/** Points for the four medals of a job, from the first to the last. */
const MEDAL_POINTS = [15, 20, 30, 40] as const;

const { main, collect, work, other } = influence_type;
/**
 * Ranges must stay apart: deeds start at 1001, possessions at 2101, 2201, 2301 and 2401, medals
 * run from 3011 to 3074, and wishes start at 4101. `GIVEN` takes the id from `wishes`, without
 * `FIRST_WISH`: source 4101 asks for `GIVEN(101)==1`. A deed without `keeps` gets no such field at
 * all.
 */
export const sources: InfluenceGetRow[] = [
  ...remembered.map(([who, value, condition, name, keeps], i) => ({
    id: 1001 + i,
    type: main,
    value,
    condition,
    ...(keeps && { keeps }),
    name,
    icon: faceOf(who),
  })),
  ...([pet, vehecle, cloth, special] as const).flatMap((collectType) =>
    collections[collectType].map(([itemId, value], i) => ({ id: 2000 + 100 * collectType + i + 1, type: collect, collectType, itemId, value })),
  ),
  ...[1, 2, 3, 4, 5, 6, 7].flatMap((method) =>
    MEDAL_POINTS.map((value, n) => ({ id: 3000 + 10 * method + n + 1, type: work, itemId: medalId(method, n + 1), value })),
  ),
  ...wishes.map(({ id, phase, value, name }) => ({
    id: FIRST_WISH + id,
    type: other,
    phase,
    value,
    name,
    condition: `GIVEN(${id})==1`,
    icon: faceOf('director'),
  })),
];
