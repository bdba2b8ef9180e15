import { area, bubble, chosen, image, touchable } from '@/kit/words';

export default touchable(
  'buttonPet',
  area({ width: 78, height: 78 }, [
    bubble('card', [], { width: 74, height: 74, x: 0, y: 0 }),
    chosen({ width: 74, height: 74 }),
    image('spritePet', 56, { x: 0, y: 0 }),
  ]),
);
