/*
 * Lays out a talent card with a name that shrinks to fit above a description, both centred.
 */
import { card, text } from '@/kit/words';

export default card(
  [
    text('labelName', 'name', { width: 208, textAlign: 'center', overflow: 'shrink' }),
    text('labelDesc', 'body', { width: 200, textAlign: 'center' }),
  ],
  {
    width: 228,
    height: 160,
    gap: 10,
    justify: 'center',
  },
);
