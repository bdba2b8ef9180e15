/*
 * A small window for the outcome of a mix. It contains the words for success and for failure, and
 * vHairDyeMakeOverDialog leaves just one of them visible above the item.
 */
import { windowDialog } from '@/kit/screens';
import { area, group, image, picture, say, text } from '@/kit/words';

export default windowDialog({ title: '倒出来看看', keeper: { who: 'NPCTony', says: '相信我。' }, width: 420 }, [
  group('nodeSuccess', say('一支新颜色！', 'title', { size: 24 })),
  group('nodeFail', say('……碎了。碎得很有层次。', 'title')),
  area({ width: 200, height: 160 }, [
    group('nodeLight', picture('2d/ui/kit/rays', { width: 170, height: 170 }), { x: 0, y: 0 }),
    image('spriteIcon', 92, { x: 0, y: 0 }),
    text('labelAmount', 'number', { x: 54, y: -44 }),
  ]),
  text('labelName', 'title'),
  text('labelDesc', 'note', { width: 350, textAlign: 'center' }),
]);
