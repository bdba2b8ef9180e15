/*
 * Defines the props for the robot fights and derives the tables about them: props, their levels
 * and their buffs. An entry in `robotProps` holds values or functions of the level, and `levelsOf`
 * and `propBuffs` work these out for each of the five levels. Level rows and buff rows agree on
 * ids because both use `buffId` with the prop's place in the list. The key `closer`, `throws` or
 * `calls` decides which level table a prop goes into.
 */
import type { ItemAmount } from '@/game/bag/rows';
import {
  type BuffType,
  type Cell,
  type CloserPropLevelRow,
  damage_type,
  type EffectPropLevelRow,
  type HappyFightBuffRow,
  type HappyFightPropRow,
  happy_fight_buff_type as kind,
  PROP,
  type PropGrade,
  type PropLevelRow,
  prop_type,
  type ThrowPropLevelRow,
} from '@/game/robotfight/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/** Levels of a prop. All tables about props are made from the list in this file. */
export const LEVELS = [1, 2, 3, 4, 5] as const;
/**
 * Props without an entry in PROP count from here: 1 to 6 for close range, 11 to 17 for throwing,
 * 21 to 28 for the rest. The others take their id from PROP.
 */
const FIRST = 133_002_000;
/**
 * Bases for the ids of level rows and buff rows. The place in the list is added to them, not the
 * id of the prop.
 */
const [FIRST_LEVEL_ROW, FIRST_BUFF] = [733_020_000, 733_030_000];

// ——— shapes in the bag

const one: Cell[] = [[1, 1]];
/**
 * Cells are [column, row] and count from 1, so a second row makes a shape tall and a second column
 * makes it wide.
 */
const tall2: Cell[] = [
  [1, 1],
  [1, 2],
];
const wide2: Cell[] = [
  [1, 1],
  [2, 1],
];
const tall3: Cell[] = [...tall2, [1, 3]];
const wide3: Cell[] = [...wide2, [3, 1]];
const corner: Cell[] = [...wide2, [1, 2]];
/**
 * The one shape without the cell [1, 1]; code that places props can't take that cell for granted.
 */
const hook: Cell[] = [
  [2, 1],
  [1, 2],
  [2, 2],
];
const square: Cell[] = [...corner, [2, 2]];

const [PINK, BLUE, SAND, VIOLET, ORANGE, GREEN] = ['#ffd0d6', '#cfe4ff', '#ffe3a3', '#dccdf6', '#ffc98c', '#e8f3d0'];

// ——— values by level

/** Returns the percentage at a level: 12 percent of the first value more for each further level. */
const grown = (percent: number, level: number): number => Math.round(percent * (1 + 0.12 * (level - 1)));
/** Returns what it costs to raise a prop from this level: as many copies as the level, and coins. */
const cost = (id: number, level: number): ItemAmount[] => [
  [id, level],
  [ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD, 20 * level],
];
/**
 * `upgradeRatio` for levels 1 to 5. The last is 0, since there is no level to rise to. A further
 * entry in LEVELS needs one here as well.
 */
const ratios = [60, 50, 40, 30, 0];

/**
 * An effect that a prop puts on its user or on the opponent. `propBuffs` makes one row of it for
 * each level.
 */
interface Buff {
  type: BuffType;
  /**
   * What the numbers mean depends on `type`: `baqi` takes a chance and a reduction, `power` a
   * change in percent that is negative when it weakens, and `stop` takes none.
   */
  params: (level: number) => number[];
  /** Rounds for which the effect lasts; −1 for the whole fight. Effects that happen at once need none. */
  rounds?: number;
  /** Chance from 0 to 1 that the effect happens. If missing, it always happens. */
  ratio?: (level: number) => number;
  /**
   * Marks effects that harm the one who has them. It isn't derived from the side: a `foe` entry
   * without it counts as no debuff.
   */
  bDebuff?: boolean;
  idleAnim?: string;
  says?: string;
}
/**
 * Makes `params` that are the same at each level. The function hands out one and the same array
 * each time, so the rows of all levels share it; changing it in one row would change the others.
 */
