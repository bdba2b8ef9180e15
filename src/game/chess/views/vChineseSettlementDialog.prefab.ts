/*
 * Lays out the closing account of a sparring job. The keeper's words and the result start empty
 * and are filled by the view, and closable is off.
 */
import { windowDialog } from '@/kit/screens';
import { icon, mainButton, price, row, text } from '@/kit/words';

export default windowDialog({ title: '陪练下完了', width: 420, closable: false, gap: 14, keeper: { who: 'NPCChessCommunicationPart', says: '' } }, [
  row([icon('chess-pawn', 56), text('labelResult', 'body', { width: 270 })], { gap: 14 }),
  row([text('labelFor', 'label'), price('labelReward', { big: true })], { gap: 12 }),
  mainButton('buttonClose', '收下', { width: 180, label: 'labelClose' }),
]);
