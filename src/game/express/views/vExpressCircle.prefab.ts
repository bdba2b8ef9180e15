import { area, image, picture } from '@/kit/words';

const ring = <const N extends string>(field: N) => image(field, 48, { x: 0, y: 28, path: `game/express/${field.replace('sprite', 'ring')}` });

/** The ring over a customer's head. It reaches down to the face, so that a touch there counts, too. */
export default area({ width: 76, height: 104 }, [
  picture('game/express/ringBack', { x: 0, y: 28 }),
  ring('sprite1'),
  ring('sprite2'),
  ring('sprite3'),
  image('spriteIcon', 24, { x: 0, y: 28 }),
]);
