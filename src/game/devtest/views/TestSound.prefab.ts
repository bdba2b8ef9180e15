/*
 * Lays out the page for sounds: the list on the left and, in one row below the middle, the
 * labelled sliders for music and effects.
 */
import { slider } from '@/kit/fields';
import { color } from '@/kit/style';
import { area, flat, group, row, say, spot } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group('layoutBg', flat(color.ink, { width: 1248, height: 576 })),
  spot('layoutList', { x: -350, y: 0, width: 300, height: 560 }),
  row(
    [say('Music', 'label', { color: color.white }), slider('sliderMusic'), say('Effect', 'label', { color: color.white }), slider('sliderEffect')],
    {
      x: 150,
      y: -200,
      gap: 14,
    },
  ),
]);
