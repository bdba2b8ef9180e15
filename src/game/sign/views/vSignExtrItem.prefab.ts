/*
 * Lays out a reward card of 128 by 120. The lock, the check mark and the button lie at almost the
 * same place, so the view that fills the card has to switch them by state.
 */
import { here } from '@/kit/here';
import { area, bubble, group, icon, image, okButton, text } from '@/kit/words';

const SIZE = { width: 128, height: 120 } as const;

/** A reward for a certain number of videos. */
export default area(SIZE, [
  bubble('card', [], { ...SIZE, ...here }),
  group('nodeExtra', bubble('cardDone', [], { ...SIZE, ...here }), here),
  image('spriteExtra', 46, { x: 0, y: 32 }),
  text('labelExtra', 'note', { x: 0, y: 0 }),
  group('nodeExtraLock', icon('locked', 24), { x: 0, y: -38 }),
  group('nodeRewardExtra', icon('check-mark-button', 28), { x: 0, y: -38 }),
  okButton('buttonExtra', '领取', { width: 96, height: 44, size: 18, x: 0, y: -35 }),
]);
