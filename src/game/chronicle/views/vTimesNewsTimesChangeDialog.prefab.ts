import { windowDialog } from '@/kit/screens';
import { mainButton, say, text } from '@/kit/words';

export default windowDialog({ title: '新的一卷', width: 460, closable: false, keeper: { who: 'NPCxiaoye', says: '本子用完了，换一本。' } }, [
  text('labelEra', 'heading', { size: 30 }),
  say('时代纪事，从今天起翻新篇。', 'body'),
  mainButton('buttonOk', '翻开', { width: 160 }),
]);
