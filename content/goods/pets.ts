/*
 * Describes the animals that live with the player, their name tags, brushes, skills and levels,
 * and the rewards of the stray cat. Most tables are derived from `animals` by going through the
 * pet ids, and refer to each other by computed ids: a level names its skill, and a helping skill
 * names its buff. The worth of a fish, taken from the fish tables, decides both how much the cat
 * likes it and which rewards the stray draws from.
 */
import { PET_ID, PET_SKILL_TYPE, type PetId, type PetLevelRow, type PetRow, type PetSkillRow } from '@/game/pets/rows';
import { ItemConst } from '@/zvframework/ItemConst';
import { cropOf } from './crops';
import { fish, priceOfFish } from './fish';
import { BEEF, PORK, RIBS, SAUSAGE } from './groceries';

export const DRIED_FISH = 4001;
export const BONE = 125_000_011;
export const BATTERY = 104_003_013;
/** First id of the name tags, which follow in the order of the animals. Coats and the helmet come after them. */
const TAGS = 125_000_100;
export const HELMET = 125_000_201;
const CORN = 104_001_009;
const FACTOR = ItemConst.ITEM_ID_PET_GENE;

/** Returns the 元 that a fish of middling size brings at the market. */
const worth = ([id, , , [least, most]]: (typeof fish)[number]): number => (priceOfFish[id]! * (least + most)) / 2;

/**
 * What is written by hand for one animal. Level, skill and tag rows get their ids from the pet id
 * instead.
 */
interface Animal {
  name: string;
  desc: string;
  figure: string;
  /**
   * Pairs of item id and a number. Order matters: `petLevels` asks for the first food, and for
   * half as many of the second.
   */
  foods: PetRow['foods'];
  /** Icon of the name tag. */
  icon: string;
}
/**
 * The `Record` type makes the compiler demand an entry for each pet id.
 */
const animals: Record<PetId, Animal> = {
  [PET_ID.DOG]: {
    name: '阿黄',
    desc: '在街上等了很久。等到你以后，就不等别人了。',
    figure: 'dog',
    foods: [
      [BONE, 6],
      [SAUSAGE, 4],
      [RIBS, 8],
    ],
    icon: 'dog',
  },
  [PET_ID.CAT]: {
    name: '橘子',
    desc: '不黏人。只是每次都刚好坐在你脚上。',
    figure: 'cat',
    foods: [[DRIED_FISH, 4], [SAUSAGE, 3], ...fish.map((one): [number, number] => [one[0], worth(one) < 20 ? 5 : worth(one) < 50 ? 6 : 8])],
    icon: 'cat',
  },
  [PET_ID.BIRD]: {
    name: '小蓝',
    desc: '会说一句话：吃了没。跟谁学的，没人承认。',
    figure: 'bird',
    foods: [
      [CORN, 5],
      [cropOf('白菜').itemId, 3],
    ],
    icon: 'bird',
  },
  [PET_ID.CATTLE]: {
    name: '牛牛',
    desc: '走到哪儿，躺到哪儿。躺下的地方会多一枚钱。',
    figure: 'calf',
    foods: [
      [cropOf('白菜').itemId, 4],
      [cropOf('萝卜').itemId, 5],
      [CORN, 5],
    ],
    icon: 'cow-face',
  },
  [PET_ID.DOG2]: {
    name: '豆包',
    desc: '白的地方是它，黄的地方是它滚过的地方。',
    figure: 'dogWhite',
    foods: [
      [BONE, 6],
      [SAUSAGE, 4],
      [RIBS, 8],
    ],
    icon: 'dog-face',
  },
  [PET_ID.LION]: {
    name: '大毛',
    desc: '小时候当猫养的。后来谁也没好意思告诉它。',
    figure: 'lion',
    foods: [
      [PORK, 6],
      [BEEF, 8],
      [RIBS, 7],
    ],
    icon: 'lion',
  },
  [PET_ID.MACHINEDOG]: {
    name: '螺丝',
    desc: '小光拼的。多出来三个零件，它说不影响。',
    figure: 'dogMachine',
    foods: [[BATTERY, 6]],
    icon: 'robot',
  },
};
const ids = Object.values(PET_ID);
const LEVELS = [1, 2, 3, 4, 5] as const;

