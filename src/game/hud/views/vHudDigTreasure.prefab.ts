/*
 * Lays out the treasure search: the shared hoe pieces, the radar and a button to stop.
 */
import { area, plainButton } from '@/kit/words';
import { detectorPlace, hoes } from '../pieces/digging';
import { radar } from '../pieces/Radar';

export default area({ width: 1024, height: 576 }, [
  ...hoes,
  radar(detectorPlace),
  plainButton('buttonCancelDetector', '收工', { width: 84, height: 44, size: 17, x: 146, y: -252, anchor: 'LRB' }),
]);
