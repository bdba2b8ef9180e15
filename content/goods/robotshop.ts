/*
 * Builds the data for taking second-hand machines apart and for making vehicle modules out of the
 * pieces. The names in `PART` link the two halves: the `plans` strings say which parts a machine
 * may hold, and `needs` in `modules` says which parts a module uses up. Each plan is joined by its
 * icon to an entry of `secondHandItems`, which supplies the item id and the price range. The
 * results are computed once, while the module loads, so `secondHandItems` must be filled by then.
 */
import { MODULE_EFFECT_TYPE as Does, VEHICLE_MODULE_TYPE as Kind, type VehicleModuleRow } from '@/game/robotshop/rows';
import type { Thing } from './goods';
import { secondHandItems } from './secondhand';

/** Parts of old machines. 谢师傅 sells some of them, too. */
const part = (n: number): number => 128_050_000 + n;
/**
 * Item ids by the short names that `plans` and `needs` use. `part(7)`, for instance, gives
 * 128_050_007. Changing an id here redirects both the disassembly rows and every reader that looks
 * up a recipe through this table.
 */
export const PART = {
  screw: 104_003_201,
  gear: 104_003_202,
  plug: 104_003_204,
  spring: 104_003_205,
  wheel: 104_003_207,
  wire: part(1),
  board: part(2),
  motor: part(3),
  bulb: part(4),
  speaker: part(5),
  lens: part(6),
  knob: part(7),
  mainspring: part(8),
  film: part(9),
  magnet: part(10),
  /** Two rare parts, which are never found in a blind box. */
  core: 10_000_048,
  goldCore: 10_000_049,
} as const;
/**
 * Follows the keys of `PART`, so a new key there can be used at once in `plans` and `needs`, and a
 * misspelt part name in either one fails to compile.
 */
type Part = keyof typeof PART;

/**
 * Covers just the ten parts whose ids come from `part()`. The screw, gear, plug, spring, wheel and
 * the two cores have an id in `PART` but no row in this list.
 */
export const parts: Thing[] = [
  [PART.wire, '铜线', 'copper-wire', 6, '拉直了比它自己说的还长。'],
  [PART.board, '电路板', 'circuit-board', 16, '从上面看像永兴，就是红绿灯多了点。'],
  [PART.motor, '小马达', 'small-motor', 24, '给它一口电，它就不知道累。'],
  [PART.bulb, '小灯泡', 'tiny-bulb', 4, '想到什么就亮一下，多半没想到。'],
  [PART.speaker, '小喇叭', 'speaker-low-volume', 14, '拆下来以后，它还想说两句。'],
  [PART.lens, '镜片', 'lens', 20, '透过它看，今天的饭多一点。'],
  [PART.knob, '旋钮', 'control-knobs', 6, '往右是大声，往左是家里有人睡觉。'],
  [PART.mainspring, '钟里的发条', 'mainspring', 12, '上紧了别松手，它记仇。'],
  [PART.film, '一截胶片', 'film-frames', 10, '里面的人一直在挥手。'],
  [PART.magnet, '小磁铁', 'red-magnet', 10, '拿着它路过铁门，会多走一步。'],
];

/** `LUCKY_SCREW`: item that raises the chance of building a part for a vehicle. `WISDOM`: item that the player gets if building fails. */
export const LUCKY_SCREW = 128_051_001;
export const WISDOM = 128_051_002;
export { BLIND_BOX } from '@/game/robotshop/ids';
/** Tool for taking a machine apart. A small machine uses up one screwdriver, a large one two. */
export const SCREWDRIVER = 104_003_002;

/** A part inside a machine: the least and the greatest number of pieces, and the chance in percent. */
type Inside = `${Part} ${number}-${number}@${number}`;
/** A machine to take apart: the colour of its case, its possible parts, and the animal inside. */
type Plan = readonly [icon: string, shell: number, inside: readonly Inside[], guest: string, says: string, answer: string];

/**
 * Colours as 0xRRGGBB numbers. Names and values are paired by position, so a colour must be added
 * at the same place in both lists, or the later names shift to other colours.
 */
const [WOOD, STEEL, DARK, CREAM, RED, GREEN, BLUE, BRASS] = [0xc07a4c, 0xaab4c8, 0x6c6a8c, 0xf0dcb4, 0xe2604c, 0x74b083, 0x6f9fd8, 0xe0ae54];

