import { windowDialog } from '@/kit/screens';
import { icon, mainButton, row, say } from '@/kit/words';

export default windowDialog({ title: '上安全锁', keeper: { who: 'NPCRepair', says: '（咔嗒）锁上，谁也换不走它。' }, width: 470, gap: 14 }, [
  row([icon('gold-locked', 60), say('锁住的这一格，下次组装不会被换掉。组装一回，用掉一把。', 'body', { width: 320 })], { gap: 16 }),
  mainButton('buttonOk', '锁上', { width: 200, height: 54 }),
]);
