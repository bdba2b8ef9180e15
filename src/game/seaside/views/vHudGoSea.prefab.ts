/*
 * Lays out the display at low tide on a 1024 by 576 area: the names given here become the typed
 * fields of the view class, which fills the labels, moves the hide button in and out of sight and
 * answers the presses.
 */
import { badge } from '@/kit/controls';
import { area, closeButton, pill, roundButton } from '@/kit/words';
import { bigWaveAlarm } from '../alarm';

export default area({ width: 1024, height: 576 }, [
  pill('labelRestTime', 'stopwatch', { width: 126, x: 0, y: 184, anchor: 'LT' }),
  closeButton('buttonBack', { x: 478, y: 256, anchor: 'LRT' }),
  bigWaveAlarm({ x: 0, y: 124 }),
  roundButton('buttonCatch', 'palm-up-hand', '抓', { size: 104, x: 436, y: -212, anchor: 'LRB' }),
  roundButton('buttonHide', 'wash-tub', '躲', { kind: 'main', size: 104, x: 316, y: -212, anchor: 'LRB', hidden: true }),
  roundButton('buttonBag', 'sea-bucket', '海鲜袋', { x: 458, y: -108, anchor: 'LRB' }),
  badge('labelAmount', { x: 488, y: -80, anchor: 'LRB' }),
]);
