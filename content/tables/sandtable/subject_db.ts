/*
 * Turns each argument of the town into two subjects with neighbouring ids, one for each side:
 * argument 0 gives 1 for mine and 2 for theirs, argument 1 gives 3 and 4.
 */
import { townArgues } from '#content/goods/sandtable/arguments';
import { rows } from '@/cfg';

/**
 * The first word of a side is also its icon, so a side needs at least one word after its name.
 */
export default rows(
  'subject_db',
  'screens',
  townArgues.flatMap(({ mine, theirs }, i) =>
    [mine, theirs].map(([name, ...words], side) => ({
      id: 2 * i + 1 + side,
      name,
      icon: `icon/${words[0]}`,
      terms: words.map((word) => `icon/${word}`),
      termAmount: words.length,
    })),
  ),
);
