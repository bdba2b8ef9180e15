import { color } from '@/kit/style';
import { area, blueButton, bubble, column, group, icon, image, okButton, row, say, text } from '@/kit/words';

const gift = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(`nodeReward${n}`, column([image(`reward${n}`, 30, {}), text(`amount${n}`, 'number', { size: 13 })], { gap: 1 }), {});

export default area({ width: 380, height: 104 }, [
  bubble('card', [], { width: 376, height: 100, x: 0, y: 0 }),
  image('spriteIcon', 54, { x: -148, y: 8 }),
  text('labelName', 'name', { size: 17, width: 100, textAlign: 'left', overflow: 'shrink', x: -62, y: 28 }),
  text('labelHaveAmount', 'number', { size: 17, width: 46, textAlign: 'right', overflow: 'shrink', x: -168, y: -32 }),
  text('labelNeedAmount', 'number', { size: 17, width: 46, textAlign: 'left', overflow: 'shrink', x: -118, y: -32 }),
  area({ x: -62, y: -14 }, [row([gift(1), gift(2), gift(3), gift(4)], { gap: 10, x: 0, y: 0 })]),
  blueButton('buttonToSource', '去地里', { label: 'labelSource', width: 92, height: 50, size: 17, x: 22, y: 0 }),
  okButton('buttonToSubmmit', '提交', { width: 96, height: 50, size: 20, x: 126, y: 0 }),
  group('nodeFinished', bubble('plateRed', [say('已收', 'title', { color: color.white })], { width: 78, height: 38 }), { x: 126, y: 0 }),
  group('nodeLock', row([icon('locked', 26), text('labelLockDesc', 'note', { size: 13, width: 80 })], { gap: 4 }), { x: 122, y: 0 }),
]);
