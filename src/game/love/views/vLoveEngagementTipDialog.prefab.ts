/*
 * Builds a small window that can't be closed by itself, so the player leaves it through one of the
 * two answers.
 */
import { windowDialog } from '@/kit/screens';
import { mainButton, plainButton, richText, row } from '@/kit/words';

export default windowDialog({ title: '一辈子的事', width: 460, gap: 20, closable: false, keeper: { who: 'NPCHotel', says: '站着想，容易腿软。' } }, [
  richText('richTextTip', 'body', { width: 400 }),
  row([plainButton('buttonRefuse', '再等等', { width: 150, height: 56 }), mainButton('buttonGo', '去看看', { width: 190, height: 58 })], { gap: 18 }),
]);
