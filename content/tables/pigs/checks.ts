/*
 * Declares how the pig tables depend on each other and which rows would leave the farm without a
 * value it needs.
 */
import { checks } from '#content/checks';

export default checks({
  inCode: { gives: [119040101, 119040102, 119040103, 119040104], wants: [119040111, 119040112] },
  pig_anim_db: {
    gives: ['id'],
    wants: ['id'],
    type: 'pig_type_db',
    spineId: 'spine_db',
    // Prices and food need exactly five entries, while times and weight speeds have just a lower
    // limit.
    rule: ({ stageTime, stageWeightSpeed, stagePrice, stageEatFoods }) =>
      (stageTime.length < 4 || stageWeightSpeed.length < 3 || stagePrice.length !== 5 || stageEatFoods.length !== 5) &&
      'has no value for some of its ages',
  },
  pig_type_db: {
    rule: ({ id }, { rows }) => !rows('pig_anim_db').some(({ type, gender }) => type === id && gender === 2) && 'has no sow, and so no litter',
  },
  pig_food_db: { wants: ['id'] },
  pig_cook_db: {
    'items[]': 'pig_food_db',
    'targetIds[]': 'pig_food_db',
    // The scores are the borders between the foods, so four foods need five: GOLDEN lies between
    // 100 and 88, MUSH between 10 and -100.
    rule: ({ scores, targetIds }) => (scores.length !== targetIds.length + 1 || scores.at(-1)! > -100) && 'leaves some mixes without a food',
  },
  pig_shop_db: { gives: ['items[].0'] },
  pig_order_db: {
    'needTypes[]': 'pig_type_db',
    // Counts belong to ages by position, so [YOUNG, ADULT] needs two lists.
    rule: ({ needStages, stageToCount }) => needStages.length !== stageToCount.length && 'needs a list of counts for each age',
  },
  pig_mating_db: { 'pigIds[]': 'pig_anim_db', 'outPigIds[].0': 'pig_anim_db' },
  pig_config_db: { gives: ['garbages[].0'] },
});
