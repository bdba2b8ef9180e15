/*
 * Lays out a neighbour's face and name on a card that is a button as a whole.
 */
import { area, bubble, group, image, text, touchable } from '@/kit/words';

/**
 * Shared by both cards, so the chosen one lies exactly over the plain one.
 */
const size = { width: 114, height: 114, x: 0, y: 0 } as const;

export default touchable(
  'buttonHead',
  area({ width: 114, height: 114 }, [
    bubble('card', [], size),
    group('nodeChoose', bubble('cardOn', [], size)),
    image('spriteHeadIcon', 78, { x: 0, y: 10 }),
    text('labelName', 'label', { width: 104, textAlign: 'center', overflow: 'shrink', x: 0, y: -42 }),
  ]),
);
