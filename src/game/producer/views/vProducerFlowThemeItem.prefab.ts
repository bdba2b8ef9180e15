/*
 * Makes a whole theme card one touch target, `buttonItem`. The selected frame `nodeSelect` has the
 * same size and place as the plain card, so switching it on doesn't shift the content.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { area, bubble, group, image, text, touchable } from '@/kit/words';

const size = { width: 200, height: 172 } as const;

/** A theme: its icon, name and hero. */
export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    group('nodeSelect', bubble('cardOn', [], size), here),
    figure('figureHero', 0.52, { x: 26, y: -22, right: true }),
    image('spriteIcon', 52, { x: -62, y: 46 }),
    text('labelName', 'name', { x: 0, y: -56 }),
  ]),
);
