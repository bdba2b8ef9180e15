/*
 * Lays out one small item card: icon, shrinking name and a lock in the corner that stays hidden
 * until the view shows it.
 */
import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

const size = { width: 109, height: 99 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 52, { x: 0, y: 14 }),
  text('labelName', 'note', { width: 100, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
  group('nodeLock', touchable('buttonLock', area({ width: 48, height: 48 }, [icon('locked', 30, { x: 0, y: 0 })])), { x: 30, y: 26, hidden: true }),
]);
