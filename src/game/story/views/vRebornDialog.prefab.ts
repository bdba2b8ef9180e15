import { windowDialog } from '@/kit/screens';
import { icon, mainButton, say, text } from '@/kit/words';

export default windowDialog({ title: '再来一次?', keeper: { who: 'role', says: '……我还搬得动。', face: 'tired' }, width: 500, gap: 14 }, [
  icon('mending-heart', 72),
  text('labelTime', 'bigNumber', { first: '5' }),
  say('有人拉你一把。拍拍土，站起来接着干。', 'body'),
  mainButton('buttonSure', '站起来', { width: 170, icon: 'clapper-board' }),
]);
