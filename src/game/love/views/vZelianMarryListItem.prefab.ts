import { area, bubble, group, icon, text } from '@/kit/words';

export default area({ width: 360, height: 50 }, [
  bubble('card', [], { width: 360, height: 50, x: 0, y: 0 }),
  group('nodeDone', icon('check-mark-button', 28), { x: -154, y: 0 }),
  group('nodeOpen', icon('white-heart', 26), { x: -154, y: 0 }),
  text('labelDesc', 'label', { width: 290, textAlign: 'left', x: 20, y: 0 }),
]);
