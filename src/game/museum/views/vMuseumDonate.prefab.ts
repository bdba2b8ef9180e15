import { area, bubble } from '@/kit/words';
import { deskCell } from '../desk';

const size = { width: 98, height: 98 } as const;

/** The slot below the relic stays visible where a row has no more relics. */
export default area(size, [bubble('slot', [], { width: 92, height: 92, x: 0, y: 0 }), deskCell(size.width, size.height, 62)]);
