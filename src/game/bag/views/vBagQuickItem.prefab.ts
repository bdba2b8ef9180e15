/*
 * Lays out one cell of the pocket; the lock and the video sign lie in its middle, both hidden
 * until the view needs one.
 */
import { area, group, icon, touchable } from '@/kit/words';
import { slotParts } from '../slotParts';

export default touchable(
  'buttonItem',
  area({ width: 82, height: 82 }, [
    ...slotParts(82, 54, 16),
    group('nodeLock', icon('locked', 36), { x: 0, y: 0, hidden: true }),
    group('nodeAd', icon('video', 40), { x: 0, y: 0, hidden: true }),
  ]),
);