// The parts are worth a sixth of the machine, so that repairing it brings more money.
const plans: readonly Plan[] = [
  ['television', WOOD, ['wire 2-4@90', 'spring 1-3@80', 'bulb 1-2@70', 'board 1-2@65', 'screw 3-6@100'], 'cat', '零件：猫，一只。', '这个不拆！'],
  [
    'radio',
    WOOD,
    ['speaker 1-1@70', 'knob 1-2@85', 'wire 1-1@70', 'screw 2-4@100'],
    'cricket',
    '零件：蟋蟀，一只。正在播音。',
    '难怪只收得到一个台。',
  ],
  [
    'home-fan',
    BLUE,
    ['motor 1-1@65', 'wire 1-2@70', 'plug 1-1@60', 'screw 2-4@100'],
    'dashing-away',
    '零件：去年夏天的风，半口。',
    '还是热的……放它走吧。',
  ],
  [
    'camera',
    DARK,
    ['lens 1-2@80', 'film 1-2@70', 'spring 1-2@80', 'screw 2-4@100'],
    'framed-picture',
    '零件：别人的笑，半卷。',
    '洗出来，还给人家。',
  ],
  [
    'telephone',
    RED,
    ['speaker 1-1@70', 'wire 1-2@80', 'spring 1-2@70', 'screw 2-4@100'],
    'snail',
    '零件：蜗牛。它来接电话，还在路上。',
    '告诉它，挂了。',
  ],
  [
    'alarm-clock',
    RED,
    ['mainspring 1-1@60', 'gear 1-1@60', 'spring 1-2@70', 'screw 1-3@100'],
    'rooster',
    '零件：公鸡，一只。临时工。',
    '怪不得五点就响。',
  ],
  [
    'mantelpiece-clock',
    WOOD,
    ['mainspring 1-3@85', 'gear 2-3@85', 'spring 1-2@70', 'core 1-1@3', 'screw 2-5@100'],
    'bird',
    '零件：布谷鸟。它问几点了。',
    '它问我？',
  ],
  [
    'video-camera',
    DARK,
    ['lens 1-2@80', 'film 1-2@60', 'motor 1-1@50', 'screw 2-4@100'],
    'turtle',
    '零件：乌龟。慢镜头都是它演的。',
    '一遍就过，好演员。',
  ],
  [
    'film-projector',
    GREEN,
    ['film 2-4@90', 'lens 1-2@80', 'motor 1-1@70', 'bulb 1-2@80', 'core 1-1@4'],
    'kiss-mark',
    '零件：一个吻。卡了很多年。',
    '都把脸转过去。',
  ],
  [
    'desktop-computer',
    CREAM,
    ['board 2-3@90', 'wire 2-4@80', 'motor 1-1@50', 'screw 3-6@100'],
    'steaming-bowl',
    '零件：面，一碗。等开机的时候泡的。',
    '……还没开机呢？',
  ],
  [
    'laptop',
    STEEL,
    ['board 2-3@85', 'wire 1-3@70', 'bulb 1-1@60', 'screw 2-5@100'],
    'hatching-chick',
    '零件：小鸡，刚出来。里面很暖和。',
    '那我再等等关机。',
  ],
  [
    'printer',
    CREAM,
    ['motor 1-1@60', 'gear 1-2@70', 'spring 1-2@80', 'screw 2-4@100'],
    'dove',
    '零件：纸鸽子。卡住的纸，都成了它。',
    '原来它没有闲着。',
  ],
  ['keyboard', CREAM, ['spring 1-4@90', 'wire 1-1@60', 'screw 2-4@100'], 'cookie', '零件：饼干，够吃三天。', '谁的三天？'],
  ['joystick', RED, ['spring 1-3@85', 'knob 1-1@80', 'wire 1-1@70', 'screw 2-4@100'], 'crab', '零件：螃蟹。所以总往左偏。', '横着赢，也是赢。'],
  [
    'video-game',
    DARK,
    ['board 1-1@60', 'spring 1-2@80', 'knob 1-1@70', 'screw 2-4@100'],
    'ghost',
    '零件：最后一关的鬼。它下班了。',
    '您辛苦，我就没见着您。',
  ],
  [
    'fax-machine',
    CREAM,
    ['board 1-1@60', 'motor 1-1@40', 'gear 1-1@60', 'screw 2-4@100'],
    'love-letter',
    '零件：信，一封。十年前发的，刚到。',
    '快送去，也许还来得及。',
  ],
  ['pager', DARK, ['board 1-1@45', 'bulb 1-1@60', 'screw 1-3@100'], 'hedgehog', '零件：刺猬。它让你速回。', '回了。它高兴得不敢抱。'],
  ['headphone', DARK, ['speaker 1-1@75', 'magnet 1-1@60', 'wire 1-1@70'], 'water-wave', '零件：海，一小片。在右边。', '嘘，退潮了。'],
  [
    'studio-microphone',
    STEEL,
    ['magnet 1-1@80', 'speaker 1-1@50', 'wire 1-2@70', 'screw 1-3@100'],
    'frog',
    '零件：青蛙。“喂喂”都是它喊的。',
    '音色不错。',
  ],
  [
    'flashlight',
    BLUE,
    ['bulb 1-2@90', 'spring 1-1@80', 'lens 1-1@25', 'screw 1-2@100'],
    'lady-beetle',
    '零件：瓢虫，两只。轮班发光。',
    '瓢虫会发光？……它们练的。',
  ],
  ['satellite-antenna', STEEL, ['wire 2-4@85', 'board 1-1@60', 'screw 2-5@100'], 'alien', '零件：外星人。来修信号的。', '修好了没有？我家看不了戏。'],
  [
    'musical-keyboard',
    DARK,
    ['board 1-2@80', 'speaker 1-2@80', 'spring 2-4@80', 'knob 1-2@70', 'screw 2-5@100'],
    'hamster',
    '零件：仓鼠。示范曲是它弹的。',
    '全小区都会唱了，谢谢它。',
  ],
  [
    'level-slider',
    STEEL,
    ['knob 3-6@100', 'board 2-3@85', 'wire 2-4@80', 'goldCore 1-1@2', 'screw 3-6@100'],
    'octopus',
    '零件：章鱼。四十个推子，它还嫌少。',
    '它管八个，剩下的归我。',
  ],
  ['kick-scooter', GREEN, ['wheel 1-1@60', 'spring 1-1@70', 'screw 3-6@100'], 'sloth', '零件：树懒。它负责刹车。', '怪不得只往下坡去。'],
  ['microscope', STEEL, ['lens 1-3@85', 'gear 1-1@70', 'bulb 1-1@80', 'screw 1-3@100'], 'ant', '零件：蚂蚁。它以为自己很大。', '别告诉它。'],
  ['telescope', BRASS, ['lens 2-3@90', 'gear 1-2@70', 'goldCore 1-1@2', 'screw 2-4@100'], 'crescent-moon', '零件：月亮，一小块。', '今晚就还。'],
  [
    'accordion',
    RED,
    ['spring 3-6@90', 'knob 2-4@80', 'speaker 1-2@60', 'gear 1-2@60', 'screw 3-6@100'],
    'balloon',
    '零件：一口气。攒了三十年。',
    '让它叹完吧。',
  ],
  [
    'balance-scale',
    BRASS,
    ['spring 1-3@80', 'magnet 1-1@70', 'gear 1-1@60', 'screw 1-3@100'],
    'feather',
    '零件：羽毛。左边那头，它躲着。',
    '难怪老是左边重。……羽毛？',
  ],
];
/** Pictures of all animals inside. */
export const guests = plans.map(([, , , guest]) => guest);

