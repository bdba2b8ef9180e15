import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, inset, mainButton, plainButton, richText, row, say, text } from '@/kit/words';
import { hearts, meadow } from './petParts';

const words = { width: 280 } as const;

export default windowDialog(
  { title: '寄养宠物', width: 860, row: true, gap: 18, keeper: { who: 'NPCxiaoye', says: '谁不跟你走，谁就趴在窗边等。' } },
  [
    list('nodePetList', { width: 172, height: 356, cell: [78, 78], columns: 2, gap: 4 }),
    column(
      [
        meadow('nodePet', 290, 236),
        row([text('labelName', 'name'), row([say('心级:', 'label', { color: color.ink2 }), hearts], { gap: 6 })], { gap: 14 }),
        text('labelDesc', 'note', { width: 290, textAlign: 'center' }),
      ],
      { gap: 10 },
    ),
    column(
      [
        inset([say('本事', 'note'), richText('textSkill', 'label', words), text('labelGene', 'note', words)], {
          width: 310,
          gap: 6,
          padding: 12,
          items: 'start',
        }),
        column([say('更换皮肤:', 'label'), list('nodeSkinList', { width: 314, height: 80, cell: [62, 74], columns: 5, gap: 0 })], {
          gap: 4,
          items: 'start',
        }),
        row(
          [
            plainButton('buttonSwitch', '切 换', { width: 124, height: 54 }),
            mainButton('buttonFollow', '跟 随', { label: 'labelFollow', width: 176, height: 58 }),
          ],
          {
            gap: 12,
          },
        ),
      ],
      { gap: 14 },
    ),
  ],
);
