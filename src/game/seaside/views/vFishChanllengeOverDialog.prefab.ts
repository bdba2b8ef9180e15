/*
 * Lays out the result window of the fishing challenge, with empty texts that the dialog class
 * fills by name. As `closable` is off, `buttonSure` is the way out that this layout offers.
 */
import { windowDialog } from '@/kit/screens';
import { icon, mainButton, row, say, text } from '@/kit/words';

export default windowDialog(
  {
    title: '时间到',
    keeper: { who: 'NPCFishPark', says: '有一条回头看了你一眼。' },
    width: 380,
    closable: false,
    gap: 12,
    padding: { left: 24, right: 24, top: 46, bottom: 26 },
  },
  [
    row([say('一共', 'title'), text('labelScore', 'bigNumber'), say('分', 'title')], { gap: 8 }),
    row([icon('admission-tickets', 40), text('labelTicket', 'bigNumber')], { gap: 8 }),
    text('labelWord', 'label', { width: 310, textAlign: 'center' }),
    mainButton('buttonSure', '收下', { width: 180 }),
  ],
);
