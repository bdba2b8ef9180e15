import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { area, column, deco, group, image, mainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '这是什么', width: 500, gap: 14 }, [
  row(
    [
      area({ width: 124, height: 124 }, [deco('rays', { ...here, width: 150, height: 150 }), image('spriteIcon', 96, here)]),
      column(
        [
          text('labelName', 'name', { width: 300 }),
          text('labelDesc', 'label', { width: 300 }),
          group('nodeAccess', row([say('哪里有', 'note'), text('labelAccess', 'label')], { gap: 8 })),
          row([say('背包里', 'note'), text('labelAmount', 'number')], { gap: 8 }),
        ],
        { gap: 6, items: 'start', width: 304 },
      ),
    ],
    { gap: 18 },
  ),
  mainButton('buttonSure', '知道了', { width: 170, height: 54 }),
]);
