import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { inset, mainButton } from '@/kit/words';

export default windowDialog({ title: '挑一张', width: 480, gap: 14, keeper: { who: 'Photographer', says: '挑自己像自己的那张。' } }, [
  inset([list('nodeListPic', { width: 410, height: 206, cell: [90, 90], columns: 4, gap: 10, padding: 6 })], { padding: 10 }),
  mainButton('buttonChange', '换上', { width: 200, height: 54 }),
]);
