import { bar } from '@/kit/controls';
import { area, bubble, group, say, text } from '@/kit/words';

/** The progress of a save, in the narrow strip below all dialogs. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodePanel',
    bubble(
      'chip',
      [
        group('nodeFirstTip', say('第一次存档会久一点，请稍等……', 'note', { size: 14 })),
        say('存档中', 'note', { size: 14 }),
        bar('progressBar', { width: 90 }),
        text('labelProgress', 'number', { size: 14, width: 40, first: '0%', textAlign: 'right' }),
      ],
      { row: true, height: 20, gap: 6, padding: { left: 10, right: 8, top: 0, bottom: 0 } },
    ),
    { x: 0, y: -277, anchor: 'LB' },
  ),
]);
