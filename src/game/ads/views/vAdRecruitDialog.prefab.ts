/*
 * Lays out the recruiting dialog with three answers. The `label` options give the texts of the
 * first two buttons names of their own, so the caller can replace them; the video button keeps its
 * text.
 */
import { windowDialog } from '@/kit/screens';
import { mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog(
  { title: '招聘', keeper: { who: 'TalentMarket', says: '字写大点，人才看得见。' }, width: 540, closable: false, gap: 20 },
  [
    text('labelContent', 'body', { width: 480, textAlign: 'center' }),
    row(
      [
        plainButton('button1', '算了', { width: 140, label: 'label1' }),
        plainButton('button2', '招聘', { width: 160, label: 'label2' }),
        mainButton('buttonAd', '免费招聘', { width: 180, icon: 'video' }),
      ],
      { gap: 12 },
    ),
  ],
);
