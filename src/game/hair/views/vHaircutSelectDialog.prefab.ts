import { area, group, plainButton, row, say, spot, text } from '@/kit/words';
import { mirror } from '../Reflection';
import { salon } from '../salon';

export default salon([
  group(
    'nodeChoice',
    area({ width: 1024, height: 576 }, [
      spot('nodeHairstyle', { x: 246, y: 34 }),
      plainButton('buttonPrePage', '上一页', { width: 104, height: 48, x: 82, y: -190 }),
      row([say('老师会', 'title'), text('labelHairStyleCount', 'number'), say('种发型', 'title')], { gap: 6, x: 246, y: -190 }),
      plainButton('buttonNextPage', '下一页', { width: 104, height: 48, x: 410, y: -190 }),
    ]),
  ),
  spot('nodeSnips', { x: -318, y: 130 }),
  group('nodeResult', mirror('reflection', 1.7), { x: 246, y: 20, hidden: true }),
]);
