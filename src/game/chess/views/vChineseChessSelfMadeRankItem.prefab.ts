import { bubble, color, group, say } from '@/kit/words';
import { boardCell } from './boardCell';

export default boardCell({ width: 216, height: 250 }, [
  group('nodePass', bubble('plateRed', [say('已破', 'title', { color: color.white })], { width: 76, height: 38, padding: { top: 5 } }), {
    x: 58,
    y: 88,
  }),
]);
