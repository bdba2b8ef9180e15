import { windowDialog } from '@/kit/screens';
import { area, group, image, mainButton, picture, text } from '@/kit/words';

export default windowDialog({ title: '拍到手了', keeper: { who: 'Auctioneer', says: '拿稳。第三次就归地板了。' }, width: 420, closable: false }, [
  area({ width: 300, height: 190 }, [
    group('spriteLight', picture('game/auction/rays', { width: 300, height: 300 }), { x: 0, y: 0 }),
    image('spriteIcon', 150, { x: 0, y: 0 }),
  ]),
  text('labelName', 'name'),
  mainButton('buttonSure', '确 定', { width: 180, height: 58 }),
]);