export const pets: readonly PetRow[] = ids.map((id) => {
  // Takes out `icon`, which belongs to the tag, and `figure`, which the row calls `spine`. The
  // rest is copied as it is.
  const { figure, icon: _icon, ...row } = animals[id];
  return { id, ...row, spine: figure, animations: ['idle', 'happy', 'wash', 'idle'], skinId: TAGS + id };
});
/** Name tags: the animal wears one, and the player has another in the bag. */
export const tags = ids.map((id) => {
  const { name, icon } = animals[id];
  // The id equals the `skinId` in `pets`, so the tag stands for the animal's first look. Pet ids
  // must stay at 10 or below, or tags would run into the coats, which begin at 125_000_111.
  return { id: TAGS + id, petId: id, name: `${name}的名牌`, icon: `medal-${icon}` };
});

/** Brushes that change the look of an animal. */
export const coats: readonly { id: number; petId: PetId; skinName: string; name: string; icon: string; price: number; desc: string }[] = [
  { id: 125_000_111, petId: PET_ID.CAT, skinName: 'catGrey', name: '灰猫毛刷', icon: 'box-cat-face', price: 120, desc: '刷完像阴天，心情不像。' },
  { id: 125_000_112, petId: PET_ID.CAT, skinName: 'catBlack', name: '黑猫毛刷', icon: 'box-black-cat', price: 160, desc: '晚上只看得见它在笑。' },
  { id: 125_000_113, petId: PET_ID.CAT, skinName: 'catWhite', name: '奶猫毛刷', icon: 'box-grinning-cat', price: 160, desc: '洗一次，白三天。' },
  { id: 125_000_121, petId: PET_ID.DOG, skinName: 'dogBlack', name: '黑狗毛刷', icon: 'box-guide-dog', price: 120, desc: '显瘦。它自己说的。' },
  {
    id: 125_000_131,
    petId: PET_ID.CATTLE,
    skinName: 'cowBrown',
    name: '黄牛毛刷',
    icon: 'box-ox',
    price: 160,
    desc: '刷完了还是那头牛，别的牛不信。',
  },
];

// ——— skills by level

const [SKILLS, BUFFS, DROPS] = [725_001_000, 725_002_000, 725_003_000];
/**
 * Percentages for levels 1 to 5, so each list needs five numbers. Animals without an entry, the
 * cat and the calf, get their skills from the later branches of `petSkills`.
 */
const helps: Partial<Record<PetId, { says: string; percents: readonly number[] }>> = {
  [PET_ID.DOG]: { says: '有它领路，走路快%value%', percents: [3, 4, 5, 6, 8] },
  [PET_ID.BIRD]: { says: '它先去通知客人，送餐的报酬多%value%', percents: [4, 6, 8, 10, 12] },
  [PET_ID.DOG2]: { says: '它闻得出好废品，多卖%value%', percents: [5, 8, 11, 14, 18] },
  [PET_ID.LION]: { says: '没人跟它还价，东西多卖%value%。它还会带你跳过半座城', percents: [2, 3, 3, 4, 5] },
  [PET_ID.MACHINEDOG]: { says: '它会算账，挣的钱多%value%', percents: [1, 2, 2, 3, 4] },
};
/**
 * Packs animal and level into one id: pet 3 at level 2 gives `first` + 32. With ten ids for each
 * animal, a level 10 would collide with the next one.
 */
const idOf = (first: number, petId: PetId, level: number): number => first + 10 * petId + level;

