/*
 * Turns parents and farmhands into worker rows through one shared mapping, `worker`, to which
 * farmhands add the items that belong to them.
 */
import { cardOf, farmhands, fragmentOf, parents } from '#content/goods/farmhands';
import { rows } from '@/cfg';
import type { FarmWorkerRow } from '@/game/farmhands/rows';

type Hand = (typeof parents)[number];
const worker = ({ id, name, identity, figure, begins, about, lazyAnim, says }: Hand): FarmWorkerRow => ({
  id,
  name,
  identity,
  headIcon: `portrait/${figure}/face`,
  spineId: figure,
  spineSkin: 'normal',
  fragmentItemId: 0,
  unlockItemId: 0,
  willWorkTimePeriod: [begins],
  dialogues: [about],
  lazyAnim,
  says,
});

/**
 * The spread comes first, so the fragment and card ids replace the zeros from `worker`. Parents
 * keep 0 for both.
 */
export default rows('farm_worker_db', 'common', [
  ...parents.map(worker),
  ...farmhands.map((hand): FarmWorkerRow => ({ ...worker(hand), fragmentItemId: fragmentOf(hand), unlockItemId: cardOf(hand), bCreateNewRow: true })),
]);
