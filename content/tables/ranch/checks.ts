/*
 * Checks the ranch tables against each other: ids must lead to existing rows, animals must be able
 * to grow up and be housed, and sheds must be reachable level by level.
 */
import { checks } from '#content/checks';
import { GENES } from '#content/goods/ranch';

export default checks({
  ranch_cattle_db: {
    gives: ['outMilkItems[].0', 'outShitItems[].0', 'id'],
    wants: ['id'],
    animType: 'ranch_anim_type_db',
    // The stage weights must be within reach: the second may not exceed weightLimit, and the first
    // may not lie below basicWeights[1]. Both tests yield undefined when they pass, because `??`
    // would stop at false and skip the search for a first-level shed.
    rule: ({ animType, basicWeights, weightToNextStages, weightLimit }, { rows }) =>
      (weightLimit < weightToNextStages[1] || weightToNextStages[0] < basicWeights[1] ? 'never grows up' : undefined) ??
      (rows('ranch_cowshed_db').some((shed) => shed.animType === animType && shed.lv === 1) ? undefined : 'has no shed'),
  },
  ranch_cowshed_db: {
    wants: ['material[].0'],
    // Level 3 needs a level 2 row of the same animal type; level 1 has nothing below it and is
    // exempt.
    rule: ({ animType, lv }, { rows }) =>
      lv > 1 && !rows('ranch_cowshed_db').some((shed) => shed.animType === animType && shed.lv === lv - 1) && 'a level is missing below',
  },
  ranch_item_db: { gives: ({ id, shop }) => (shop ? [id] : []), wants: ['id'] },
  ranch_itemsp_db: { gives: ['id', 'item[].0'], wants: ['id'], 'item[].0': 'ranch_cattle_db' },
  ranch_tool_db: { gives: ['id'], wants: ['id'], id: 'item_durability_db' },
  ranch_config_db: {
    wants: ['matingCattleId'],
    matingPlot: 'plot_main_task_db',
    matingCattleId: 'ranch_cattle_db',
    nightUnlockPlot: 'plot_main_task_db',
  },
  ranch_growing_combie_db: {
    // The table needs a row for each ordered pair of genes: 4 genes would need 16 rows. A wrong
    // total is reported on any row that has a child.
    rule: ({ willBe1 }, { rows }) =>
      (!willBe1 && 'two parents without a child') || (rows('ranch_growing_combie_db').length !== GENES.length ** 2 && 'some pairs cannot have any'),
  },
  ranch_experiment_db: { wants: ['itemId'], cattleId: 'ranch_cattle_db', 'effect[]': 'ranch_experiment_effect_db' },
  ranch_experiment_reward_db: { gives: ['rewrd[].0'] },
  ranch_produce_db: { wants: ['id'] },
});
