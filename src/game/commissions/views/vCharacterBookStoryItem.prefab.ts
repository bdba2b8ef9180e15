/*
 * Lays out a line of the story list, with an unlocked, a locked and a chosen card in the same
 * place for vCharacterBookStoryItem to switch.
 */
import { area, bubble, group, icon, picture, text, touchable } from '@/kit/words';

/**
 * Shared by the three cards, so that switching moves nothing.
 */
const size = { width: 394, height: 66, x: 0, y: 0 } as const;

export default touchable(
  'nodeTouch',
  area({ width: 394, height: 66 }, [
    group('nodeUnlock', area(size, [bubble('card', [], size), icon('open-book', 34, { x: -160, y: 1 })])),
    group('nodeLock', area(size, [bubble('cardOff', [], size), icon('locked', 32, { x: -160, y: 1 })])),
    group('nodeChoose', area(size, [bubble('cardOn', [], size), icon('open-book', 34, { x: -160, y: 1 })])),
    text('labelTitle', 'title', { width: 290, x: 18, y: 0 }),
    group('nodeRedPoint', picture('2d/ui/kit/badge', { width: 20, height: 20 }), { x: 188, y: 25 }),
  ]),
);
