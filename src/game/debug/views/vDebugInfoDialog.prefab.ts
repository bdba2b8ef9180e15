import { color } from '@/kit/style';
import { area, flat, spot } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  flat(color.ink, { width: 1024, height: 576, opacity: 215 }),
  spot('nodeMenu', { x: -512, y: 288 }),
  spot('nodeInfo', { x: 0, y: -167, width: 1000, height: 226 }),
]);
