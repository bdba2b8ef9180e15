import { color } from '@/kit/style';
import { area, group, say } from '@/kit/words';

export default area({}, [
  group('node4399', say('4399', 'number', { size: 20, color: color.white, outline: { width: 3, color: color.ink } }), { x: -180, y: -268 }),
]);
