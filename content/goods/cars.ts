/*
 * Builds the table of car parts, `carParts`, from short tuples. Body shapes and paints are derived
 * from the lists in the art module, then effects and props are written out by hand, and all are
 * joined in `parts`. The last step turns each tuple into a full row and adds the parts it can
 * become when melted. Those candidates depend on positions in `parts`, so adding or moving one
 * part can change the results of others. Everything runs once while the module loads, so the
 * constants must stay above the lists that use them.
 */
import { PAINTS, type Paint, SHAPES, type Shape } from '#art/vehicles/ownCars';
import { car_add_prop_type as Does, car_part_type as Type } from '@/game/cars/parts/fitted';
import type { CarPartRow } from '@/game/cars/rows';

/** Items of the car models. The last one isn't for sale. */
export const CAR = { sedan: 10000851, jeep: 10000852, racer: 10000853, legend: 118001001 } as const;
const all = Object.values(CAR);
/** Coupons that lower the price of any car, to 70, 80 or 90 percent. */
export const COUPON = { seven: 118006001, eight: 118006002, nine: 118006003 } as const;
/** Parts of the legendary car. They are found only in other cars. */
export const LEGEND = { badge: 118005001, piston: 118005002, seat: 118005003, dial: 118005004, key: 118005005 } as const;

/**
 * The Record type demands an id for each Shape, so a new shape in the art module doesn't compile
 * until it is added here and in SHAPE_NAMES.
 */
export const shapePart: Record<Shape, number> = { sedan: 118002001, jeep: 118002002, racer: 118002003, bun: 118002004, legend: 118002005 };
export const paintPart: Record<Paint, number> = {
  pepper: 118003001,
  custard: 118003002,
  matcha: 118003003,
  sea: 118003004,
  peach: 118003005,
  night: 118003006,
};
const [DUCK, FLAME, NOTES, PETALS, RAINBOW] = [10001922, 10001923, 10001924, 10001925, 10001926] as const;
export const PROP = {
  windUp: 118004001,
  tyres: 118004002,
  fan: 118004003,
  rooster: 118004004,
  lunchBox: 118004005,
  belt: 118004006,
  map: 118004007,
  doubleSpring: 118004008,
  propeller: 118004009,
} as const;

/** Kinds of effects. Of two parts of one kind, such as two lights at the exhaust, only the first has an effect. */
const [TAIL, NOISE, AIR] = [1, 2, 3] as const;

/**
 * `connects` reads the id and level by position. `more` replaces the defaults that `carParts`
 * sets.
 */
type Part = [id: number, name: string, icon: string, level: 1 | 2 | 3, desc: string, bagDesc: string, more?: Partial<CarPartRow>];

const SHAPE_NAMES: Record<Shape, [name: string, level: 1 | 2 | 3, desc: string]> = {
  sedan: ['小轿车壳', 1, '方方正正，谁都认得。'],
  jeep: ['越野车壳', 1, '车顶能放行李，也能放心事。'],
  racer: ['跑车车壳', 2, '停着也像在超车。'],
  bun: ['包子车壳', 2, '十八个褶，袁嫂数过。'],
  legend: ['零号车壳', 3, '图纸丢了，车壳还在。'],
};
const PAINT_NAMES: Record<Paint, [name: string, level: 1 | 2 | 3, desc: string]> = {
  pepper: ['辣椒红漆', 1, '不加辣也这么红。'],
  custard: ['奶黄漆', 1, '刷上去，路过的人都饿了。'],
  matcha: ['青团绿漆', 1, '停在草地上就找不着了。'],
  sea: ['海边蓝漆', 1, '鲁伯说像八斤的那条鱼。'],
  peach: ['蜜桃粉漆', 2, '严教练看了一眼，没有说话。'],
  night: ['夜航紫漆', 3, '晚上看是黑的，白天看是秘密。'],
};

const looks: Part[] = [
  ...SHAPES.map((shape): Part => {
    // For sedan this gives the icon `plan-car-sedan` and the bag text 换上小轿车壳.
    const [name, level, desc] = SHAPE_NAMES[shape];
    return [shapePart[shape], name, `plan-car-${shape}`, level, desc, `换上${name}`, { partType: Type.appearance }];
  }),
  ...(Object.keys(PAINTS) as Paint[]).map((paint): Part => {
    const [name, level, desc] = PAINT_NAMES[paint];
    return [paintPart[paint], name, `paint-${paint}`, level, desc, `刷上${name}`, { partType: Type.color }];
  }),
];

/**
 * The value is a fraction: 0.08 stands beside the text +8%. The text is written by hand, so change
 * both together. Without a list of cars, the part fits all four models.
 */
