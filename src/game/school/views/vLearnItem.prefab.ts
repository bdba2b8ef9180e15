import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, group, image, okButton, plainButton, say, text } from '@/kit/words';

const line = (y: number) => ({ width: 330, textAlign: 'left', overflow: 'shrink', x: -114, y }) as const;
const short = (y: number) => ({ ...line(y), width: 206, x: -176 }) as const;
/** A text beside a short line. */
const aside = (y: number) => ({ width: 120, textAlign: 'left', overflow: 'shrink', x: -10, y }) as const;
const button = (place: 0 | 1 | 2) => ({ width: 98, height: 44, size: 18, x: 104 + 104 * place, y: -36 }) as const;

export default area({ width: 760, height: 140 }, [
  bubble('card', [], { width: 760, height: 140, x: 0, y: 0 }),
  image('spriteIcon', 62, { x: -330, y: 4 }),
  text('labelName', 'name', { ...line(44), size: 22 }),
  text('labelReward', 'note', line(14)),
  text('labelTimeCost', 'note', short(-12)),
  text('labelTimeOpen', 'note', short(-38)),
  text('labelFee', 'note', aside(-12)),
  text('labelToday', 'note', { ...aside(-38), color: color.tomatoDark }),
  text('labelProgress', 'note', { x: 208, y: 46 }),
  bar('progressBarLesson', { width: 300, height: 14, x: 208, y: 20 }),
  group('nodeFinished', say('考过了！', 'name', { color: color.leafDark }), { x: 208, y: 22 }),
  plainButton('buttonMaterial', '资料30分钟', { ...button(0), label: 'labelMaterial', size: 15 }),
  okButton('buttonClass', '学 习', button(1)),
  okButton('buttonTest', '考试[30]', { ...button(1), label: 'labelTest', numeric: true, size: 16 }),
  plainButton('buttonTakeReward', '领取奖励', button(2)),
  group('nodeTaked', say('已领取奖励', 'note'), { x: 312, y: -36 }),
]);
