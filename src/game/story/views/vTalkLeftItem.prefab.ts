import { area, bubble, group, image, text } from '@/kit/words';

export default area({ width: 280 }, [
  image('spriteHead', 38, { x: -118, y: 0 }),
  group('nodeBubble', bubble('insetLight', [text('labelText', 'label', { width: 186 })], { padding: { left: 10, right: 10, top: 8, bottom: 8 } }), {
    x: 10,
    y: 0,
  }),
  image('spritePicture', 170, { x: 0, y: 0, hidden: true }),
]);
