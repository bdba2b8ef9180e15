import { area } from '@/kit/words';
import { hudParts } from '../site/hudParts';

export default area({ width: 1024, height: 576 }, hudParts('game/bricks/ground'));
