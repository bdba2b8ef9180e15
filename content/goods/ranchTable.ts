/*
 * Turns one list of dishes into the tables for feeding experiments and adds the rewards for good
 * results. Effects are stored once for each dish, and the rows for each animal and dish refer to
 * them by id.
 */
import { EXPERIMENT_RESULT_TYPE, RANCH_ANIM_TYPE } from '@/game/ranch/codes';
import type { RanchExperimentEffectRow, RanchExperimentRewardRow, RanchExperimentRow } from '@/game/ranch/rows';
import { hybrids } from './crops';
import { herdKinds, props } from './ranch';

/**
 * Effects of a dish on an animal, as [least, most]: days of life, weight in 斤, and amount at each milking or shearing. The player learns them only
 * after it has been eaten.
 */
type Does = Partial<Record<'hp' | 'wight' | 'output', [number, number]>>;
/**
 * Keyed by the name of the hybrid. Each hybrid needs an entry, or loading this module throws.
 */
const dishes: Record<string, [hours: number, does: Does]> = {
  各有所爱: [4, { hp: [1, 3] }],
  蒜蓉白菜: [4, { wight: [6, 22] }],
  泪蒜: [6, { hp: [2, 4], wight: [-8, 4] }],
  双茄记: [6, { wight: [10, 30] }],
  火黄瓜: [6, { output: [0, 1], hp: [-1, 1] }],
  东西瓜: [8, { wight: [16, 44], hp: [-1, 1] }],
  苦尽甘来: [10, { hp: [-1, 8] }],
  葡莓: [8, { output: [1, 1] }],
  胡辣萝卜: [8, { output: [0, 2], wight: [-20, 6] }],
  南西瓜: [12, { hp: [1, 4], wight: [8, 30], output: [0, 1] }],
};
const types = ['hp', 'wight', 'output'] as const;
/**
 * The last digit is the place in `types`: output of dish 3 is 33. Append new types at the end.
 */
const effectId = (no: number, type: (typeof types)[number]): number => no * 10 + types.indexOf(type) + 1;

export const experimentEffects: RanchExperimentEffectRow[] = hybrids.flatMap(({ no, name }) =>
  types.flatMap((type1) => {
    const valus1 = dishes[name]![1][type1];
    return valus1 ? [{ id: effectId(no, type1), type1, valus1 }] : [];
  }),
);
/** There are no experiments with chickens. */
export const experiments: RanchExperimentRow[] = herdKinds
  .filter(({ animType }) => animType !== RANCH_ANIM_TYPE.chicken)
  .flatMap(({ id: cattleId }, i) =>
    hybrids.map(({ no, name, itemId }) => {
      const [needTime, does] = dishes[name]!;
      // The second animal with dish 4 gets id 204, so `no` must stay below 100. Effects are
      // filtered as in `experimentEffects`, so each id has its row.
      return { id: (i + 1) * 100 + no, cattleId, itemId, needTime, effect: types.flatMap((type) => (does[type] ? [effectId(no, type)] : [])) };
    }),
  );

const { hp, weight, mikeOutAmount, woolOutAmount } = EXPERIMENT_RESULT_TYPE;
const GOLD = 2;
const steps: [type: RanchExperimentRewardRow['type'], says: string, unit: string, values: number[]][] = [
  [hp, '有一头活到', '天', [44, 48, 54, 60, 70]],
  [weight, '有一头长到', '斤', [300, 400, 500, 600, 700]],
  [mikeOutAmount, '有一头每回多产', '罐奶', [1, 2, 3, 4, 5]],
  [woolOutAmount, '有一只每回多产', '团毛', [1, 2, 3, 4, 5]],
];
/**
 * Levels 1, 3 and 5 pay 150, 500 and 1500 of `GOLD`; the zeros only fill places. Levels 2 and 4
 * give the third and fifth of `props`, so the order there matters.
 */
export const experimentRewards: RanchExperimentRewardRow[] = steps.flatMap(([type, says, unit, values]) =>
  values.map((value, i) => ({
    id: type * 10 + i + 1,
    type,
    level: i + 1,
    value,
    rewrd: i % 2 ? [[props[1 + i]![0], 1] as [number, number]] : [[GOLD, [150, 0, 500, 0, 1500][i]!] as [number, number]],
    rewardDesc: `${says}${value}${unit}，就能领。`,
  })),
);
