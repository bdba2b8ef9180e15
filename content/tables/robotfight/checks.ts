/*
 * Checks the robot tables against each other: ids must lead to existing rows, levels must have no
 * gaps, and a prop must have its levels in the right table. Within a rule the tests are joined by
 * `||`, so a row reports its first failure and the later ones show up after that is mended.
 */
import { checks } from '#content/checks';
import { CHOICE } from '@/game/robotfight/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Highest percentage of attacks that a robot may dodge. With more, fights wouldn't end. */
const MOST_DODGE = 40;
/**
 * The message of the tower rule spells this range out as 1 to 5, so the two belong together.
 */
const PROP_LEVELS = 5;

export default checks({
  inCode: { gives: [Item.ITEM_ID_HAPPY_FIGHT_ROBOT_EXP], wants: [Item.ITEM_ID_HAPPY_FIGHT_ROBOT_EXP] },
  robot_db: { initSkill: 'happy_fight_robot_skill_db' },
  robot_level_db: {
    gives: ['levelReward.0'],
    robotId: 'robot_db',
    // Level 1 needs nothing below it. Level 3 needs a row of the same robot with level 2, which in
    // turn needs level 1, so a gap anywhere is found.
    rule: ({ hp, power, dodge, speed, robotId, level }, { rows }) =>
      (dodge > MOST_DODGE && 'steps aside too often: its fights would not end') ||
      ((hp <= 0 || power <= 0 || speed <= 0) && 'needs hp, power and speed above 0') ||
      (level > 1 && !rows('robot_level_db').some((row) => row.robotId === robotId && row.level === level - 1) && 'has no level below it'),
  },
  happy_fight_prop_db: {
    wants: ['id'],
    rule: ({ id, grids, propType }, { rows }) => {
      // The order carries meaning: `propType` counts from 1 and picks its table by position, so 1
      // is effect, 2 is throw and 3 is closer.
      const tables = ['happy_fight_effect_prop_level_db', 'happy_fight_throw_prop_level_db', 'happy_fight_closer_prop_level_db'] as const;
      // For a prop of type 2 the counts must be [0, 5, 0].
      const found = tables.map((table) => rows(table).filter(({ propId }) => propId === id).length);
      // A shape has to touch x = 1 and y = 1. A prop without cells fails as well, because
      // `Math.min` of nothing is Infinity.
      return (
        ([0, 1].some((axis) => Math.min(...grids.map((cell) => cell[axis]!)) !== 1) && 'its lowest x and y must be 1') ||
        (found.some((levels, i) => levels !== (i === propType - 1 ? PROP_LEVELS : 0)) &&
          `has levels ${found} in the three tables: ${PROP_LEVELS} in its own, none elsewhere`)
      );
    },
  },
  happy_fight_effect_prop_level_db: {
    propId: 'happy_fight_prop_db',
    'selfBuffIds[]': 'happy_fight_buff_db',
    'enemyBuffIds[]': 'happy_fight_buff_db',
    'upgradeCost[].0': 'item_template_db',
  },
  happy_fight_throw_prop_level_db: {
    propId: 'happy_fight_prop_db',
    'selfBuffIds[]': 'happy_fight_buff_db',
    'enemyBuffIds[]': 'happy_fight_buff_db',
    'upgradeCost[].0': 'item_template_db',
  },
  happy_fight_closer_prop_level_db: { propId: 'happy_fight_prop_db', 'upgradeCost[].0': 'item_template_db' },
  happy_fight_rank_level_db: { rule: ({ level }) => level % 5 !== 1 && 'a tier begins behind five stars: at 1, 6, 11 …' },
  happy_fight_lottery_db: { wants: ['cost.0'], 'upItems[]': 'happy_fight_prop_db' },
  happy_fight_tower_db: {
    gives: ['firstRewards[].0'],
    robotId: 'robot_db',
    'props[].0': 'happy_fight_prop_db',
    'repeatRewards[].0': 'item_template_db',
    // The dummy has levels too and would pass the first test, hence the separate one for who may
    // live in the tower.
    rule: ({ level, robotId, props }, { rows }) =>
      (!rows('robot_level_db').some((row) => row.robotId === robotId && row.level === level) && 'nobody has that level') ||
      (props.some(([, propLevel]) => propLevel < 1 || propLevel > PROP_LEVELS) && 'a prop has the levels 1 to 5') ||
      (!CHOICE.some((id) => id === robotId) && 'who lives there must be one of the five'),
  },
  happy_fight_task_db: { baseTaskId: 'base_task_db' },
  happy_fight_robot_supply_db: { gives: ['rewardItem.0'], wants: ['needItems[].0'] },
  happy_fight_base_config_db: {
    gives: ['firstProps[]', 'supplyAccumulateReward1[].0', 'supplyAccumulateReward2[].0', 'supplyAccumulateReward3[].0'],
    wants: ['supplyRefreshCost.0'],
  },
});
