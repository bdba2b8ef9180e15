import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { group } from '@/kit/words';
import { farmCell } from '../pieces/farmCell';

export default farmCell(group('nodeBar', bar('progressBar', { width: 50, height: 9, fill: color.white }), { x: 0, y: -27 }));
