/*
 * Lays a half-transparent square with a progress bar over an app's icon.
 */
import { bar } from '@/kit/controls';
import { area, flat } from '@/kit/words';

export default area({ width: 56, height: 56 }, [
  flat(0x35305a, { width: 52, height: 52, opacity: 130, x: 0, y: 0 }),
  bar('barInstalled', { width: 44, height: 12, x: 0, y: 0 }),
]);
