import { rows } from '@/cfg';

/** Number of invented opponents in each round of the contest. */
const PEOPLE = 50;
const influenceOf = (place: number, phase: number): number => Math.round((60 + 1900 * ((PEOPLE - place) / PEOPLE) ** 3) * (0.9 + 0.05 * phase));

export default rows(
  'influence_local_ranking_db',
  'slot1',
  [1, 2, 3].flatMap((phase) => Array.from({ length: PEOPLE }, (_, i) => ({ id: 100 * phase + i, phase, influence: influenceOf(i, phase) }))),
);
