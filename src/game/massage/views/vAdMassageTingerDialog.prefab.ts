/*
 * Offers a choice between paying and being treated: two buttons under one line, in a window whose
 * keeper is NPCTingEr.
 */
import { windowDialog } from '@/kit/screens';
import { okButton, plainButton, row, say } from '@/kit/words';

export default windowDialog({ title: '婷儿的时间', width: 460, gap: 18, keeper: { who: 'NPCTingEr', says: '今天花店关门早，我有空。' } }, [
  say('这一趟她请你，不花钱。', 'body'),
  row([plainButton('button1', '付钱', { width: 150 }), okButton('button2', '让她请', { width: 190, icon: 'video' })], { gap: 16 }),
]);
