import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, pill, plainButton, row, spot, text } from '@/kit/words';

export default windowDialog({ title: '上课去', keeper: { who: 'NPCTeacher', says: '坐前排，粉笔灰香。' }, width: 460, closable: false, gap: 12 }, [
  row(
    [
      image('spriteIcon', 60),
      text('labelName', 'name', { width: 212, textAlign: 'left', overflow: 'shrink' }),
      pill('labelCurMoney', 'coin', { width: 128 }),
    ],
    {
      gap: 10,
    },
  ),
  text('labelLesson', 'label'),
  area({ width: 400, height: 52 }, [bar('progressBarClass', { width: 330, height: 12, x: 0, y: 0 }), spot('nodeLayout', { x: 0, y: 0 })]),
  text('labelAdDesc', 'label'),
  row(
    [
      plainButton('buttonBack', '返 回', { width: 120, height: 58 }),
      mainButton('buttonStart', '开始学习[20]', { width: 230, height: 58, label: 'labelMoney', size: 22, numeric: true }),
      mainButton('buttonAd', '照样上课[20]', { width: 230, height: 58, label: 'labelAdMoney', size: 22, numeric: true }),
    ],
    { gap: 14 },
  ),
]);
