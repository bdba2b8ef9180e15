/*
 * Lays out a small window without a close button: a truck beside the text that the dialog's code
 * fills in.
 */
import { windowDialog } from '@/kit/screens';
import { icon, row, text } from '@/kit/words';

export default windowDialog(
  {
    title: '买到了',
    keeper: { who: 'DeliveryPerson', says: '到了我喊你，全楼都听得见。' },
    width: 380,
    closable: false,
    padding: { left: 22, right: 22, top: 44, bottom: 26 },
  },
  [row([icon('delivery-truck', 64), text('labelWhen', 'body', { width: 250 })], { gap: 16 })],
);
