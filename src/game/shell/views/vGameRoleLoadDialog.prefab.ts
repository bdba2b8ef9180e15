import { color } from '@/kit/style';
import { column, group, icon, say } from '@/kit/words';

export default column([group('nodeBus', icon('minibus', 84)), say('正在进城……', 'title', { color: color.white })], { gap: 10 });