const fixed =
  (...numbers: number[]) =>
  () =>
    numbers;

/**
 * What the three kinds of props have in common. Values left out here get their defaults when the
 * rows are built, such as 0 for `angle` and 1 for `scale`.
 */
interface Thing {
  id: number;
  name: string;
  icon: string;
  grade: PropGrade;
  grids: Cell[];
  tint: string;
  angle?: number;
  scale?: number;
  grip?: readonly [x: number, y: number];
  bagTurn?: number;
  jolt?: string;
  /** Text in the player's bag. */
  desc: string;
  /** Text in the list of props. `numbers`: numbers for this text. If missing, the text names the damage. */
  tells: string;
  /**
   * In the order of %p1, %p2 and %p3 in `tells`. These numbers are for the text alone, except for
   * PROP.lidPrize, so a change to `damage`, `self` or `foe` has to be repeated here.
   */
  numbers?: (level: number) => number[];
  useAnim: string;
  /** Percent of the robot's own power, or with `ofFoe` of the health that the opponent has left. */
  damage?: number;
  /**
   * Has no effect without `damage`, because a prop with damage 0 gets damage type 0 first.
   */
  ofFoe?: true;
  /**
   * Buffs for the user. They are numbered before those in `foe`, so adding one here moves the ids
   * of the opponent's buffs.
   */
  self?: Buff[];
  foe?: Buff[];
}
interface Closer extends Thing {
  closer: true;
}
/**
 * `throws` holds the columns that differ from the defaults in `throwLevels`. They are the same for
 * all levels. An `angle` in here belongs to the throw and is separate from the prop's own `angle`.
 */
interface Thrown extends Thing {
  throws: Partial<ThrowPropLevelRow>;
}
/**
 * `calls` must be there even if it adds little: it tells these props apart in the type, and its
 * columns override the defaults in `effectLevels`.
 */
interface Called extends Thing {
  calls: Partial<EffectPropLevelRow>;
}
/** Returns the columns for a prop whose effect is shown by the figure `robotShow` beside the robots. `effSpineAnim`: the motion of this figure. */
const show = (effSpineAnim: string, more: Partial<EffectPropLevelRow> = {}): Partial<EffectPropLevelRow> => ({
  effType: 1,
  effName: 'robotShow',
  effSpineAnim,
  ...more,
});

/**
 * The place of a prop in this list is part of the ids of its level rows and buffs. A new prop
 * belongs at the end: put in the middle, it would shift these ids for each prop after it, while
 * the prop ids stay as they are.
 */
