import { windowDialog } from '@/kit/screens';
import { inset, plainButton, row, spot } from '@/kit/words';

export default windowDialog({ title: '正态分布', width: 700 }, [
  inset([spot('nodeMaskMain', { y: -110, x: 0 })], { width: 640, height: 260 }),
  row([plainButton('buttonDraw', '重画'), plainButton('buttonConsole', '打印用法')]),
]);
