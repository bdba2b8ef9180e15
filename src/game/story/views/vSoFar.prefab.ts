import { color } from '@/kit/style';
import { bubble, say, text } from '@/kit/words';

const words = { color: color.white, width: 450, textAlign: 'center' } as const;
const line = { ...words, overflow: 'shrink' } as const;
/** A long reason breaks into a second line. */
const reason = { ...words, size: 15, evenly: true } as const;

/** The summary lies at the bottom of the screen, between the joystick and the buttons. */
export default bubble(
  'toast',
  [
    text('labelWho', 'title', line),
    text('labelLast', 'title', line),
    text('labelLiving', 'title', line),
    text('labelNext', 'title', { ...line, color: color.sun }),
    text('labelOwed', 'title', line),
    text('labelWhy', 'note', reason),
    text('labelGrace', 'note', reason),
    say('点一下收起', 'note', { color: color.white, size: 13 }),
  ],
  {
    gap: 4,
    padding: { left: 20, right: 20, top: 12, bottom: 14 },
  },
);
