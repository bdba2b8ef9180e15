import type { TravelerBigMsgRow } from '@/game/trains/rows';
import type { Group } from './goods';

/** The wagons: rows of `traveler_goods_type_db`. */
export const WAGON = { greens: 1, wood: 2, wild: 3, pearls: 4, household: 5, old: 6 } as const;

/**
 * Places whose goods can travel by train, with group and wagon. Only goods that sell for their full price are worth the journey. Those that go bad or
 * have a weight of their own are left out.
 */
const fromThere: Readonly<Record<string, readonly [group: Group, wagon: number]>> = {
  永兴农场: ['fresh', WAGON.greens],
  松树林: ['wild', WAGON.wood],
  树上树下: ['wild', WAGON.wild],
  '山里、水边': ['wild', WAGON.wild],
  青草牧场: ['wild', WAGON.wild],
  珍珠贝行: ['wild', WAGON.pearls],
  加工厂: ['building', WAGON.household],
  江滨: ['wild', WAGON.old],
  拆车台: ['part', WAGON.old],
};
export function wagonOf(group: Group, access: string): number {
  const [wanted, wagon] = fromThere[access] ?? [];
  return wanted === group ? (wagon ?? 0) : 0;
}

const PLACES = { 白马乡: 2, 青瓦镇: 3, 石桥镇: 4, 云岭乡: 5, 麦垛乡: 6, 灯塔镇: 7 } as const;
type Name = keyof typeof PLACES;
const { greens, wood, wild, pearls, household, old } = WAGON;

/** Rumours in the waiting room about good markets. Two of three places are right. */
const told: readonly (readonly [places: readonly [Name, Name, Name], tells: string, short: string, goods: readonly number[]])[] = [
  [['青瓦镇', '灯塔镇', '云岭乡'], '要办灯会，什么都缺，就是不缺灯。', '要办灯会', [greens, wood, wild, household]],
  [['白马乡', '石桥镇', '麦垛乡'], '同一天嫁女儿。新郎好像是同一家的三兄弟。', '有人办喜事', [greens, wild, pearls, household]],
  [['石桥镇', '云岭乡', '灯塔镇'], '来了一位客人，见什么都说“我全要了”。没人见过他的钱包。', '来了大客人', [pearls, wild, old, household]],
  [['白马乡', '青瓦镇', '灯塔镇'], '要修桥。桥是好的，他们就是想修。', '要修桥', [wood, household, old]],
  [['麦垛乡', '云岭乡', '青瓦镇'], '的食堂换了厨子，旧厨子还不知道。', '食堂换厨子', [greens, wild, household]],
  [['灯塔镇', '石桥镇', '白马乡'], '在比谁家的院子更好看。评委住在隔壁。', '比院子', [wood, household, wild, greens]],
  [['云岭乡', '麦垛乡', '白马乡'], '下了一场大雪。也可能是晒了一地棉花。', '下雪了', [wood, greens, household]],
  [['青瓦镇', '石桥镇', '麦垛乡'], '开了旧货馆，收一切说不清来历的东西。', '开旧货馆', [old, pearls, household]],
  [['灯塔镇', '云岭乡', '麦垛乡'], '流行戴珠子，连看门的鹅都有一串。', '流行戴珠子', [pearls, wild, greens]],
  [['石桥镇', '青瓦镇', '云岭乡'], '的学校要演戏，缺道具，缺布景，缺一头驴。', '学校要演戏', [wood, old, household, greens]],
  [['白马乡', '灯塔镇', '石桥镇'], '的老人们忽然都想吃小时候的味道，各说各的。', '想吃老味道', [greens, wild, old]],
  [['麦垛乡', '青瓦镇', '灯塔镇'], '丢了一只猫，全镇搬东西找。找着找着就想换家具了。', '全镇找猫', [household, wood, wild]],
];
export const rumours = told.map(
  ([names, tells, smallDesc, effects], i): TravelerBigMsgRow => ({
    id: i + 1,
    weight: 10,
    places: names.map((name) => PLACES[name]),
    placeCount: 2,
    effects: [...effects],
    effectCount: 3,
    desc: `听说【${names.join('、')}】${tells}`,
    smallDesc,
  }),
);