export const robotProps: readonly (Closer | Thrown | Called)[] = [
  // Weapons for hits at close range
  {
    closer: true,
    id: FIRST + 1,
    name: '平底锅',
    icon: 'cooking',
    grade: 1,
    grids: hook,
    tint: ORANGE,
    angle: -45,
    grip: [0.85, 0.15],
    scale: 1.3,
    jolt: 'flat',
    desc: '煎蛋不粘，打人也不粘。',
    tells: '抡圆了扣下去，造成%p1攻击力的伤害',
    useAnim: 'smash',
    damage: 170,
  },
  {
    closer: true,
    id: FIRST + 2,
    name: '马桶搋',
    icon: 'plunger',
    grade: 1,
    grids: tall3,
    tint: BLUE,
    bagTurn: 45,
    angle: -135,
    grip: [0.8, 0.8],
    scale: 1.4,
    jolt: 'pulled',
    desc: '通则不痛，痛则已通。',
    tells: '吸住，拔出来，造成%p1攻击力的伤害',
    useAnim: 'plunge',
    damage: 165,
  },
  {
    closer: true,
    id: FIRST + 3,
    name: '咸鱼',
    icon: 'fish',
    grade: 1,
    grids: wide2,
    tint: SAND,
    angle: -90,
    grip: [0.9, 0.5],
    scale: 1.2,
    jolt: 'slapped',
    desc: '翻不翻身，都能扇人。',
    tells: '正面一下，反面一下，造成%p1攻击力的伤害',
    useAnim: 'slap',
    damage: 135,
  },
  {
    closer: true,
    id: FIRST + 4,
    name: '大黑伞',
    icon: 'umbrella',
    grade: 1,
    grids: tall2,
    tint: VIOLET,
    bagTurn: 45,
    angle: -60,
    grip: [0.72, 0.2],
    scale: 1.2,
    jolt: 'blown',
    desc: '晴天带伞，总有道理。',
    tells: '戳过去再撑开，造成%p1攻击力的伤害',
    useAnim: 'unfold',
    damage: 135,
  },
  {
    closer: true,
    id: FIRST + 5,
    name: '秃扫帚',
    icon: 'broom',
    grade: 1,
    grids: tall3,
    tint: VIOLET,
    bagTurn: 45,
    angle: -135,
    grip: [0.8, 0.8],
    scale: 1.5,
    jolt: 'tripped',
    desc: '毛掉光了，脾气还在。',
    tells: '专扫下盘，造成%p1攻击力的伤害',
    useAnim: 'sweep',
    damage: 165,
  },
  {
    closer: true,
    id: FIRST + 6,
    name: '隔夜法棍',
    icon: 'baguette-bread',
    grade: 2,
    grids: wide3,
    tint: SAND,
    bagTurn: -45,
    angle: 45,
    grip: [0.18, 0.18],
    scale: 1.5,
    jolt: 'knocked',
    desc: '昨天是面包，今天是兵器。',
    tells: '连敲三下，断了就吃掉，造成%p1攻击力的伤害',
    useAnim: 'knock',
    damage: 190,
  },

  // Props that are thrown
  {
    throws: { throwType: 1, ...show('wrap', { effStartPos: 2 }) },
    id: FIRST + 11,
    name: '最后一卷纸',
    icon: 'roll-of-paper',
    grade: 1,
    grids: one,
    tint: GREEN,
    desc: '扔出去的人，心里最疼。',
    tells: '缠住对手，造成%p1攻击力的伤害，下两回合对手攻击减弱%p2',
    // Level 1 shows 80 and 16, level 5 shows 118 and 24. The second number is the `power` effect
    // below without its minus sign.
    numbers: (level) => [grown(80, level), 14 + 2 * level],
    useAnim: 'toss',
    damage: 80,
    foe: [{ type: kind.power, params: (level) => [-14 - 2 * level], rounds: 2, bDebuff: true }],
  },
  {
    throws: { throwType: 1, angle: 20 },
    id: FIRST + 12,
    name: '香蕉皮',
    icon: 'banana',
    grade: 1,
    grids: tall2,
    tint: GREEN,
    jolt: 'slipped',
    desc: '里面的吃了，外面的有用。',
    tells: '脚下一滑，造成%p1攻击力的伤害，下两回合对手有%p2打空',
    // At level 3 this gives 110 * 1.24 = 136.4, rounded to 136, and a 28 percent chance to miss,
    // the same as in `foe`.
    numbers: (level) => [grown(110, level), 16 + 4 * level],
    useAnim: 'bowl',
    damage: 110,
    foe: [{ type: kind.miss, params: (level) => [16 + 4 * level], rounds: 2, bDebuff: true }],
  },
  {
    throws: { throwType: 1, ...show('splash', { effStartPos: 2 }) },
    id: FIRST + 13,
    name: '水气球',
    icon: 'balloon',
    grade: 1,
    grids: tall2,
    tint: PINK,
    jolt: 'shaken',
    desc: '电器最怕的玩具。',
    tells: '啪。造成%p1攻击力的伤害',
    useAnim: 'lob',
    damage: 140,
  },
  {
    throws: { throwType: 1, ...show('ringing', { effStartPos: 2 }) },
    id: FIRST + 14,
    name: '六点闹钟',
    icon: 'alarm-clock',
    grade: 1,
    grids: one,
    tint: PINK,
    jolt: 'shaken',
    desc: '没有人赢过它。',
    tells: '在对手耳边响，造成%p1攻击力的伤害',
    useAnim: 'windUp',
    damage: 108,
  },
  {
    throws: { throwType: 1 },
    id: FIRST + 15,
    name: '带皮西瓜',
    icon: 'watermelon',
    grade: 2,
    grids: square,
    tint: GREEN,
    scale: 1.3,
    jolt: 'flat',
    desc: '切开是夏天，不切是炮弹。',
    tells: '转三圈再撒手，造成%p1攻击力的伤害',
    useAnim: 'whirl',
    damage: 215,
  },
  {
    throws: { throwType: 2, throwIcon: 'icon/cloud', ...show('foam', { effStartPos: 2 }) },
    id: FIRST + 16,
    name: '过期灭火器',
    icon: 'fire-extinguisher',
    grade: 2,
    grids: tall2,
    tint: BLUE,
    jolt: 'blown',
    desc: '火没灭过，气势还有。',
    tells: '喷一脸，造成%p1攻击力的伤害，有四成机会让对手停一回合',
    useAnim: 'spray',
    damage: 120,
    foe: [{ type: kind.stop, params: fixed(), rounds: 1, ratio: () => 0.4, bDebuff: true, says: '看……看不见……' }],
  },
  {
    throws: { throwType: 2, throwIcon: 'icon/feather' },
    id: FIRST + 17,
    name: '断线球拍',
    icon: 'badminton',
    grade: 1,
    grids: wide2,
    tint: BLUE,
    jolt: 'knocked',
    desc: '小羽说，断了线才打得响。',
    tells: '一拍过去，造成%p1攻击力的伤害',
    useAnim: 'serve',
    damage: 138,
  },
  {
    throws: { throwType: 1 },
    id: PROP.darkness,
    name: '拉闸',
    icon: 'electric-plug',
    grade: 3,
    grids: one,
    tint: SAND,
    jolt: 'knocked',
    desc: '灯一灭，谁都可能打了谁。',
    tells: '黑灯瞎火里，对手少掉剩余生命的%p1',
    useAnim: 'pullPlug',
    damage: 20,
    ofFoe: true,
  },
  {
    throws: {
      throwType: 1,
      effType: 3,
      effDuration: 1,
      effStartPos: 2,
      boomEffPrefabUrls: ['view/node/robotLidThanks', 'view/node/robotLidAgain', 'view/node/robotLidFirst'],
    },
    id: PROP.lidPrize,
    name: '开盖有奖',
    icon: 'bottle-with-popping-cork',
    grade: 2,
    grids: tall2,
    tint: ORANGE,
    jolt: 'blown',
    desc: '摇一摇，别对着自己开。',
    tells: '谢谢惠顾%p1，再来一瓶%p2，一等奖%p3：造成这么多攻击力的伤害',
    // These are real damage values as well: `throwLevels` copies them into `boomDamageArr`. They
    // stand in the order of the three lids in `boomEffPrefabUrls`. Level 3 gives 74, 174 and 322.
    // The middle prize equals `damage`.
    numbers: (level) => [60, 140, 260].map((prize) => grown(prize, level)),
    useAnim: 'shake',
    damage: 140,
  },

  // Props that are neither thrown nor used for a hit
  {
    calls: { ...show('nag', { bEffMove: true }), bNoUseProp: true },
    id: PROP.nagging,
    name: '碎碎念',
    icon: 'speech-balloon',
    grade: 2,
    grids: wide2,
    tint: PINK,
    desc: '都是为你好。',
    tells: '不动手，只动嘴：下三回合对手攻击减弱%p1，有%p2打空',
    // Rises from 25 to 37 for both effects. The `damage` of 1 still rounds to 1 at level 5 (1.48),
    // but being more than 0 it keeps the damage type for the robot's own power.
    numbers: (level) => [22 + 3 * level, 22 + 3 * level],
    useAnim: 'mutter',
    damage: 1,
    foe: [
      { type: kind.power, params: (level) => [-22 - 3 * level], rounds: 3, bDebuff: true, says: '别念了，别念了……' },
      { type: kind.miss, params: (level) => [22 + 3 * level], rounds: 3, bDebuff: true },
    ],
  },
  {
    calls: show('fist', { bNoUseProp: true }),
    id: PROP.onePunch,
    name: '一拳',
    icon: 'boxing-glove',
    grade: 3,
    grids: one,
    tint: BLUE,
    desc: '烤箱手套。只够用一次的勇气。',
    tells: '自己只剩一口气，%p1的机会一拳定胜负',
    // Without `numbers` the text would show 0, as this prop has no `damage`. The chance runs from
    // 55 to 75 percent and is worked out by the `fist` effect.
    numbers: (level) => [50 + 5 * level],
    useAnim: 'punch',
    foe: [{ type: kind.fist, params: (level) => [50 + 5 * level] }],
  },
  {
    calls: { bPassive: true, bNoUseProp: true },
    id: PROP.armour,
    name: '霸体',
    icon: 'shield',
    grade: 2,
    grids: wide2,
    tint: ORANGE,
    desc: '其实是个锅盖。',
    tells: '整场都在：挨打时有%p1的机会少受%p2伤害',
    // Same order as the params of `baqi`: first the chance, 33 percent at level 1 and 45 at level
    // 5, then the part of the damage that is taken off.
    numbers: (level) => [30 + 3 * level, 40],
    useAnim: 'idle',
    self: [{ type: kind.baqi, params: (level) => [30 + 3 * level, 40], rounds: -1 }],
  },
  {
    calls: { attackedEffDelayTimes: [0.1, 0.35, 0.6] },
    id: PROP.friends,
    name: '叫人',
    icon: 'bellhop-bell',
    grade: 3,
    grids: corner,
    tint: SAND,
    jolt: 'trampled',
    desc: '按一下，来三个。',
    tells: '门铃一响，另外三位跑过来，造成%p1攻击力的伤害',
    useAnim: 'ring',
    damage: 240,
  },
  {
    calls: { bNoUseProp: true },
    id: PROP.lyingFlat,
    name: '躺平',
    icon: 'bed',
    grade: 3,
    grids: square,
    tint: PINK,
    desc: '站着也是一天。',
    tells: '睡一觉：挨打少受%p1，醒来后两回合伤害提高%p2',
    // The 60 is the second param of `baqi` below, whose chance is 100 here, so the text leaves
    // that out. The second number is the `damage` effect: 80 at level 1, 120 at level 5.
    numbers: (level) => [60, 70 + 10 * level],
    useAnim: 'skill02',
    self: [
      { type: kind.baqi, params: fixed(100, 60), rounds: 1 },
      // A sleeping robot can't dodge
      { type: kind.dodge, params: fixed(-100), rounds: 1 },
      { type: kind.damage, params: (level) => [70 + 10 * level], rounds: 2 },
    ],
  },
  {
    calls: show('kicks', { effOffset: [190, 0], attackedEffDelayTimes: [0.1, 0.25, 0.4, 0.55, 0.7, 0.85], bNoUseProp: true }),
    id: PROP.shadowlessLeg,
    name: '无影脚',
    icon: 'thong-sandal',
    grade: 3,
    grids: wide2,
    tint: GREEN,
    jolt: 'shaken',
    desc: '拖鞋太快，影子没跟上。',
    tells: '冲过去一顿踢，造成%p1攻击力的伤害',
    useAnim: 'kicks',
    damage: 200,
  },
  {
    calls: { bHideProp: true },
    id: PROP.propBoom,
    name: '倒抽屉',
    icon: 'file-cabinet',
    grade: 2,
    grids: square,
    tint: VIOLET,
    jolt: 'knocked',
    desc: '找东西最快的办法。',
    tells: '把剩下的家伙倒出三样砸过去，各造成%p1的伤害',
    numbers: (level) => [grown(130, level)],
    useAnim: 'empty',
    damage: 130,
  },
  {
    calls: { ...show('disco', { effStartPos: 1, bHideProp: true }) },
    id: FIRST + 21,
    name: '灯球',
    icon: 'mirror-ball',
    grade: 2,
    grids: corner,
    tint: PINK,
    jolt: 'dancing',
    desc: '它一转，谁都站不住。',
    tells: '请对手跳一支，造成%p1攻击力的伤害，有%p2的机会停一回合',
    // The text needs percent while `ratio` needs a fraction: 55 and 0.55 at level 1, 75 and 0.75
    // at level 5. Change both together.
    numbers: (level) => [grown(110, level), 50 + 5 * level],
    useAnim: 'dance',
    damage: 110,
    foe: [
      { type: kind.stop, params: fixed(), rounds: 1, ratio: (level) => 0.5 + 0.05 * level, bDebuff: true, idleAnim: 'dance', says: '停不下来！' },
    ],
  },
  {
    calls: { ...show('phone', { effStartPos: 2, bHideProp: true }) },
    id: FIRST + 22,
    name: '外婆来电',
    icon: 'telephone',
    grade: 2,
    grids: wide2,
    tint: VIOLET,
    jolt: 'shaken',
    desc: '谁敢不接。',
    tells: '对手得接，停一回合，心里还挨了%p1攻击力的一下',
    useAnim: 'dial',
    damage: 45,
    foe: [{ type: kind.stop, params: fixed(), rounds: 1, bDebuff: true, says: '吃了，外婆，真吃了。' }],
  },
  {
    calls: show('steam'),
    id: FIRST + 23,
    name: '枸杞水',
    icon: 'bottle-hot-springs',
    grade: 1,
    grids: one,
    tint: ORANGE,
    desc: '人到中年，机器也到了。',
    tells: '喝一口，吹一吹：往后四回合伤害提高%p1',
    // From 40 at level 1 to 64 at level 5. A prop that does no damage has to name the strength of
    // its effect itself.
    numbers: (level) => [34 + 6 * level],
    useAnim: 'drink',
    self: [{ type: kind.damage, params: (level) => [34 + 6 * level], rounds: 4, says: '烫，烫，烫。' }],
  },
  {
    calls: { ...show('magnet', { effStartPos: 2 }) },
    id: FIRST + 24,
    name: '吸铁石',
    icon: 'magnet',
    grade: 2,
    grids: corner,
    tint: ORANGE,
    jolt: 'pulled',
    desc: '见到铁就走不动路。',
    tells: '造成%p1攻击力的伤害，再吸掉对手一样道具',
    useAnim: 'haul',
    damage: 125,
    foe: [{ type: kind.lose, params: fixed(1) }],
  },
  {
    calls: { ...show('guess', { effStartPos: 1 }), bNoUseProp: true },
    id: FIRST + 25,
    name: '猜拳',
    icon: 'victory-hand',
    grade: 1,
    grids: one,
    tint: SAND,
    desc: '三局两胜，一局也算。',
    tells: '造成%p1攻击力的伤害；再猜一次拳，谁输谁少掉生命的%p2',
    // The first number grows with the level, from 95 to 141; the 12 doesn't, and matches the
    // `glove` effect.
    numbers: (level) => [grown(95, level), 12],
    useAnim: 'guess',
    damage: 95,
    foe: [{ type: kind.glove, params: fixed(12) }],
  },
  {
    calls: { bPassive: true, bNoUseProp: true },
    id: FIRST + 26,
    name: '抹油',
    icon: 'lotion-bottle',
    grade: 1,
    grids: one,
    tint: GREEN,
    desc: '合页不响了，人也抓不住了。',
    tells: '整场都在：躲开的机会多%p1',
    numbers: (level) => [4 + level],
    useAnim: 'idle',
    self: [{ type: kind.dodge, params: (level) => [4 + level], rounds: -1 }],
  },
  {
    calls: { ...show('song', { bEffMove: true, effOffset: [60, 60] }) },
    id: FIRST + 27,
    name: '破锣嗓子',
    icon: 'microphone',
    grade: 1,
    grids: tall2,
    tint: VIOLET,
    bagTurn: 45,
    jolt: 'shaken',
    desc: '感情是真的，调是假的。',
    tells: '飙一个高音，造成%p1攻击力的伤害',
    useAnim: 'sing',
    damage: 138,
  },
  {
    calls: { ...show('drum', { effStartPos: 2, attackedEffDelayTimes: [0.2, 0.5, 0.8] }) },
    id: FIRST + 28,
    name: '退堂鼓',
    icon: 'drum',
    grade: 1,
    grids: wide2,
    tint: BLUE,
    jolt: 'blown',
    desc: '打得最好的一种乐器。',
    tells: '咚咚咚，造成%p1攻击力的伤害，对手有四成机会想回家，停一回合',
    useAnim: 'beat',
    damage: 95,
    foe: [{ type: kind.stop, params: fixed(), rounds: 1, ratio: () => 0.4, bDebuff: true, says: '要不……算了？' }],
  },
];

