/*
 * Lays out the result of the craft: a heading, the item with its amount and stars, and a button.
 * The three headings lie on the same spot and all start visible, so the class must switch off two
 * of them.
 */
import { here } from '@/kit/here';
import { area, column, deco, group, icon, image, mainButton, say, text } from '@/kit/words';

/**
 * The heading is wrapped in a named group because its text is fixed and only its visibility
 * changes.
 */
const result = <const F extends string>(field: F, says: string) => group(field, say(says, 'heading', { size: 34 }), here);

export default column(
  [
    area({ width: 360, height: 50 }, [result('nodeResult1', '碎了……'), result('nodeResult2', '加工成功！'), result('nodeResult3', '大成功！')]),
    area({ width: 300, height: 230 }, [
      group('spriteLight', deco('rays', { width: 280, height: 280 }), here),
      image('spriteIcon', 130, here),
      text('labelAmount', 'bigNumber', { color: 0xffffff, x: 84, y: -60 }),
      group(
        'nodeStar',
        area({ width: 300, height: 230 }, [
          icon('sparkles', 44, { x: -110, y: 70 }),
          icon('sparkles', 34, { x: 112, y: 50 }),
          icon('sparkles', 38, { x: -84, y: -74 }),
        ]),
        here,
      ),
    ]),
    mainButton('buttonOk', '收好', { width: 170, height: 56 }),
  ],
  { gap: 12 },
);
