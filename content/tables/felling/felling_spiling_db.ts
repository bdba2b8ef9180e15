import { rows } from '@/cfg';

/** Axes that somebody left in the wood: item id and weight. */
const spare: [number, number][] = [
  [9314, 1],
  [9316, 2],
];
export default rows('felling_spiling_db', 'common', [
  { id: 1, weight: 3, axeProbability: 4, axes: spare },
  { id: 2, weight: 1, axeProbability: 12, axes: spare },
]);
