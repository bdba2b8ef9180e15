import { area, bubble, group, image, touchable } from '@/kit/words';

export default touchable(
  'buttonPet',
  area({ width: 78, height: 78 }, [
    bubble('card', [], { width: 74, height: 74, x: 0, y: 0 }),
    group('nodeSelect', bubble('cardOn', [], { width: 74, height: 74 }), { x: 0, y: 0, hidden: true }),
    image('spritePet', 56, { x: 0, y: 0 }),
  ]),
);
