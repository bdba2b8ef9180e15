import { rows } from '@/cfg';

const [WOOD, GOOD] = [10_200, 10_201];
/** Finds besides logs, as ids of `felling_drop_db` and weights: cones, mushrooms, rarely a glove. */
const twigs: [number, number][] = [
  [1, 40],
  [2, 26],
  [3, 22],
  [4, 12],
];
const tree = (id: number, weight: number, dropAmount: [number, number][], good: number) => ({
  id,
  weight,
  // A tree with two logs falls after three strokes with the first axe.
  hp: 9,
  dropAmount,
  woods: [
    [WOOD, 100 - good],
    [GOOD, good],
  ] as [number, number][],
  expend: 1,
  dropProbability: 12,
  dropItems: twigs,
});

export default rows('felling_tree_db', 'common', [
  tree(
    1,
    50,
    [
      [2, 3],
      [3, 2],
    ],
    8,
  ),
  tree(
    2,
    35,
    [
      [2, 1],
      [3, 3],
    ],
    15,
  ),
  tree(
    3,
    15,
    [
      [3, 1],
      [4, 2],
    ],
    40,
  ),
]);
