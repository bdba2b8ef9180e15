import { image } from '@/kit/words';
import { farmCell } from '../pieces/farmCell';

export default farmCell(image('spriteSeason', 22, { x: -19, y: 19 }));
