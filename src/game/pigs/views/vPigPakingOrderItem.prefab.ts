import { figure } from '@/kit/figure';
import { area, bubble, color, group, icon, okButton, row, text } from '@/kit/words';

const star = <const N extends string>(field: N) => group(field, icon('star', 20));

export default area({ width: 684, height: 92 }, [
  bubble('card', [], { width: 684, height: 92, x: 0, y: 0 }),
  figure('figurePig', 0.42, { x: -290, y: -30, right: true }),
  text('labelName', 'title', { x: -130, y: 20, width: 190, overflow: 'shrink' }),
  group('nodeStars', row([star('star1'), star('star2'), star('star3'), star('star4')], { gap: 2, width: 190 }), { x: -130, y: -16 }),
  text('labelWants', 'title', { x: 48, y: 14, width: 130, overflow: 'shrink' }),
  text('labelHave', 'note', { x: 48, y: -14, width: 130, overflow: 'shrink' }),
  text('labelPrice', 'number', { x: 160, y: 0, color: color.leafDark }),
  okButton('buttonAccept', '接单', { width: 100, height: 46, x: 276, y: 0 }),
  group('nodeAccepted', row([icon('check-mark-button', 26), text('labelAccepted', 'label', { first: '已接' })], { gap: 6 }), { x: 276, y: 0 }),
]);
