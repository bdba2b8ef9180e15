import { area, bubble, color, group, icon, row, say, text } from '@/kit/words';

/** Time until the dinner begins. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeDinner',
    bubble(
      'plateRed',
      [
        row([icon('pot-of-food', 24), say('长桌宴', 'note', { color: color.white }), text('labelDinner', 'number', { color: color.white })], {
          gap: 6,
        }),
      ],
      {
        height: 36,
        padding: { left: 10, right: 14, top: 2, bottom: 6 },
      },
    ),
    { x: 0, y: 180, anchor: 'LT' },
  ),
]);
