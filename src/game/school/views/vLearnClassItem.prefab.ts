import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, group, text } from '@/kit/words';

const size = { width: 40, height: 40 } as const;

export default area(size, [
  group('nodeLock', bubble('cardOff', [], size), here),
  group('nodeUnlock', bubble('cardDone', [], size), here),
  group('nodeCur', bubble('cardOn', [], size), here),
  text('labelNum', 'number', { color: color.ink, ...here }),
]);
