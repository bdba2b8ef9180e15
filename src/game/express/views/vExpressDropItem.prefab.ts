import { area, deco, group, image } from '@/kit/words';

export default area({ width: 60, height: 60 }, [
  image('spriteIcon', 34, { x: 0, y: 14 }),
  group('nodeToucHNode', area({ width: 64, height: 64 }, [deco('speechTail', { x: 0, y: 44 })]), { x: 0, y: 14, hidden: true }),
]);
