/*
 * Lists the orders that buyers may place for pigs, with the breeds, ages and counts they accept, a
 * weight for the draw and one of two bonus tables. From the fifth row on, a condition names the
 * farm level that the order needs, so a better farm gets more kinds of orders.
 */
import { BREED } from '#content/goods/pigs';
import { rows } from '@/cfg';
import type { PigOrderRow } from '@/game/pigs/rows';

// Stages of a pig's life, which orders count from 1.
const [CHILD, YOUNG, ADULT, OLD] = [1, 2, 3, 4] as const;
/**
 * These go into needTypes, whose entries must be ids of pig_type_db.
 */
const { white, spotted, black, wild } = BREED;
/** Bonus as a share of the price, with its weight in the draw. Buyers who haggle often pay none. */
const haggle: PigOrderRow['starAdd'] = [
  [0, 50],
  [0.15, 30],
  [0.35, 15],
  [0.75, 5],
];
/**
 * The weights add up to 100 in both tables. The average bonus here is 0.06 + 0.105 + 0.075 = 24%
 * of the price, against 13.5% for haggle.
 */
const generous: PigOrderRow['starAdd'] = [
  [0, 20],
  [0.15, 40],
  [0.35, 30],
  [0.75, 10],
];

/**
 * needStages and stageToCount are read side by side: order 3 has [2] for YOUNG and [1, 2] for
 * ADULT. Each new row also makes the others rarer. The four orders that name no farm level weigh
 * 26 together, so the noodle shop with 10 gets 10 of 26 draws; level 2 adds 5 + 8 + 4, which makes
 * it 10 of 43. No order below level 3 takes black pigs.
 */
export default rows('pig_order_db', 'common', [
  {
    id: 1,
    title: '隔壁院子',
    condition: '',
    weight: 6,
    needTypes: [white, spotted, wild],
    needStages: [CHILD],
    stageToCount: [[1, 2]],
    starAdd: haggle,
  },
  {
    id: 2,
    title: '老街面馆',
    condition: '',
    weight: 10,
    needTypes: [white, spotted, wild],
    needStages: [ADULT],
    stageToCount: [[1, 2]],
    starAdd: haggle,
  },
  {
    id: 3,
    title: '满月酒',
    condition: '',
    weight: 6,
    needTypes: [white, spotted, wild],
    needStages: [YOUNG, ADULT],
    stageToCount: [[2], [1, 2]],
    starAdd: generous,
  },
  {
    id: 4,
    title: '广场舞冠军',
    condition: '',
    weight: 4,
    needTypes: [white, spotted, wild],
    needStages: [YOUNG],
    stageToCount: [[1, 2]],
    starAdd: generous,
  },
  {
    id: 5,
    title: '腊肉铺子',
    condition: 'PIGFARM>=2',
    weight: 5,
    needTypes: [white, spotted, wild],
    needStages: [ADULT, OLD],
    stageToCount: [[1, 2], [1]],
    starAdd: haggle,
  },
  {
    id: 6,
    title: '喜宴酒席',
    condition: 'PIGFARM>=2',
    weight: 8,
    needTypes: [white, spotted, wild],
    needStages: [ADULT],
    stageToCount: [[2, 3]],
    starAdd: generous,
  },
  { id: 7, title: '一锅永兴', condition: 'PIGFARM>=3', weight: 8, needTypes: [black], needStages: [ADULT], stageToCount: [[1, 2]], starAdd: haggle },
  {
    id: 8,
    title: '村口幼儿园',
    condition: 'PIGFARM>=2',
    weight: 4,
    needTypes: [white, spotted, wild],
    needStages: [CHILD],
    stageToCount: [[2, 3]],
    starAdd: generous,
  },
  {
    id: 9,
    title: '刀叉西餐',
    condition: 'PIGFARM>=3',
    weight: 7,
    needTypes: [black, wild],
    needStages: [ADULT],
    stageToCount: [[2, 3]],
    starAdd: generous,
  },
  {
    id: 10,
    title: '山货店',
    condition: 'PIGFARM>=3',
    weight: 3,
    needTypes: [wild],
    needStages: [YOUNG, ADULT],
    stageToCount: [[1, 2], [1]],
    starAdd: generous,
  },
  {
    id: 11,
    title: '庙会大锅',
    condition: 'PIGFARM>=4',
    weight: 6,
    needTypes: [white, spotted, black],
    needStages: [ADULT],
    stageToCount: [[3, 4]],
    starAdd: generous,
  },
  {
    id: 12,
    title: '外地车队',
    condition: 'PIGFARM>=5',
    weight: 6,
    needTypes: [black, wild],
    needStages: [ADULT],
    stageToCount: [[2, 3]],
    starAdd: generous,
  },
]);
