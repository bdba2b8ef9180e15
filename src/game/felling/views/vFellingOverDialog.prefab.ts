import { standing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, image, inset, mainButton, plainButton, row, text } from '@/kit/words';

const line = <const F extends string>(which: string, field: F) =>
  row([image(`sprite${field}`, 44, { path: `icon/${which}` }), text(field, 'name')], { width: 250, gap: 14 });

export default windowDialog(
  { title: '下山', width: 600, closable: false, row: true, gap: 20, padding: { left: 24, right: 24, top: 46, bottom: 26 } },
  [
    area({ width: 190, height: 250 }, [standing('keeper', { who: 'role', says: '腰！', face: 'tired' }, { width: 170, x: 0, y: -30 })]),
    column(
      [
        inset([line('wood', 'labelWood1'), line('gold-wood', 'labelWood2'), text('labelRemark', 'body', { width: 270 })], {
          width: 310,
          gap: 10,
          padding: 16,
        }),
        text('labelWorth', 'note'),
        row([plainButton('buttonSure', '捶捶腰', { width: 140, height: 56 }), mainButton('buttonSell', '去木材场', { width: 158, height: 56 })], {
          gap: 12,
        }),
      ],
      { gap: 12 },
    ),
  ],
);
