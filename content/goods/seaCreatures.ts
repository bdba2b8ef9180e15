/*
 * Turns a compact table of sea creatures into full rows for the beach, which also carry the
 * columns of a bag item. Each table entry gets its behaviour from a preset: `lies` is the base,
 * `walks` adds movement to it, `runs` builds on `walks`, and `holdsOn` goes back to `lies`. Later
 * spreads win, so an entry overrides only what differs: the octopus waits 1 to 2.4 instead of 0.6
 * to 1.6 between moves, but keeps the speed of 70 from `runs`.
 */
import { GO_SEA_CREATURE_CATCH_TYPE, GO_SEA_CREATURE_MOVE_TYPE, GO_SEA_CREATURE_TYPE, type GoSeaCreatureRow } from '@/game/seaside/rows';
import { goods } from './goods';

const { normal: grasp, move: darts, progress: sits } = GO_SEA_CREATURE_CATCH_TYPE;
const { normal: turns, horizontal: sideways, flip } = GO_SEA_CREATURE_MOVE_TYPE;

/**
 * The crab and the razor clam have ids outside the run from 126003001 to 126003012, so ids can't
 * be worked out by counting.
 */
export const SEA = {
  crab: 10003301,
  razorClam: 10003316,
  clam: 126003001,
  whelk: 126003002,
  starfish: 126003003,
  hermit: 126003004,
  scallop: 126003005,
  shrimp: 126003006,
  octopus: 126003007,
  cucumber: 126003008,
  blowfish: 126003009,
  jellyfish: 126003010,
  lobster: 126003011,
  goldCrab: 126003012,
} as const;

/**
 * Leaves out exactly the columns that `seaCreatures` fills in itself. Habits are spread last
 * there, so a column allowed in both places could overwrite the item's own value.
 */
type Habits = Omit<GoSeaCreatureRow, 'id' | 'name' | 'icon' | 'desc' | 'itemType' | 'attributionType' | 'access' | 'sellPrice' | 'prefab'>;
/**
 * Names are matched by position, so both lists must keep the same order.
 */
const [SAND, WATER, ROCK] = ['sand', 'water', 'rocky'].map((ground) => `game/sea/${ground}`) as [string, string, string];

/** Creatures that lie still on the beach until the player picks them up. */
const lies: Habits = {
  bPicture: true,
  moveIntervalRange: [1, 1],
  moveSpeed: 0,
  quickMoveSpeed: 0,
  moveType: flip,
  catchType: grasp,
  circleIcon: SAND,
  checkSpineScale: 1,
  catchCount: 1,
  pointerSpeed: 0,
};
/**
 * Still has the speed of 0 and the fixed interval from `lies`, so whoever uses it must set both,
 * as the hermit crab does with 24 and [1, 3]. One tap is enough unless `catchCount` is replaced.
 */
const walks: Habits = { ...lies, bPicture: false, bMove: true, blimitMove: true, moveAnim: 'run' };
/**
 * Returns the habits of creatures that run away. `catchCount`: taps that it takes to catch one. `quickMoveSpeed`: map units a second after the first
 * tap.
 */
const runs = (catchCount: number, quickMoveSpeed: number, more: Partial<Habits> = {}): Habits => ({
  ...walks,
  moveIntervalRange: [0.6, 1.6],
  moveSpeed: 70,
  quickMoveSpeed,
  catchType: darts,
  checkSpineScale: 1.5,
  catchCount,
  ...more,
});
/**
 * Creatures that stay in place: the speeds remain 0, and the difficulty comes from `catchCount`
 * and `pointerSpeed` instead, such as 1 and 110 for the razor clam.
 */
const holdsOn = (catchCount: number, pointerSpeed: number, more: Partial<Habits>): Habits => ({
  ...lies,
  bPicture: false,
  catchType: sits,
  checkSpineScale: 1.5,
  catchCount,
  pointerSpeed,
  ...more,
});

