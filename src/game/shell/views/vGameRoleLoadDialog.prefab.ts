import { color } from '@/kit/style';
import { column, group, picture, say } from '@/kit/words';

export default column([group('nodeBus', picture('scene/ride/van', { width: 125, height: 88 })), say('正在进城……', 'title', { color: color.white })], {
  gap: 10,
});