// ——— table rows

const typeOf = (prop: Closer | Thrown | Called) => ('closer' in prop ? prop_type.closer : 'throws' in prop ? prop_type.throw : prop_type.effect);

/**
 * The picture of the name is found by `icon`, not by `name`, so two props with the same icon would
 * also show the same name. Grip, turn and jolt are left out of the row when they aren't set.
 */
export const propRows: HappyFightPropRow[] = robotProps.map((prop) => ({
  id: prop.id,
  propType: typeOf(prop),
  grids: prop.grids,
  name: prop.name,
  nameIcon: `game/robotfight/name-${prop.icon}`,
  icon: `icon/${prop.icon}`,
  grade: prop.grade,
  angle: prop.angle ?? 0,
  scale: prop.scale ?? 1,
  tint: prop.tint,
  ...(prop.grip && { grip: prop.grip }),
  ...(prop.bagTurn && { bagTurn: prop.bagTurn }),
  ...(prop.jolt && { jolt: prop.jolt }),
}));

/** Returns the id of a buff. Each level of a prop has ten, first those for the user, then those for the opponent. */
const buffId = (at: number, level: number, i: number): number => FIRST_BUFF + 100 * at + 10 * level + i;
/**
 * Makes the buffs of all props, the user's first and then the opponent's, which is the order
 * `buffsOf` relies on. 躺平 stands at place 19, so its three buffs at level 2 get the ids 733031920
 * to 733031922. There is room for ten buffs in a level. A missing `ratio` becomes 0, so 0 stands
 * for an effect without a chance of its own, not for one that can't happen.
 */
