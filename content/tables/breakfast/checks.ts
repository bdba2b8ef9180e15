import { checks } from '#content/checks';

/** Foods of a kind that fit on the list, which doesn't scroll. */
const FOODS_ON_LIST = 9;
/** Boxes beside the griddle, by the type of their material. */
const boxes: Record<number, number> = { 1: 1, 2: 1, 3: 2, 4: 2, 5: 3 };
/** At least as many regulars as customers in the street at once, because none can be there twice. */
const MIN_REGULARS = 12;

export default checks({
  breakfast_food_db: {
    gives: ['leftoverItemId'],
    wants: ['materials[].0'],
    'materials[].0': 'breakfast_material_db',
    rule: ({ type, materials }, { rows }) => {
      if (rows('breakfast_food_db').filter((food) => food.type === type).length > FOODS_ON_LIST) return `at most ${FOODS_ON_LIST} foods of a kind`;
      return type === 1 && materials.some(([, amount]) => amount !== 1) && 'a drink takes one of each';
    },
  },
  breakfast_cake_material_db: {
    id: 'breakfast_material_db',
    rule: ({ type }, { rows }) =>
      rows('breakfast_cake_material_db').filter((one) => one.type === type).length > boxes[type]! &&
      `there are ${boxes[type]} boxes for kind ${type}`,
  },
  breakfast_material_db: { gives: ['id'], wants: ['id'] },
  breakfast_customer_db: {
    id: 'spine_db',
    'favorites[].0': 'breakfast_food_db',
    taskId: 'plot_main_task_db',
    'stories[].0': 'story_db',
    rule: (_row, { rows }) => rows('breakfast_customer_db').length < MIN_REGULARS && `at least ${MIN_REGULARS} regulars`,
  },
  breakfast_base_config_db: {
    gives: ['firstMaterials[].0'],
    firstStoryId: 'story_db',
    'firstMaterials[].0': 'breakfast_material_db',
    rule: ({ firstMenuIds }, { rows }) =>
      [1, 2, 4].some((type) => !rows('breakfast_food_db').some((food) => food.type === type && firstMenuIds.includes(food.menuId))) &&
      'whoever begins needs one food of each kind, or the stall can never open',
  },
});
