/*
 * Lays out the check of an identity card: a speech bubble and a spot for the figure on the left,
 * the card with its details on the right, and two buttons below it for arresting or letting pass.
 */
import { piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { area, color, dangerButton, group, image, okButton, picture, say, spot, text } from '@/kit/words';

/**
 * Sizes both the card's area and its picture, so everything on the card is placed from the card's
 * centre.
 */
const CARD = { width: 462, height: 302 } as const;
const heading = (says: string, x: number, y: number) => say(says, 'name', { size: 16, color: color.ink2, x, y });
/**
 * Each text is placed by its centre, so x must grow with the width to keep a common left edge: 200
 * wide at 96 and 66 wide at 29 both start at -4.
 */
const left = { textAlign: 'left', overflow: 'shrink' } as const;

/**
 * The lens and stamp come last on the card so that they are drawn over its texts. Only the second
 * button names its label, which lets code change its wording.
 */
export default area({ width: 1024, height: 576 }, [
  spot('nodeSpine', { x: -190, y: -268 }),
  group(
    'nodePaopao',
    piece<{}>(() => speech(say('看吧，看仔细点。', 'title'))),
    { x: -190, y: 130 },
  ),
  group(
    'nodeCard',
    area(CARD, [
      picture('game/guard/card', { ...CARD, x: 0, y: 0 }),
      image('spriteIdCard', { width: 124, height: 150 }, { x: -141, y: -6 }),
      heading('姓名', -34, 53),
      heading('年龄', -34, 13),
      heading('婚姻', 100, 13),
      heading('职业', -34, -27),
      heading('备注', -34, -67),
      text('labelName', 'title', { ...left, width: 200, x: 96, y: 52, first: '陶桂兰' }),
      text('labelAge', 'title', { ...left, width: 66, x: 29, y: 12, first: '62' }),
      text('labelMarriage', 'title', { ...left, width: 72, x: 166, y: 12, first: '已婚' }),
      text('labelJob', 'title', { ...left, width: 200, x: 96, y: -28, first: '住户' }),
      text('labelDesc', 'title', { ...left, width: 200, x: 96, y: -68, first: '样张，请勿使用' }),
      group('nodeMagnifier', picture('game/guard/lens', { width: 72, height: 72 }), { x: 90, y: -112 }),
      group('nodeArrest', picture('game/guard/stamp', { width: 236, height: 104 }), { x: 60, y: -40 }),
    ]),
    { x: 232, y: 52 },
  ),
  group(
    'nodeBtns',
    area({ width: 400, height: 70 }, [
      dangerButton('button1', '抓起来', { width: 176, height: 68, size: 28, x: -100, y: 0 }),
      okButton('button2', '放 行', { width: 176, height: 68, size: 28, x: 100, y: 0, label: 'labelBtn2' }),
    ]),
    { x: 232, y: -170 },
  ),
]);
