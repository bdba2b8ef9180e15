/*
 * Checks pet levels and ranch animals row by row and reports wrong items, skills and stage lists.
 * Lists of items go through pairsOf, so an absent one has no pairs and passes these loops, while
 * each field in stages must be a list of an exact length.
 */
import { holds, isSet, pairsOf, type TableCheck } from './check';

export const petLevels: TableCheck = {
  heading: '宠物等级',
  run({ rows, row, report, request }) {
    for (const { id, upgradeNeedItems, rewards, skillId } of rows('pet_level_db')) {
      for (const [item, amount] of pairsOf(upgradeNeedItems)) {
        // An entry [9] leaves the amount undefined and gets this line, and a second one below if
        // there is no item 9.
        if (!isSet(item) || !isSet(amount)) report(`id${id} 升级物品没有成对出现`);
        const found = row('item_template_db', item);
        if (found) request(found.icon);
        else report(`id${id} upgradeNeedItems 不存在物品id${item}`);
      }
      for (const [item, amount] of pairsOf(rewards)) {
        if (!isSet(item) || !isSet(amount)) report(`id${id} 升级奖励没有成对出现`);
        const found = row('item_template_db', item);
        if (!found) report(`id${id} rewards 不存在物品id${item}`);
        else if (isSet(found.icon)) request(found.icon);
        else report(`id${id} rewards 不存在物品icon   id:${item}`);
      }
      if (!row('pet_skill_db', skillId)) report(`id${id} 宠物技能不存在 ${skillId}`);
    }
  },
};

/** How many values each field needs, mostly one for each stage of growth. */
const stages = {
  meatPrices: 3,
  outShitTime: 3,
  outShitItems: 3,
  weightFloors: 3,
  weightUpSpeeds: 3,
  weightToNextStages: 2,
  baseFulls: 3,
  fullDownSpeeds: 3,
  fullUpSpeeds: 3,
  baseFells: 3,
  fellDownSpeeds: 3,
};

export const ranchAnimals: TableCheck = {
  heading: '牧场动物',
  run({ rows, row, report, request }) {
    for (const animal of rows('ranch_cattle_db')) {
      request(animal.icon);
      request(animal.iconAdult);
      const wrong = (field: string) => report(`id${animal.id} ${field} 不对 `);
      // Each failed condition reports by itself, so [0, 0] gives the same line four times when the
      // items have no row 0.
      for (const [item, amount] of pairsOf(animal.outShitItems))
        for (const right of [isSet(item), isSet(amount), row('item_template_db', item), Number(amount) > 0]) if (!right) wrong('outShitItems');
      for (const [item] of pairsOf(animal.outMilkItems))
        for (const right of [isSet(item), row('item_template_db', item)]) if (!right) wrong('outMilkItems');
      // A missing field fails as well as a list that is too long or too short.
      for (const [field, count] of Object.entries(stages)) if (!holds(animal[field], count)) wrong(field);
    }
  },
};
