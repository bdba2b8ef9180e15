import { area, dangerButton, group, okButton, picture, spot } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('game/parking/scene', { width: 1640, height: 672, x: 0, y: 0 }),
  spot('nodeRoot', { width: 1360, height: 576, x: 0, y: 0 }),
  spot('nodeSelf', { x: 0, y: -250 }),
  spot('nodePlayerLeft', { x: -190, y: -90 }),
  spot('nodePlayerRight', { x: 190, y: -90 }),
  spot('nodePlayerCenter', { x: 0, y: 30 }),
  spot('nodeMarks', { width: 1360, height: 576, x: 0, y: 0 }),
  group(
    'nodeBtns',
    area({ width: 620, height: 70 }, [
      okButton('buttonLeft', '劝 架', { width: 176, height: 66, size: 28, x: -220, y: 0, label: 'labelLeftButton' }),
      dangerButton('buttonRight', '拱 火', { width: 176, height: 66, size: 28, x: 220, y: 0, label: 'labelRightButton' }),
    ]),
    { x: 0, y: -222 },
  ),
]);
