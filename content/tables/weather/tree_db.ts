import { shakenLook, shakeTrees } from '#content/city/plan';
import { rows } from '@/cfg';

const [LETTER, TICKET, BLOSSOM] = [5017, 5018, 5006];
const [CONE, LEAF, FEATHER, NEST, HONEY] = [104003401, 104003402, 104003403, 104003406, 104003408];

/** What each kind of tree drops: [item id, weight]. The second kind are firs. Tickets and letters are rare. */
const sorts: [number, number][][] = [
  [
    [BLOSSOM, 70],
    [FEATHER, 20],
    [NEST, 6],
    [TICKET, 2],
    [LETTER, 2],
  ],
  [
    [CONE, 70],
    [FEATHER, 18],
    [HONEY, 6],
    [TICKET, 4],
    [LETTER, 2],
  ],
  [
    [LEAF, 70],
    [FEATHER, 18],
    [NEST, 8],
    [TICKET, 2],
    [LETTER, 2],
  ],
];

export default rows(
  'tree_db',
  'common',
  shakeTrees.map((_, i) => ({ id: i + 1, look: shakenLook(i), dropItems: [...sorts[i % sorts.length]!, [703001001 + (i % 3), 5]] })),
);
