import { here } from '@/kit/here';
import { area, picture, say, touchable } from '@/kit/words';

/** The button with the torch of a `Lamp`, at its resting place. */
export const torch = (place: { x: number; y: number }) =>
  touchable(
    'buttonTorch',
    area({ width: 78, height: 78 }, [picture('game/stonehall/torch', here), say('照一照', 'note', { color: 0xfff6d8, x: 0, y: -40 })]),
    place,
  );
