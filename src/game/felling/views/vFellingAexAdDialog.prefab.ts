import { windowDialog } from '@/kit/screens';
import { bubble, column, image, okButton, plainButton, row, say } from '@/kit/words';

export default windowDialog(
  { title: '手里没斧头了', width: 460, closable: false, gap: 16, keeper: { who: 'NPCWoodSeller', says: '给，我那把。别谢它，谢树。' } },
  [
    row(
      [
        bubble('insetLight', [image('spriteIcon', 72)], { width: 96, height: 96, padding: 12 }),
        column([say('备用斧一把', 'name'), say('砍到它卷刃为止。', 'note')], { gap: 6, items: 'start' }),
      ],
      {
        gap: 16,
      },
    ),
    row([plainButton('button1', '不砍了', { width: 150 }), okButton('button2', '借一把', { width: 190, icon: 'video' })], { gap: 16 }),
  ],
);
