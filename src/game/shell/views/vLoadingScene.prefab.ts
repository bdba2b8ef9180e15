import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, picture, row, text, touchable } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('scene/title/ground', { x: 0, y: 0 }),
  picture('scene/title/logo', { x: -330, y: 190, anchor: 'LLT' }),
  picture('scene/title/heroes', { x: -290, y: -130, anchor: 'LLB' }),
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
  touchable('buttonAge', picture('2d/ui/kit/age12'), { x: 470, y: -236, anchor: 'LRB', hidden: true }),
]);
