import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, group, image, mainButton, picture, text } from '@/kit/words';

export default windowDialog({ title: '合成', width: 430, closable: false, keeper: { who: 'NPCJiqirenXiaoGuang', says: '哔哔--' }, gap: 8 }, [
  area({ width: 300, height: 170 }, [
    group('nodeLight', turning(picture('game/robotshop/glow', { width: 250, height: 250, ...here })), here),
    group('nodeThing', image('spriteIcon', 120), here),
  ]),
  text('labelName', 'name'),
  text('labelDesc', 'label', { width: 360, textAlign: 'center' }),
  mainButton('buttonSure', '收 下', { width: 190, height: 56 }),
]);
