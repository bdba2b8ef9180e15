import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { mainButton, text } from '@/kit/words';

export default windowDialog({ title: '可以考试了', width: 560, closable: false }, [
  meeting('teacher', { who: 'NPCTeacher', at: 'classroom', says: '' }, { width: 520, height: 220 }, []),
  text('labelTest', 'label'),
  mainButton('buttonSure', '知道了', { width: 180, height: 58 }),
]);