/** Creatures: id, name, icon and figure, 元, description, and habits. The expensive ones are quicker, or defend themselves. */
const creatures: readonly [id: number, name: string, icon: string, price: number, desc: string, habits: Habits][] = [
  [SEA.clam, '花蛤', 'clam', 2, '吐干净沙子之前，什么也不肯说。', lies],
  [SEA.whelk, '香螺', 'brown-spiral-shell', 2.4, '贴在耳边，能听见它让你小声点。', lies],
  [SEA.starfish, '海星', 'starfish', 1.5, '五只手，没有一只肯松开。', lies],
  [SEA.hermit, '寄居蟹', 'hermit-crab', 2.6, '租的房，押一付三。', { ...walks, moveIntervalRange: [1, 3], moveSpeed: 24 }],
  [SEA.crab, '螃蟹', 'crab', 3, '横着走，是因为前面老有人。', runs(2, 150, { moveType: sideways, blimitMove: false })],
  [
    SEA.razorClam,
    '蛏子',
    'razor-clam',
    2,
    '洞口冒水的时候，它正在偷看你。',
    holdsOn(1, 110, { bHide: true, creatureType: GO_SEA_CREATURE_TYPE.cheng_zi, shifting: [0, -128] }),
  ],
  [
    SEA.scallop,
    '扇贝',
    'scallop',
    5,
    '一张嘴就开扇，一开扇就凉快。',
    holdsOn(2, 130, { creatureType: GO_SEA_CREATURE_TYPE.bei_ke, shifting: [0, 0] }),
  ],
  [SEA.shrimp, '皮皮虾', 'violet-shrimp', 6, '打拳的。输给过一只手套。', runs(3, 210, { moveSpeed: 110 })],
  [
    SEA.octopus,
    '八爪鱼',
    'octopus',
    12,
    '八只手，还是没抢到红包。',
    runs(4, 190, { moveIntervalRange: [1, 2.4], circleIcon: ROCK, checkSpineScale: 1.7 }),
  ],
  [SEA.cucumber, '海参', 'sea-cucumber', 15, '一辈子没急过，所以值钱。', { ...walks, moveIntervalRange: [3, 6], moveSpeed: 6 }],
  [
    SEA.blowfish,
    '河豚',
    'blowfish',
    16,
    '生气的时候最圆，圆的时候别碰。',
    runs(3, 130, { creatureType: GO_SEA_CREATURE_TYPE.he_tun, circleIcon: WATER, checkSpineScale: 1.6 }),
  ],
  [
    SEA.jellyfish,
    '电水母',
    'violet-jellyfish',
    18,
    '摸一下，头发会自己做造型。',
    runs(3, 110, { creatureType: GO_SEA_CREATURE_TYPE.dian_shui_mu, circleIcon: WATER, checkSpineScale: 1.6, spineTimeScale: 0.8 }),
  ],
  [
    SEA.lobster,
    '龙虾',
    'lobster',
    36,
    '身价太高，走路都倒着走。',
    runs(4, 260, { moveType: turns, moveSpeed: 90, circleIcon: ROCK, checkSpineScale: 1.7 }),
  ],
  [
    SEA.goldCrab,
    '金螃蟹',
    'golden-crab',
    80,
    '鲁伯说见过三次。这次有人证了。',
    runs(5, 300, { moveType: sideways, blimitMove: false, moveSpeed: 170, checkSpineScale: 1.6 }),
  ],
];

/** The creatures, which are items for the bag, too. */
export const seaCreatures: GoSeaCreatureRow[] = creatures.map(([id, name, icon, sellPrice, desc, habits]) => {
  // A list of one goes in, so the first result is this creature's item. Its columns are copied to
  // keep bag and beach alike, including the finished icon, while `prefab` is made from the plain
  // name in the table: `crab` becomes `sea-crab`.
  const [item] = goods('wild', '永兴海滩', [[id, name, icon, sellPrice, desc]]);
  const { itemType = 0, attributionType = 0, access = '' } = item!;
  return { id, name, icon: item!.icon, desc, itemType, attributionType, access, sellPrice, prefab: `sea-${icon}`, ...habits };
});
/** Icons of the creatures that have a figure on the beach. */
export const seaFigures: readonly string[] = creatures.map(([, , icon]) => icon);