const speed = (addPropValue: number, canUseCars: number[] = all): Partial<CarPartRow> => ({ addPropType: Does.maxSpeed, addPropValue, canUseCars });
const pull = (addPropValue: number, canUseCars: number[] = all): Partial<CarPartRow> => ({ addPropType: Does.addSpeed, addPropValue, canUseCars });
/**
 * Entries without a `partType` become props in `carParts`.
 */
const others: Part[] = [
  [DUCK, '鸭子排气管', 'duck-pipe', 2, '尾气会嘎嘎。', '一路嘎嘎', { partType: Type.eff, effType: NOISE }],
  [FLAME, '喷火尾管', 'flame-pipe', 3, '不烫，就是好看。', '尾巴喷火', { partType: Type.eff, effType: TAIL }],
  [NOTES, '走音喇叭', 'note-horn', 1, '开到哪儿，唱到哪儿，没有一句在调上。', '一路掉音符', { partType: Type.eff, effType: NOISE }],
  [PETALS, '婷儿的花篮', 'petal-basket', 1, '篮子有个洞。婷儿说是故意的。', '一路撒花', { partType: Type.eff, effType: AIR }],
  [RAINBOW, '彩虹挡泥板', 'rainbow-flap', 3, '不下雨也有。', '拖着彩虹', { partType: Type.eff, effType: TAIL }],

  [PROP.windUp, '发条', 'wind-up-key', 1, '起步更快 +12%', '起步更快', pull(0.12)],
  [PROP.tyres, '瘦轮胎', 'thin-tyre', 1, '最高速度 +8%', '跑得更快', speed(0.08)],
  [PROP.fan, '工业电扇', 'workshop-fan', 2, '最高速度 +15%', '跑得更快', speed(0.15)],
  [
    PROP.rooster,
    '公鸡喇叭',
    'rooster-horn',
    2,
    '每次叫车，它先叫：随机带来一个好兆头',
    '带来好兆头',
    {
      addPropType: Does.suiShen,
      canUseCars: all,
      propBuffIds: [704002101, 704002135, 704002136],
    },
  ],
  [PROP.lunchBox, '保温饭盒', 'warm-lunch-box', 2, '开着开着，饱腹和健康慢慢恢复', '边开边养人', { addPropType: Does.youHao, canUseCars: all }],
  [PROP.belt, '拖拉机皮带', 'tractor-belt', 2, '越野起步更快 +25%，别的车戴着玩', '越野起步更快', pull(0.25, [CAR.jeep])],
  [PROP.map, '翻烂的地图', 'worn-map', 3, '自动驾驶时，还没出发就到了', '自动驾驶秒到', { addPropType: Does.xunHang, canUseCars: all }],
  [PROP.doubleSpring, '双簧发条', 'double-spring', 3, '起步更快 +30%', '起步快得多', pull(0.3)],
  [PROP.propeller, '飞机螺旋桨', 'old-propeller', 3, '跑车和零号最高速度 +28%', '快得要起飞', speed(0.28, [CAR.racer, CAR.legend])],
];
const parts = [...looks, ...others];

/** Returns the parts that a melted part can become: mostly others of its level, sometimes a better one, rarely one of the best. */
function connects([id, , , level]: Part): CarPartRow['connectPart'] {
  // The part itself is left out, so it can't melt into itself.
  const at = (wanted: number): number[] => parts.filter((part) => part[3] === wanted && part[0] !== id).map((part) => part[0]);
  const turn = parts.findIndex((part) => part[0] === id);
  // Neighbours in `parts` start at different places, which spreads the results. At index 10 with a
  // list of 9, step 1 picks index 11 % 9 = 2. An empty list would give undefined, so each level
  // needs at least two parts.
  const one = (list: number[], step: number): number => list[(turn + step) % list.length]!;
  // Level 3 has nothing above it, so `better` is the same list as its own level. The steps 0 to 3
  // then pick four different parts, as long as four others of level 3 exist.
  const better = at(Math.min(3, level + 1));
  return [
    [one(at(level), 1), 45],
    [one(at(level), 3), 30],
    [one(better, 0), level === 3 ? 15 : 20],
    [one(at(3), 2), 5],
  ];
}

export const carParts = parts.map((part): CarPartRow => {
  const [id, name, icon, level, desc, bagDesc, more] = part;
  // Two of the candidates can be the same part: only the first stays.
  const connectPart = connects(part).filter(([to], i, list) => list.findIndex(([other]) => other === to) === i);
  // `more` must come last: it overrides `partType` and `canUseCars`. Looks and effects give no
  // cars, so their list stays empty.
  return { id, partId: id, name, icon: `icon/${icon}`, level, desc, bagDesc, partType: Type.prop, canUseCars: [], connectPart, ...more };
});
