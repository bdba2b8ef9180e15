import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, image, mainButton, picture, row, text } from '@/kit/words';

export default windowDialog({ title: '猫给你的', width: 420, closable: false, gap: 8, padding: { left: 24, right: 24, top: 40, bottom: 26 } }, [
  area({ width: 360, height: 210 }, [
    turning(image('spriteLight', 190, { x: -20, y: 26, path: '2d/ui/kit/rays' })),
    picture('game/pets/openBox', { x: -20, y: -6 }),
    image('spriteIcon', 92, { x: -20, y: 46 }),
    figure('figureCat', 0.9, { x: 118, y: -96 }),
  ]),
  row([text('labelName', 'name'), text('labelAmount', 'bigNumber')], { gap: 10 }),
  text('labelDesc', 'label', { width: 350, textAlign: 'center', first: '它看着别处，好像跟它没关系。' }),
  mainButton('buttonSure', '收下', { width: 180 }),
]);
