import { windowDialog } from '@/kit/screens';
import { mainButton, picture, row, say } from '@/kit/words';

const keeper = { who: 'Director', says: '别挤，名单不会跑。', face: 'happy' } as const;

export default windowDialog({ title: '影响之星', red: true, keeper, width: 600, gap: 18, padding: { left: 28, right: 28, top: 46, bottom: 22 } }, [
  row(
    [
      picture('icon/trophy', { width: 90, height: 90 }),
      say('十五天到了，评选结束。票已经数完，红纸贴在便民中心门口，墨还没干。去看看你在第几行。', 'body', { width: 400 }),
    ],
    { gap: 20 },
  ),
  mainButton('buttonOk', '去看看', { width: 180 }),
]);