/** Buffs that last while the animal is with the player. */
export const helpBuffs = ids.flatMap((petId) =>
  (helps[petId]?.percents ?? []).map((percent, i) => ({ id: idOf(BUFFS, petId, i + 1), petId, percent })),
);
export const petSkills: readonly PetSkillRow[] = ids.flatMap((petId) =>
  LEVELS.map((level): PetSkillRow => {
    const id = idOf(SKILLS, petId, level);
    // An entry in `helps` decides first, so giving the cat one would replace its daily box.
    const help = helps[petId];
    if (help)
      return {
        id,
        type: PET_SKILL_TYPE.buff,
        skillValue: idOf(BUFFS, petId, level),
        skillDesc: help.says,
        descValue: help.percents[level - 1]!,
      };
    // The drop id holds only the level, because no other animal uses these drops. From level 4 on
    // the text promises two things instead of one.
    if (petId === PET_ID.CAT)
      return {
        id,
        type: PET_SKILL_TYPE.gift,
        dropId: DROPS + level,
        skillDesc: '每天叼来一个盒子，里面有%value样东西',
        descValue: level > 3 ? 2 : 1,
      };
    // Reached by any animal that is neither the cat nor listed in `helps`. A new pet would land
    // here until it gets an entry. The skill is the same at each level.
    return { id, type: PET_SKILL_TYPE.coin, skillDesc: '每%value天躺出一枚钱，躺在哪儿看它心情', descValue: 3 };
  }),
);

/**
 * One number for each level. The last repeats 280, though level 5 has no further meals or rewards.
 */
const FAVOUR = [40, 100, 180, 280, 280];
/** Portions of the first food for the next level, and half as many of the second. */
const MEALS = [2, 4, 6, 10];
export const petLevels: readonly PetLevelRow[] = ids.flatMap((petId) =>
  LEVELS.map((level) => {
    const [first, second] = animals[petId].foods;
    // Undefined at level 5, because `MEALS` covers only the four steps upwards; that leaves both
    // lists of the row empty. At level 3 a dog needs 6 bones and 3 sausages, and the reward is 3
    // of `FACTOR`. The numbers in `MEALS` are even, so that the halves stay whole. The machine dog
    // has a single food and skips the second.
    const meals = MEALS[level - 1];
    return {
      id: idOf(0, petId, level),
      petId,
      level,
      needExp: FAVOUR[level - 1]!,
      upgradeNeedItems: meals ? [[first![0], meals], ...(second ? [[second[0], meals / 2] as [number, number]] : [])] : [],
      rewards: meals ? [[FACTOR, level]] : [],
      skillId: idOf(SKILLS, petId, level),
    };
  }),
);

// ——— the stray cat's rewards for a fish

export const CAT_REWARD = { garbage: 1, hat: 2, gold: 3, ticket: 4, driedFish: 5, torch: 6, speed: 7, luck: 8, hair: 9 } as const;
const { garbage, hat, gold, ticket, driedFish, torch, speed, luck, hair } = CAT_REWARD;
/**
 * Weights in each of the three tables add up to 100, so they can be read as percentages. Keep the
 * sum when changing one.
 */
type Rewards = [rewardId: number, weight: number][];
/** Rewards from the stray cat, by the worth of the fish that it gets: under 20 元, under 50 元, and above. */
const poor: Rewards = [
  [garbage, 50],
  [gold, 25],
  [driedFish, 20],
  [speed, 5],
];
/**
 * Begins at a worth of exactly 20, because the test for `poor` is a strict "less than".
 */
const fair: Rewards = [
  [garbage, 24],
  [gold, 34],
  [driedFish, 14],
  [speed, 12],
  [torch, 6],
  [hat, 6],
  [ticket, 4],
];
/**
 * Begins at exactly 50. Luck and hair come only from here, while dried fish and the torch drop
 * out.
 */
const rich: Rewards = [
  [garbage, 8],
  [gold, 30],
  [speed, 16],
  [luck, 20],
  [hat, 10],
  [ticket, 8],
  [hair, 8],
];
/**
 * Dried fish and sausage aren't in `fish` and so have no worth to compare; they are set to the
 * poorest table by hand.
 */
export const catRewards = [
  { id: DRIED_FISH, carRewards: poor },
  { id: SAUSAGE, carRewards: poor },
  ...fish.map((one) => ({ id: one[0], carRewards: worth(one) < 20 ? poor : worth(one) < 50 ? fair : rich })),
];
