import { area, card, deco, group, icon, image, row, spot, text, touchable } from '@/kit/words';

const step = <const N extends string>(field: N, which: 'minus' | 'plus', x: number) =>
  touchable(field, area({ width: 46, height: 46 }, [deco(which, { x: 0, y: 0 })]), { x, y: -58 });

/** A tool of the store: its effect, its price, and how many the player takes along. */
export default area({ width: 142, height: 170 }, [
  card([], { width: 142, height: 170 }),
  image('spriteIcon', 46, { x: 0, y: 52 }),
  text('labelName', 'title', { x: 0, y: 17, width: 132, textAlign: 'center', overflow: 'shrink' }),
  text('labelDoes', 'note', { x: 0, y: -4, width: 132, textAlign: 'center', overflow: 'shrink' }),
  group('nodePrice', row([icon('toolbox', 18), text('labelPrice', 'number')], { gap: 4 }), { x: 0, y: -25 }),
  step('buttonLeft', 'minus', -46),
  text('labelAmount', 'bigNumber', { x: 0, y: -57 }),
  step('buttonRight', 'plus', 46),
  touchable('buttonAd', area({ width: 44, height: 44 }, [icon('video', 30, { x: 0, y: 0 })]), { x: 50, y: 62 }),
  spot('nodeNoAd'),
]);
