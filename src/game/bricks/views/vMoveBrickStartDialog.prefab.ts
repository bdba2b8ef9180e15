import { windowDialog } from '@/kit/screens';
import { column, group, icon, image, inset, mainButton, row, say, text } from '@/kit/words';

const state = <const P extends string, const L extends string>(prop: P, label: L, which: string, name: string) =>
  group(prop, row([icon(which, 30), say(name, 'label'), text(label, 'number')], { gap: 6 }));

export default windowDialog({ title: '搬砖工', width: 580, row: true, gap: 20, padding: { left: 24, right: 24, top: 46, bottom: 26 } }, [
  image('spriteRole', { width: 170, height: 196 }),
  column(
    [
      say('将瓦搬运到指定的地方！', 'title'),
      say('无基础工资, 多劳多得', 'body'),
      inset(
        [
          row(
            [
              icon('alarm-clock', 26),
              text('labelCanWorkTime', 'number'),
              say('工作时长:', 'label'),
              text('labelWorkTime', 'number'),
              say('小时', 'label'),
            ],
            { gap: 6 },
          ),
          row([state('spriteProp2', 'labelProp2', 'food', '饥饿'), state('spriteProp3', 'labelProp3', 'health', '健康')], { gap: 22 }),
        ],
        { width: 330, gap: 10, padding: 14 },
      ),
      mainButton('buttonStart', '开始工作', { width: 200, height: 58 }),
    ],
    { gap: 12 },
  ),
]);
