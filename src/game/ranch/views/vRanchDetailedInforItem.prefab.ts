import { bar } from '@/kit/controls';
import { area, bubble, card, color, column, group, icon, image, row, say, text, touchable } from '@/kit/words';

const size = { width: 420, height: 92 };
const mark = <const N extends string>(field: N, which: string) => group(field, icon(which, 40), { x: 176, y: 2, hidden: true });

/** A line of the register. */
export default touchable(
  'buttonItem',
  area(size, [
    card([], { ...size, x: 0, y: 0 }),
    group('nodeTouch', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 70, { x: -164, y: 0 }),
    column([row([text('labelName', 'title', { width: 130, overflow: 'shrink' }), text('labelState', 'note', { width: 60 })], { gap: 8 })], {
      x: -14,
      y: 24,
      width: 220,
      items: 'start',
    }),
    group('nodeNoDie', column([bar('barFull', { width: 200, fill: color.food }), bar('barFell', { width: 200, fill: color.mood })], { gap: 5 }), {
      x: -22,
      y: -17,
    }),
    group('nodeDie', row([icon('headstone', 26), say('在', 'note'), text('labelDiePlace', 'label')], { gap: 6 }), { x: -40, y: -17, hidden: true }),
    group('nodeExperimentCattle', icon('test-tube', 24), { x: -134, y: -28, hidden: true }),
    group('nodeExperimentSheep', icon('petri-dish', 24), { x: -134, y: -28, hidden: true }),
    mark('nodeFell', 'raised-hand'),
    mark('nodeMike', 'glass-of-milk'),
    mark('nodeMool', 'scissors'),
  ]),
);
