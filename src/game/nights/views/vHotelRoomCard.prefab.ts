/*
 * Lays out one room's card. The booked mark and the button share a place at the bottom: the card's
 * code shows at most one of them, and neither below the booked grade.
 */
import { color } from '@/kit/style';
import { bubble, group, icon, okButton, price, row, say, space, spot, text } from '@/kit/words';
import { slimRestPiece } from '../rest';

export default bubble(
  'card',
  [
    spot('nodeRoom', { width: 160, height: 96 }),
    text('labelName', 'name'),
    text('labelDesc', 'note', { width: 160 }),
    slimRestPiece,
    space(),
    price('labelPrice'),
    group('nodeBooked', row([icon('check-mark-button', 24), say('已订', 'label', { color: color.leafDark })], { gap: 6, height: 46 })),
    okButton('buttonBook', '订房', { width: 140, label: 'labelBook' }),
  ],
  { width: 184, height: 396, gap: 5, padding: 12 },
);
