/*
 * Lays out the title screen, with the scenery first and the progress row, tip, age badge and
 * licence after it. The loading scene reaches the bar and labels by the names given here.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, picture, row, text } from '@/kit/words';
import { ageBadge, heroes, titleLogo } from '../titleParts';

/**
 * Places count from the middle: half of 576 is 288, so y -272 puts the licence 16 units from the
 * lower edge.
 */
export default area({ width: 1024, height: 576 }, [
  picture('scene/title/ground', { x: 0, y: 0 }),
  titleLogo,
  heroes({ x: -290, y: -130, anchor: 'LLB' }),
  row(
    [
      bar('progressBar', { width: 420, height: 18, fill: color.sun }),
      text('labelProgress', 'number', { width: 56, color: color.white, outline: { color: color.ink, width: 5 } }),
    ],
    {
      x: 200,
      y: -236,
      gap: 12,
    },
  ),
  text('labelTip', 'label', { x: 190, y: -206, color: color.white, outline: { color: color.ink, width: 5 }, width: 440, textAlign: 'center' }),
  row([ageBadge], { x: 406, y: -186, width: 180, justify: 'end', anchor: 'LRB' }),
  text('labelLicence', 'note', { x: 0, y: -272, width: 900, textAlign: 'center', color: color.white, outline: { color: color.ink, width: 4 } }),
]);
