import { windowDialog } from '@/kit/screens';
import { image } from '@/kit/words';

export default windowDialog({ title: '怎么搬砖', width: 792, padding: { left: 20, right: 20, top: 46, bottom: 24 } }, [
  image('spriteExplain', { width: 752, height: 300 }, { path: 'game/bricks/explain' }),
]);
