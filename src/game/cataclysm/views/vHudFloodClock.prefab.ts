import { color } from '@/kit/style';
import { area, bubble, column, icon, say, text } from '@/kit/words';

export default area({}, [
  bubble(
    'panelSmall',
    [
      icon('water-wave', 34),
      column([say('水到还有', 'note'), text('labelRest', 'number', { first: '12:00', size: 24, color: color.tomato })], { gap: 0, items: 'center' }),
    ],
    { row: true, gap: 10, width: 160, height: 62, padding: { left: 14, right: 16 }, x: 0, y: 166 },
  ),
]);
