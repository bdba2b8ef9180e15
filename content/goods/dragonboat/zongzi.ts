import { EGG, PORK, ROCK_SUGAR, SAUSAGE } from '../groceries';

export const [LEAVES, STICKY_RICE] = [129_034_011, 129_034_012];

interface Zongzi {
  id: number;
  name: string;
  icon: string;
  /** 元 for a new zongzi. The player always gets less for it than its ingredients cost. */
  price: number;
  materials: [itemId: number, amount: number][];
  full: number;
  health: number;
  desc: string;
  /** A few funny words about the zongzi, shown beside its numbers. */
  does: string;
}
const wrapped = (...more: [itemId: number, amount: number][]): Zongzi['materials'] => [[LEAVES, 1], [STICKY_RICE, 1], ...more];

/** Leaf and rice cost 2 元 together, and every kitchen has the rest. Home-made zongzi fill as much as food from a cart for the same money. */
export const zongzi: readonly Zongzi[] = [
  {
    id: 129_034_001,
    name: '白粽子',
    icon: 'zongzi',
    price: 3,
    materials: wrapped(),
    full: 10,
    health: 0,
    desc: '里面什么也没有，所以什么都能蘸。',
    does: '清清白白',
  },
  {
    id: 129_034_002,
    name: '鸡蛋粽',
    icon: 'gold-zongzi',
    price: 4,
    materials: wrapped([EGG, 1]),
    full: 14,
    health: 1,
    desc: '蛋黄在正中间。为了它，全家都从中间咬。',
    does: '先吃中间',
  },
  {
    id: 129_034_003,
    name: '火腿肠粽',
    icon: 'red-zongzi',
    price: 5,
    materials: wrapped([SAUSAGE, 1]),
    full: 16,
    health: 0,
    desc: '猫先闻到的。猫说这个不算传统，但是可以。',
    does: '猫也同意',
  },
  {
    id: 129_034_004,
    name: '冰糖粽',
    icon: 'pale-zongzi',
    price: 5,
    materials: wrapped([ROCK_SUGAR, 1]),
    full: 15,
    health: 1,
    desc: '甜党的证据。咸党看见了，没说话，又看了一眼。',
    does: '甜的，别吵',
  },
  {
    id: 129_034_005,
    name: '大肉粽',
    icon: 'brown-zongzi',
    price: 10,
    materials: wrapped([PORK, 1]),
    full: 32,
    health: 1,
    desc: '五花肉在里面睡了一夜，睡成了一个道理。',
    does: '吃完能划到对岸',
  },
];
