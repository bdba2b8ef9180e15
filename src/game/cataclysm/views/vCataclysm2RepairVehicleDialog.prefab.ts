import { windowDialog } from '@/kit/screens';
import { area, bubble, group, icon, image, mainButton, row, text } from '@/kit/words';

const cost = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodeCost${n}`,
    area({ width: 84, height: 84 }, [
      bubble('slot', [], { width: 80, height: 80, x: 0, y: 0 }),
      image(`cost${n}`, 44, { x: 0, y: 8 }),
      text(`amount${n}`, 'number', { size: 15, x: 0, y: -28 }),
    ]),
    {},
  );

export default windowDialog({ title: '修车', width: 480, height: 410, gap: 14 }, [
  area({ width: 300, height: 120 }, [
    image('spriteVehicle', 110, { x: 0, y: 0 }),
    icon('droplet', 30, { x: 56, y: 34 }),
    icon('wrench', 44, { x: 74, y: -30 }),
  ]),
  text('labelState', 'note', { width: 400, textAlign: 'center' }),
  row([cost(1), cost(2), cost(3)], { gap: 12 }),
  mainButton('buttonRepair', '修好它', { width: 200, height: 60 }),
]);