export const propBuffs: HappyFightBuffRow[] = robotProps.flatMap(({ self = [], foe = [] }, at) =>
  LEVELS.flatMap((level) =>
    [...self, ...foe].map(({ type, params, rounds = 0, ratio, bDebuff = false, idleAnim = '', says }, i) => ({
      id: buffId(at, level, i),
      type,
      params: params(level),
      triggerRatio: ratio?.(level) ?? 0,
      effectRound: rounds,
      bDebuff,
      idleAnim,
      ...(says && { says }),
    })),
  ),
);

/**
 * Effect columns for a prop that shows nothing. They are spread before a prop's own columns, so
 * `throws` and `calls` name just what differs.
 */
const quiet = {
  effType: 0,
  effName: '',
  effSpineAnim: '',
  effPrefabUrl: '',
  effDuration: 0,
  effStartPos: 0,
  effOffset: [0, 0],
  bEffMove: false,
} as const;

/** Returns all levels of all props of a type. `at`: place of the prop in the list. */
const levelsOf = (wanted: number): { prop: Closer | Thrown | Called; at: number; row: PropLevelRow }[] =>
  robotProps.flatMap((prop, at) =>
    typeOf(prop) !== wanted
      ? []
      : LEVELS.map((level) => {
          // Props of another type yield an empty list above instead of being filtered out first,
          // because `at` must remain the place in the whole of `robotProps`; `propBuffs` counts
          // the same way.
          const { id, tells, numbers, useAnim, damage = 0, ofFoe } = prop;
          // 平底锅 has 170 at level 1 and 170 * 1.24 = 210.8, rounded to 211, at level 3. For `ofFoe`
          // it is a percentage too: 20 becomes 30 at level 5.
          const damageValue = grown(damage, level);
          // Columns shared by the three level tables. The text falls back to the damage when
          // `numbers` is missing. The last level has no upgrade cost, which goes with its ratio of
          // 0.
          const row = {
            id: FIRST_LEVEL_ROW + 10 * at + level,
            propId: id,
            level,
            richTextDesc: tells,
            richTextParams: numbers?.(level) ?? [damageValue],
            upgradeCost: level < LEVELS.length ? cost(id, level) : [],
            upgradeRatio: ratios[level - 1]!,
            useAnim,
            damageType: damage === 0 ? 0 : ofFoe ? damage_type.enemy_percentage : damage_type.self_power,
            damageValue,
          };
          // The prop and its place go along, as the callers need them for the buff ids and for the
          // prop's own columns.
          return { prop, at, row };
        }),
  );
