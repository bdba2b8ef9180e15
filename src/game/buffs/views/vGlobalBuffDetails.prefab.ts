/*
 * Lays out a small panel: the name of a buff and its time in one row, its effect as rich text
 * below.
 */
import { bubble, group, icon, richText, row, text } from '@/kit/words';

export default group(
  'nodeBg',
  bubble(
    'panelSmall',
    [
      row([text('labelName', 'title'), row([icon('hourglass-not-done', 18), text('labelTime', 'note')], { gap: 3 })], { gap: 10 }),
      richText('richTextDesc', 'label', { width: 240 }),
    ],
    {
      gap: 4,
      items: 'start',
      width: 272,
      padding: { left: 16, right: 16, top: 10, bottom: 14 },
    },
  ),
);