/**
 * Joins by picture, not by id: 'radio' looks for 'icon/pale-radio' and takes the first match. The
 * `!` only quiets the compiler. Each icon in `plans` needs a matching item, because otherwise
 * reading a property of the undefined result throws while the module loads.
 */
const kindOf = (icon: string) => secondHandItems.find((one) => one.icon === `icon/pale-${icon}`)!;
/** Worth in 元 from which a machine needs two tools. */
const LARGE_WORTH = 160;
/**
 * Makes one row for each possible part, not for each machine. The id is built from both positions:
 * the television is plan 0 and takes 728_050_000 to 728_050_004, the radio starts at 728_050_010.
 * A machine may therefore have at most ten parts, or its ids run into those of the next one.
 * Inserting or moving a plan changes the ids of the plans after it.
 */
export const disassembly = plans.flatMap(([icon, , inside], i) => {
  const { id, basePriceRange } = kindOf(icon);
  return inside.map((entry, k) => {
    // 'wire 2-4@90' gives 'wire', '2', '4' and '90', still as strings; the leading comma skips the
    // full match. The pattern takes whole numbers only, while the `Inside` type would also accept
    // 1.5. Such an entry compiles, but `exec` returns null and the destructuring throws.
    const [, name, least, most, chance] = /^(\w+) (\d+)-(\d+)@(\d+)$/.exec(entry)!;
    // The chance stays in percent. The number of tools depends on the middle of the price range:
    // 140 to 180 gives 160, which reaches `LARGE_WORTH` and needs two, while 140 to 178 gives 159
    // and needs one. It is a property of the machine, so all rows of one machine carry the same
    // value.
    return {
      id: 728_050_000 + 10 * i + k,
      itemId: id,
      materialId: PART[name as Part],
      materialSuccess: Number(chance),
      materialAmounts: [Number(least), Number(most)] as [number, number],
      needItemAmount: (basePriceRange[0] + basePriceRange[1]) / 2 >= LARGE_WORTH ? 2 : 1,
    };
  });
});
/**
 * One row per machine, in the order of `plans`. Its `id` is the item id of the machine, so it
 * matches `itemId` in `disassembly`, not the row ids there. The opening beep is added here, which
 * is why the texts in `plans` leave it out.
 */
