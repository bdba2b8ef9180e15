import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, column, flat, group, image, inset, mainButton, row, say, spot, text } from '@/kit/words';

const value = <const L extends string, const B extends string>(title: string, label: L, field: B, fill: number) =>
  row([say(title, 'note', { width: 40 }), bar(field, { width: 150, height: 13, fill }), text(label, 'number', { width: 50, textAlign: 'right' })], {
    gap: 7,
  });

/** Width of six cells of 40 with gaps of 5. */
const BAG = 6 * 45 - 5;

export default windowDialog({ title: '它的事', width: 900, row: true, gap: 16 }, [
  column(
    [
      text('labelRobotName', 'name'),
      area({ width: 200, height: 210 }, [spot('nodeSpine', { x: 0, y: -96 })]),
      row([say('等级', 'note'), text('labelLevel', 'number')], { gap: 5 }),
      bar('progressBarExp', { width: 180, height: 14, fill: 0x5f9fe8 }),
      text('labelExp', 'note'),
    ],
    { width: 210, gap: 6 },
  ),
  column(
    [
      inset(
        [
          row(
            [
              image('spriteSkillIcon', 44),
              column([text('labelSkillName', 'title', { width: 190 }), text('labelSkillDesc', 'note', { width: 190 })], { gap: 2 }),
            ],
            { gap: 10 },
          ),
        ],
        { width: 280, padding: 12 },
      ),
      value('生命', 'labelHp', 'progressBarHp', 0x4fc07a),
      value('攻击', 'labelPower', 'progressBarPower', 0xe8492f),
      value('闪避', 'labelDodge', 'progressBarDodge', 0x5f9fe8),
      value('速度', 'labelSpeed', 'progressBarSpeed', 0xffc53a),
      say('条满了，就是它练到顶了', 'note'),
    ],
    { width: 290, gap: 13 },
  ),
  column(
    [
      area({ width: BAG + 16, height: BAG + 16 }, [
        flat(0x4d8f9e, { width: BAG + 16, height: BAG + 16, x: 0, y: 0 }),
        group('nodeBagRoot', area({ width: BAG, height: BAG }, [spot('nodeCells', { x: 0, y: 0 })]), { x: 0, y: 0 }),
      ]),
      row([blueButton('buttonProp', '装道具', { width: 136, height: 54 }), mainButton('buttonTrain', '练一场', { width: 136, height: 54 })], {
        gap: 8,
      }),
    ],
    { gap: 14 },
  ),
]);
