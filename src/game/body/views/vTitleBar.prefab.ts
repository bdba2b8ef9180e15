import { area, column, deco, group, pill, row, text, touchable } from '@/kit/words';

const reading = <const N extends 'Gold' | 'Diamond' | 'Energy'>(name: N, which: string) =>
  group(
    `node${name}`,
    row([pill(`labelAmount${name}`, which), touchable(`button${name}`, area({ width: 44, height: 44 }, [deco('plus', { x: 0, y: 0 })]))], { gap: 0 }),
  );

export default group(
  'layoutNode',
  row(
    [
      reading('Gold', 'coin'),
      reading('Diamond', 'gem-stone'),
      column([reading('Energy', 'high-voltage'), text('labelCountDownEnergy', 'note', { hidden: true })], { gap: 0 }),
    ],
    { gap: 15 },
  ),
);
