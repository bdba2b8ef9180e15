import { bar } from '@/kit/controls';
import { area, bubble, group, row, say, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group(
    'nodePanel',
    bubble(
      'panelSmall',
      [
        group('nodeFirstTip', say('第一次存档会久一点，请稍等……', 'note')),
        row([say('存档中'), bar('progressBar', { width: 150 }), text('labelProgress', 'number', { width: 48, first: '0%', textAlign: 'right' })]),
      ],
      { padding: 12, gap: 4 },
    ),
    { x: 0, y: -246, anchor: 'LB' },
  ),
]);
