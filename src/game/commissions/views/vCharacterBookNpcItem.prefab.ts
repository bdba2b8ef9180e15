import { area, group, icon, image, picture, row, text, touchable } from '@/kit/words';

/** A person in the book, shown as a slightly tilted photograph. */
export default touchable(
  'buttonFace',
  area({ width: 130, height: 126 }, [
    group(
      'nodeRoot',
      area({ width: 120, height: 124 }, [
        picture('game/commissions/photo', { width: 114, height: 118, x: 0, y: 0 }),
        image('spriteIcon', 78, { x: 0, y: 12 }),
        text('labelName', 'label', { width: 64, textAlign: 'left', overflow: 'shrink', x: -16, y: -43 }),
        row([icon('red-heart', 15), text('labelFroviteAmount', 'note')], { gap: 2, x: 36, y: -43 }),
        group('nodeNew', picture('2d/ui/kit/badge', { width: 20, height: 20 }), { x: 52, y: 54 }),
      ]),
      { x: 0, y: 0 },
    ),
  ]),
);
