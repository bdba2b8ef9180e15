import { figure } from '@/kit/figure';
import { area, bubble, group, icon, picture, spot, text, touchable } from '@/kit/words';

/** A flat of the tower with its opponent, who speaks through the door. */
export default touchable(
  'buttonFloor',
  area({ width: 390, height: 166 }, [
    group('nodeRoom', picture('game/robothall/room'), { x: 0, y: 0 }),
    figure('figureGuard', 0.92, { x: 60, y: -54, right: false }),
    group('nodeDark', picture('game/robothall/roomShut'), { x: 0, y: 0, hidden: true }),
    group('nodeSelect', picture('game/robothall/roomOn'), { x: 0, y: 0, hidden: true }),
    bubble('plate', [text('labelTitle', 'title', { color: 0xffffff })], { x: -146, y: 58, padding: { left: 16, right: 16, top: 6, bottom: 9 } }),
    group('nodeSays', bubble('speech', [text('labelSays', 'note')], { speaker: 'right', padding: { left: 12, right: 12, top: 5, bottom: 6 } }), {
      x: -70,
      y: 14,
    }),
    group('nodeWon', icon('check-mark-button', 30), { x: -92, y: 58, hidden: true }),
    group(
      'nodeGuard',
      bubble('chip', [text('labelLevel', 'note'), spot('nodeProps', { width: 130, height: 26 })], {
        row: true,
        gap: 6,
        padding: { left: 10, right: 8, top: 2, bottom: 3 },
      }),
      { x: -76, y: -62 },
    ),
  ]),
);