export const disassemblyGuests = plans.map(([icon, shell, , guest, says, answer]) => ({
  id: kindOf(icon).id,
  shell,
  picture: `game/robotshop/in-${guest}`,
  says: `哔哔--${says}`,
  answer,
}));

// ——— modules

const module = (n: number): number => 128_052_000 + n;
/**
 * Uses the same number as `module`: plan(3) is 128_053_003 and belongs to module(3), 128_052_003.
 */
const plan = (n: number): number => 128_053_000 + n;
/** Plan that the player wins by planning enough routes for the street sweeper. */
const SWEEPERS_PLAN = 10_000_123;
/**
 * Number 4 is left out because the trunk, module(4), is built from `SWEEPERS_PLAN`, whose id lies
 * outside this series.
 */
export const PLAN = { key: plan(1), fan: plan(2), rocket: plan(3), shovel: plan(5), claw: plan(6), pillow: plan(7), top: plan(8) } as const;
export const MODULE = {
  key: module(1),
  fan: module(2),
  rocket: module(3),
  trunk: module(4),
  shovel: module(5),
  claw: module(6),
  pillow: module(7),
  top: module(8),
} as const;
/**
 * A key added to `MODULE` must also get an entry in `modules`, since that is a `Record` over this
 * type. Nothing ties `PLAN` to it, so a plan has to be added by hand.
 */
export type Module = keyof typeof MODULE;

/**
 * In `consoles` the lower number stands first. In `chances` the same pair holds two separate
 * percentages, not the ends of a range.
 */
type Range = [number, number];
interface Made {
  name: string;
  /** `about`: text in the bag. `desc`: text on the panel of the vehicle. */
  about: string;
  desc: string;
  /**
   * Has to agree with `does`, which the compiler does not check: the speed effects go with EFFECT,
   * the collecting ones with FUNCTION, and those on duration with ENDURANCE.
   */
  type: VehicleModuleRow['type'];
  plan: number;
  /**
   * Absent for the trunk, whose plan is not one of `PLAN`, so readers must expect undefined.
   */
  planDesc?: string;
  /**
   * Pieces by part name; `PART` turns a name into an item id. A part that is not needed is missing
   * rather than 0, so a lookup by name can give undefined.
   */
  needs: Partial<Record<Part, number>>;
  /** Percent chance of building this module, and of fitting it to a vehicle. */
  chances: Range;
  consoles: [made: Range, fitted: Range];
  /**
   * Independent of the amount in `does`. The pillow has 3 in both places, but changing one leaves
   * the other as it is.
   */
  days: number;
  /**
   * The effect and its amount. The collecting effects and the endless duration carry 1.
   */
  does: [(typeof Does)[keyof typeof Does], number];
}
/**
 * The amounts are repeated as plain text in some `desc` strings: the fan has 45 in `does` and
 * again in its text. Change both together, or the panel shows the wrong number.
 */
