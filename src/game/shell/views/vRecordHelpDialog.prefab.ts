import { windowDialog } from '@/kit/screens';
import { mainButton, plainButton, row, text } from '@/kit/words';

/** The town's guest book, in which 宋姐 from the hotel tells about problems with the save. */
export default windowDialog(
  {
    title: '登记簿',
    keeper: { who: 'NPCHotel', says: '' },
    width: 560,
    closable: false,
    gap: 24,
    padding: { left: 32, right: 32, top: 50, bottom: 28 },
  },
  [
    text('labelWords', 'body', { width: 496 }),
    row(
      [
        plainButton('buttonOther', '先放着', { height: 54, width: 140, label: 'labelOther' }),
        mainButton('buttonWay', '知道了', { height: 54, width: 240, label: 'labelWay' }),
      ],
      { gap: 16 },
    ),
  ],
);
