import { windowDialog } from '@/kit/screens';
import { area, bubble, leftButton, mainButton, plainButton, price, rightButton, row, say, spot, text } from '@/kit/words';

const PICTURE = { width: 700, height: 296 } as const;

export default windowDialog(
  { title: '看房', width: 860, gap: 10, money: true, keeper: { who: 'NPCEstateAgency', face: 'happy', says: '随便看，每个缺点都是景观。' } },
  [
    text('labelName', 'name'),
    row(
      [
        leftButton('buttonLeft', { width: 48, height: 48 }),
        area(PICTURE, [
          bubble('inset', [], { ...PICTURE, x: 0, y: 0 }),
          spot('nodePicture', { width: 684, height: 280, x: 0, y: 0 }),
          plainButton('buttonChangeFloor', '上楼看看', { width: 130, height: 46, size: 18, label: 'labelFloor', x: 270, y: 114 }),
        ]),
        rightButton('buttonRight', { width: 48, height: 48 }),
      ],
      { gap: 12 },
    ),
    row([say('全款', 'title'), price('labelPrice', { big: true }), mainButton('buttonBuy', '就这套', { width: 190, height: 56 })], { gap: 18 }),
  ],
);
