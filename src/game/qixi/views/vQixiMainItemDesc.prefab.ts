import { bubble, column, image, richText, row, text } from '@/kit/words';

/** The description of an item, shown beside it. */
export default bubble(
  'toast',
  [
    row([image('spriteIcon', 44), text('labelName', 'title', { color: 0xffffff })], { gap: 10 }),
    column([richText('richTextDesc', 'note', { width: 236 }), richText('richTextAccess', 'note', { width: 236 })], { gap: 4, items: 'start' }),
  ],
  { width: 272, gap: 6, padding: { left: 18, right: 18, top: 12, bottom: 16 } },
);
