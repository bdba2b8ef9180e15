import { windowDialog } from '@/kit/screens';
import { area, bubble, group, mainButton, picture, price, row, say, text, touchable } from '@/kit/words';

const car = <const B extends string, const L extends string, const S extends string>(button: B, label: L, chosen: S, look: string, name: string) =>
  touchable(
    button,
    area({ width: 236, height: 176 }, [
      bubble('card', [], { width: 236, height: 176, x: 0, y: 0 }),
      group(chosen, bubble('cardOn', [], { width: 236, height: 176 }), { x: 0, y: 0 }),
      picture(`game/didi/${look}`, { x: 0, y: 22 }),
      say(name, 'name', { x: -50, y: -62 }),
      price(label, { x: 56, y: -62 }),
    ]),
  );

export default windowDialog({ title: '小滴租车', money: true, width: 560, keeper: { who: 'CarRentKeeper', says: '挑一台，它们都听得懂话。' } }, [
  row(
    [
      car('buttonRent1', 'labelPrice01', 'nodeSelect1', 'rentTeal', '小青'),
      car('buttonRent2', 'labelPrice02', 'nodeSelect2', 'rentViolet', '紫先生'),
    ],
    { gap: 16 },
  ),
  text('labelDesc', 'body', { width: 480, textAlign: 'center' }),
  row([say('租一趟', 'label'), price('labelPrice', { big: true })], { gap: 10 }),
  mainButton('buttonRent', '拿钥匙', { width: 220, height: 58 }),
]);
