import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, image, mainButton, picture, text } from '@/kit/words';

export default windowDialog({ title: '到手了', width: 400, closable: false }, [
  area({ width: 200, height: 150 }, [turning(picture('game/streams/rays', here)), image('spriteIcon', 104, here)]),
  text('labelName', 'name'),
  text('labelDesc', 'body', { width: 340, textAlign: 'center' }),
  text('labelAmount', 'bigNumber'),
  mainButton('buttonEnsure', '确 定', { width: 190, height: 54 }),
]);
