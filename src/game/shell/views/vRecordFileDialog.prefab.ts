import { windowDialog } from '@/kit/screens';
import { blueButton, mainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '存档', keeper: { who: 'NPCHotel', says: '要走？把你那两页带上。' }, width: 480, gap: 14 }, [
  text('labelLives', 'name', { width: 416, textAlign: 'center' }),
  say('日子只记在这个浏览器里，清了它的数据就没了。带走一个文件，换哪儿都能接着过。', 'body', { width: 416 }),
  row([blueButton('buttonReadBack', '读回存档', { width: 190, height: 58 }), mainButton('buttonTake', '存档带走', { width: 190, height: 58 })], {
    gap: 16,
  }),
]);
