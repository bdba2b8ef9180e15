/*
 * Defines the farm tools in a short form and expands them into the full rows of the tool table.
 * `farmTools` counts uses and names one motion per tool; `toolRows` turns these into durability
 * and animation names, then adds the lent extractor, which is written out in full. `toolOf`
 * searches `farmTools` by name, so it doesn't find the extractor, and an unknown name throws.
 */
import type { FarmToolRow } from '@/game/farm/rows';

type Tool = Pick<FarmToolRow, 'operateType' | 'buyNeedLevel' | 'price' | 'effTime' | 'addSpecialRatio' | 'bAd' | 'bNotSell'> & {
  id: number;
  /**
   * Serves as the key for `toolOf`, so it must be unique, and renaming a tool breaks lookups by
   * the old name.
   */
  name: string;
  /**
   * Name without a folder; `toolRows` puts `icon/` in front.
   */
  icon: string;
  /** Icon of the tool where the player picks it up in the town. */
  lies?: string;
  /** Number of times that the tool can be used. */
  uses: number;
  /**
   * Stem of three animation names: `fei` gives `fei_atk`, `fei_walk` and `fei_idle`.
   */
  motion: 'zhongdi' | 'shuihu' | 'fei' | 'chachong';
  desc: string;
};
/**
 * Durability that one use costs. The hoe with 50 uses gets 50 * 2 = 100 durability, so changing
 * this value leaves the number of uses as it is.
 */
const PER_USE = 2;
const ID = 111_006_000;

/** Tools for the farm. */
export const farmTools: Tool[] = [
  {
    id: ID + 1,
    name: '锄头',
    icon: 'hoe',
    operateType: 'plow',
    buyNeedLevel: 1,
    price: 20,
    uses: 50,
    motion: 'zhongdi',
    desc: '弯腰的事归你，使劲的事归它。',
  },
  {
    id: ID + 2,
    name: '好锄头',
    icon: 'blue-hoe',
    operateType: 'plow',
    buyNeedLevel: 6,
    price: 45,
    uses: 150,
    motion: 'zhongdi',
    desc: '土见了它，自己就翻身了。',
  },
  {
    id: ID + 11,
    name: '洒水壶',
    icon: 'green-watering-can',
    operateType: 'water',
    buyNeedLevel: 1,
    price: 20,
    uses: 50,
    effTime: 24,
    motion: 'shuihu',
    desc: '菜渴了不说话，只是低头。',
  },
  {
    id: ID + 12,
    name: '大水壶',
    icon: 'gold-watering-can',
    operateType: 'water',
    buyNeedLevel: 7,
    price: 60,
    uses: 100,
    effTime: 48,
    motion: 'shuihu',
    desc: '一壶管两天，肩膀管一天。',
  },
  {
    id: ID + 21,
    name: '除虫喷壶',
    icon: 'insecticide',
    operateType: 'disinsection',
    buyNeedLevel: 1,
    price: 20,
    uses: 25,
    effTime: 48,
    motion: 'chachong',
    desc: '虫子不死，只是觉得该搬家了。',
  },
  {
    id: ID + 31,
    name: '农家肥',
    icon: 'fertilizer',
    lies: 'pile-of-poo',
    operateType: 'feeding',
    buyNeedLevel: 2,
    price: 15,
    uses: 10,
    effTime: 6,
    addSpecialRatio: 0.05,
    motion: 'fei',
    desc: '闻着不好，菜说好。',
  },
  {
    id: ID + 32,
    name: '超级肥',
    icon: 'gold-fertilizer',
    operateType: 'feeding',
    buyNeedLevel: 2,
    price: 60,
    uses: 10,
    effTime: 12,
    addSpecialRatio: 0.1,
    bAd: true,
    motion: 'fei',
    desc: '菜吃完打了个嗝，高了一截。',
  },
];
export const EXTRACTOR = 9317;

/**
 * `uses`, `motion`, `desc` and `lies` are taken out because they aren't columns of the row.
 * Optional columns such as `effTime` pass through unchanged with `...tool`.
 */
export const toolRows: FarmToolRow[] = [
  ...farmTools.map(
    ({ uses, motion, desc: _, lies: _lies, icon, ...tool }): FarmToolRow => ({
      ...tool,
      icon: `icon/${icon}`,
      durability: uses * PER_USE,
      perDurability: PER_USE,
      playAnim: `${motion}_atk`,
      walkAnim: `${motion}_walk`,
      idleAnim: `${motion}_idle`,
    }),
  ),
  // The farm centre lends this tool, so the player gets it in full repair each time.
  {
    id: EXTRACTOR,
    name: '基因提取器',
    icon: 'icon/test-tube',
    operateType: 'extract',
    price: 0,
    buyNeedLevel: 1,
    bNotSell: true,
    durability: 100,
    perDurability: 5,
    playAnim: 'chachong_atk',
    walkAnim: 'chachong_walk',
    idleAnim: 'chachong_idle',
  },
];
/** Returns the id of the tool with this name. */
export const toolOf = (name: string): number => farmTools.find((one) => one.name === name)!.id;