export const modules: Record<Module, Made> = {
  key: {
    name: '发条钥匙',
    about: '插在车后面，自己转。它说不用你管。',
    desc: '自己转的钥匙，快25',
    type: Kind.EFFECT,
    plan: PLAN.key,
    planDesc: '只有一个箭头，写着：拧这里。',
    needs: { mainspring: 2, gear: 2, screw: 8 },
    chances: [65, 85],
    consoles: [
      [1, 2],
      [1, 2],
    ],
    days: 7,
    does: [Does.ADD_ROLE_MOVE_SPEED, 25],
  },
  fan: {
    name: '电扇推进器',
    about: '落地电扇的第二次机会。后面的人都说凉快。',
    desc: '屁股后面有风，快45',
    type: Kind.EFFECT,
    plan: PLAN.fan,
    planDesc: '谢师傅看了，咚咚两下，说：风从后面来，对。',
    needs: { motor: 2, wire: 6, plug: 1, screw: 10 },
    chances: [55, 80],
    consoles: [
      [2, 3],
      [1, 2],
    ],
    days: 6,
    does: [Does.ADD_ROLE_MOVE_SPEED, 45],
  },
  rocket: {
    name: '老火箭',
    about: '那年没上去的那一支。它想再试一次，平着也行。',
    desc: '三、二、一，快70',
    type: Kind.EFFECT,
    plan: PLAN.rocket,
    planDesc: '背面是一首诗，正面画着一条直线。',
    needs: { core: 1, motor: 3, board: 3, wire: 8 },
    chances: [45, 75],
    consoles: [
      [4, 6],
      [2, 4],
    ],
    days: 5,
    does: [Does.ADD_ROLE_MOVE_SPEED, 70],
  },
  trunk: {
    name: '大象吸尘器',
    about: '从前是吸尘器。现在它有了鼻子，也有了理想。',
    desc: '路过的废品，鼻子一卷就收',
    type: Kind.FUNCTION,
    plan: SWEEPERS_PLAN,
    needs: { motor: 1, spring: 4, wire: 4, board: 1 },
    chances: [55, 80],
    consoles: [
      [2, 3],
      [1, 2],
    ],
    days: 7,
    does: [Does.AUTOMATIC_COLLECT_GARBAGE, 1],
  },
  shovel: {
    name: '礼貌铲子',
    about: '每铲一下，先点一下头。牛说它有教养。',
    desc: '路过的牛粪，铲起来带走',
    type: Kind.FUNCTION,
    plan: PLAN.shovel,
    planDesc: '穆伯批注：要先打招呼。',
    needs: { wheel: 1, gear: 2, spring: 3, screw: 8 },
    chances: [65, 85],
    consoles: [
      [1, 2],
      [1, 2],
    ],
    days: 7,
    does: [Does.AUTOMATIC_COLLECT_FECES, 1],
  },
  claw: {
    name: '馋嘴磁铁',
    about: '闻到矿石就流口水。口水是机油。',
    desc: '桃源里的矿石，自己跳上来',
    type: Kind.FUNCTION,
    plan: PLAN.claw,
    planDesc: '画图的人饿了，边上有半张菜单。',
    needs: { magnet: 4, motor: 1, lens: 1, wire: 4 },
    chances: [55, 80],
    consoles: [
      [2, 3],
      [1, 2],
    ],
    days: 5,
    does: [Does.AUTOMATIC_COLLECT_ORE, 1],
  },
  pillow: {
    name: '小枕头',
    about: '别的组件轮流靠一靠，就都能多干几天。',
    desc: '同车的组件多活3天',
    type: Kind.ENDURANCE,
    plan: PLAN.pillow,
    planDesc: '线条很软。中间有一段，画图的人睡着了。',
    needs: { spring: 6, film: 2, speaker: 1, bulb: 1 },
    chances: [70, 85],
    consoles: [
      [1, 2],
      [1, 2],
    ],
    days: 3,
    does: [Does.ADD_DURATION_TIME, 3],
  },
  top: {
    name: '不睡陀螺',
    about: '一直转。问它累不累，它说等一下。',
    desc: '同车的组件都不想停',
    type: Kind.ENDURANCE,
    plan: PLAN.top,
    planDesc: '没有开头，也没有结尾。小光看了一个晚上。',
    needs: { goldCore: 1, core: 1, mainspring: 6, lens: 3 },
    chances: [35, 75],
    consoles: [
      [8, 10],
      [5, 8],
    ],
    days: 30,
    does: [Does.DURATION_TIME_INFINITE, 1],
  },
};
/**
 * Keeps the order in which `modules` is written, and `effectOf` turns that position into a row
 * number: `key` is 1 and `top` is 8. New modules belong at the end, because an insertion renumbers
 * those after it. The cast is needed because `Object.keys` returns plain strings.
 */
export const moduleNames = Object.keys(modules) as Module[];
/** Returns the row of `vehicle_module_effect_db`. */
export const effectOf = (name: Module): number => moduleNames.indexOf(name) + 1;
