import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, mainButton, plainButton, price, richText, row } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '找了十位', money: true, width: 640, gap: 10, padding: { left: 24, right: 24, top: 50, bottom: 26 } }, [
    list('nodeList', { width: 556, height: 254, cell: [100, 122], columns: 5, gap: 8, padding: 3 }),
    richText('richTextTip', 'label', { width: 460 }),
    row(
      [
        plainButton('buttonOk', '知道了', { width: 130, height: 56 }),
        mainButton('buttonAgain', '再找十位', { width: 186, height: 56 }),
        price('labelPrice'),
      ],
      { gap: 14 },
    ),
  ]),
]);