/**
 * Rebuilds the ids that `propBuffs` gave out. The opponent's buffs start at `self.length`, since
 * both lists are joined there with `self` in front.
 */
const buffsOf = ({ self = [], foe = [] }: Thing, at: number, level: number) => ({
  selfBuffIds: self.map((_, i) => buffId(at, level, i)),
  enemyBuffIds: foe.map((_, i) => buffId(at, level, self.length + i)),
});

/**
 * These rows carry no buff ids. Entries in `self` or `foe` of a close-range prop would get buff
 * rows, but nothing here would refer to them.
 */
export const closerLevels: CloserPropLevelRow[] = levelsOf(prop_type.closer).map(({ row }) => row);
/**
 * Later spreads win: first the shared columns and defaults, then the prop's own `throws`. Moving
 * `throws` up would let the defaults wipe out its values, such as the `throwType` 2 of 断线球拍.
 */
export const throwLevels: ThrowPropLevelRow[] = levelsOf(prop_type.throw).map(({ prop, at, row }) => ({
  ...row,
  ...quiet,
  ...buffsOf(prop, at, row.level),
  throwType: 1,
  throwIcon: '',
  angle: 0,
  boomDamageArr: prop.id === PROP.lidPrize ? prop.numbers!(row.level) : [],
  boomEffPrefabUrls: [],
  ...('throws' in prop && prop.throws),
}));
/**
 * Same layering as in `throwLevels`, with `calls` last. A passive prop such as 抹油 sets `bPassive`
 * there; the rest keep false.
 */
export const effectLevels: EffectPropLevelRow[] = levelsOf(prop_type.effect).map(({ prop, at, row }) => ({
  ...row,
  ...quiet,
  ...buffsOf(prop, at, row.level),
  bPassive: false,
  bNoUseProp: false,
  bHideProp: false,
  showEffDelayTime: 0,
  attackedEffDelayTimes: [],
  ...('calls' in prop && prop.calls),
}));

/** Returns the id of the prop with this name, for opponents' bags and prizes. */
export const propNamed = (name: string): number => {
  // The name has to match exactly, and the first match counts, so names must stay unique.
  const prop = robotProps.find((one) => one.name === name);
  // The prize list calls this while its module loads, so a mistyped or renamed prop stops the
  // start instead of putting an undefined id into a pool.
  if (!prop) throw new Error(`there is no prop ${name}`);
  return prop.id;
};
