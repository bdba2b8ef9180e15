/*
 * Lays out the sign above a building site: name, progress bar with percentage, and remaining time,
 * with a round button over the top right corner.
 */
import { area, bubble, group, image, panel, roundButton, row, text } from '@/kit/words';

/**
 * The side padding of 7 leaves 186 of the 200, just the width of labelLeftTime; widening that
 * label means widening the panel.
 */
export default area({ width: 200, height: 88 }, [
  panel(
    [
      group('nodeName', text('labelName', 'title', { width: 172, textAlign: 'center', overflow: 'shrink' })),
      row(
        [
          bubble('track', [image('spriteProgress', { width: 108, height: 12 }, { path: 'game/district/progress' })], {
            width: 112,
            height: 15,
            padding: 0,
          }),
          text('labelProgress', 'number', { width: 48, textAlign: 'right' }),
        ],
        { gap: 6 },
      ),
      text('labelLeftTime', 'note', { width: 186, textAlign: 'center', overflow: 'shrink' }),
    ],
    { width: 200, height: 88, padding: { left: 7, right: 7, top: 8, bottom: 8 }, gap: 3, x: 0, y: 0 },
  ),
  roundButton('buttonAd', 'fast-forward-button', '', { size: 48, kind: 'main', x: 96, y: 40 }),
]);
