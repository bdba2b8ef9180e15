import { BREED, pigOf } from '#content/goods/pigs';
import { rows } from '@/cfg';

const both = (...breeds: (typeof BREED)[keyof typeof BREED][]) => breeds.flatMap((breed) => [pigOf(breed), pigOf(breed, 'boar')]);

// Each breed leads to the next: white and black parents mostly have spotted piglets, and spotted and black ones mostly black.
export default rows('pig_mating_db', 'common', [
  {
    id: 1,
    pigIds: [pigOf(BREED.black, 'boar'), pigOf(BREED.white)],
    outPigCounts: [],
    outPigIds: [
      [pigOf(BREED.spotted), 50],
      [pigOf(BREED.white), 35],
      [pigOf(BREED.black), 15],
    ],
  },
  {
    id: 2,
    pigIds: both(BREED.spotted, BREED.black),
    outPigCounts: [],
    outPigIds: [
      [pigOf(BREED.spotted), 45],
      [pigOf(BREED.black), 55],
    ],
  },
  // The wild boar has no litter of a fixed kind: each piglet takes after one of the parents.
  {
    id: 3,
    pigIds: [pigOf(BREED.wild, 'boar'), ...both(BREED.white, BREED.spotted, BREED.black)],
    outPigCounts: [],
    outPigIds: [],
  },
]);
