/*
 * One cell in the list of recipes. `chosen` supplies the highlight that vHairDyeRecipeItem
 * switches as `nodeSelect`, and the long names shrink to fit the width.
 */
import { area, bubble, chosen, group, icon, image, text, touchable } from '@/kit/words';

const size = { width: 124, height: 112 } as const;

export default touchable(
  'buttonItem',
  area({ width: 130, height: 118 }, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 54, { x: 0, y: 14 }),
    group('nodeLock', icon('locked', 26), { x: 42, y: 34 }),
    text('labelAmount', 'number', { size: 15, x: 40, y: -10 }),
    text('labelName', 'label', { width: 116, textAlign: 'center', overflow: 'shrink', x: 0, y: -36 }),
  ]),
);
