/*
 * Lays out one touchable cell of the repair list, with four flags stacked on one spot, of which
 * the view script shows one.
 */
import { here } from '@/kit/here';
import { area, bubble, chosen, group, image, picture, text, touchable } from '@/kit/words';

const size = { width: 120, height: 110 } as const;
/**
 * The last character of the field picks the picture: `nodeFlag3` gives `flag3`, which works for
 * single digits only.
 */
const flag = <const N extends string>(field: N) => group(field, picture(`game/antiques/flag${field.at(-1)}`), { x: -30, y: 40, hidden: true });

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    chosen(size),
    image('spriteIcon', 58, { x: 0, y: 10 }),
    text('labelName', 'note', { x: 0, y: -32, width: 108, textAlign: 'center', overflow: 'shrink' }),
    text('labelPercent', 'number', { x: 36, y: 38 }),
    flag('nodeFlag1'),
    flag('nodeFlag2'),
    flag('nodeFlag3'),
    flag('nodeFlag4'),
  ]),
);
