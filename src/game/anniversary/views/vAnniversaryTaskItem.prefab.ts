/*
 * Lays out one task line: icon on the left, title above progress, then the ticket reward and a
 * button. Both buttons occupy the same place, so the view has to show just one of them at a time.
 */
import { area, bubble, icon, image, okButton, plainButton, row, text } from '@/kit/words';

const size = { width: 580, height: 68 } as const;

/** A task of a job, with its progress and the tickets for it. */
export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 46, { x: -252, y: 0 }),
  text('labelTitle', 'title', { width: 280, x: -76, y: 11, overflow: 'shrink', textAlign: 'left' }),
  text('labelProgress', 'note', { width: 280, x: -76, y: -14, textAlign: 'left' }),
  row([icon('ticket-flexed-biceps', 28), text('labelReward', 'number')], { gap: 4, x: 122, y: 0 }),
  okButton('buttonTake', '领取', { width: 98, height: 46, x: 226, y: 0 }),
  plainButton('buttonGo', '前往', { width: 98, height: 46, x: 226, y: 0 }),
]);
