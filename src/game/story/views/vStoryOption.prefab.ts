import { color } from '@/kit/style';
import { area, bubble, callSign, group, icon, plainButton, text } from '@/kit/words';

export default area({ width: 344, height: 62 }, [
  plainButton('button', '好', { label: 'labelOption', width: 344, height: 58 }),
  group('adtag', icon('clapper-board', 30), { x: 160, y: 24, hidden: true }),
  group('tanhao', callSign('task'), { x: -156, y: 26, hidden: true }),
  group(
    'waisong',
    bubble('badgeSun', [icon('motor-scooter', 22), text('labelBadge', 'note', { color: color.ink })], {
      row: true,
      height: 26,
      gap: 3,
      padding: { left: 8, right: 9, top: 0, bottom: 0 },
    }),
    { x: -136, y: 25, hidden: true },
  ),
]);
