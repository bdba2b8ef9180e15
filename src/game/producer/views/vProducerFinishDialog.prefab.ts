import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { mainButton, text } from '@/kit/words';

export default windowDialog({ title: '最后一晚', width: 600, closable: false, gap: 14 }, [
  meeting('boss', { who: 'GameBoss', at: 'office', says: '', face: 'happy' }, { width: 560, height: 190 }, []),
  text('labelDesc', 'body', { width: 540, textAlign: 'center' }),
  mainButton('buttonSure', '看看结果', { width: 200, height: 56 }),
]);
