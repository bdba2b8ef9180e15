import { placeBehind } from '@/kit/people';
import { piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, mainButton, price, row, text, touchable } from '@/kit/words';
import { restPiece } from '../rest';

const room = <const B extends string, const P extends string, const S extends string>(button: B, label: P, frame: S, scene: string, name: string) =>
  touchable(
    button,
    area({ width: 210, height: 190 }, [
      group(frame, bubble('cardOn', [], { width: 210, height: 190 }), { x: 0, y: 0 }),
      piece<{}>(() => placeBehind(scene, 186, 100).setPosition(0, 34)),
      text('labelUnused', 'title', { first: name, x: -50, y: -52 }),
      price(label, { x: 52, y: -52 }),
    ]),
  );

export default windowDialog({ title: '出租屋', keeper: { who: 'NPCHotel', says: '真要搬？枕头你带走。' }, money: true, width: 720, gap: 14 }, [
  text('labelOwn', 'title'),
  row([
    room('buttonRent1', 'labelPrice01', 'select1', 'roomPoorDay', '毛坯房'),
    room('buttonRent2', 'labelPrice02', 'select2', 'roomDay', '温馨房'),
    room('buttonRent3', 'labelPrice03', 'select3', 'roomGoodDay', '豪华房'),
  ]),
  text('labelDesc', 'body', { width: 640, textAlign: 'center' }),
  restPiece,
  row([price('labelPrice', { big: true }), text('labelTerm', 'label'), mainButton('buttonRent', '租一个月', { width: 180 })], {
    gap: 24,
  }),
]);
