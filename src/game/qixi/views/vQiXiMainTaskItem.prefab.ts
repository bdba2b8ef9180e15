import { area, bubble, color, group, icon, image, okButton, plainButton, text } from '@/kit/words';

const size = { width: 356, height: 84 } as const;

export default area(size, [
  bubble('panelSmall', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 58, { x: -140, y: 2 }),
  text('labelTitle', 'name', { size: 20, color: color.plateDark, x: -70, y: 18 }),
  group('nodeHeart', icon('red-heart', 24), { x: -6, y: 18 }),
  text('labelReward', 'number', { color: color.tomatoDark, x: 24, y: 18 }),
  text('labelDesc', 'label', { width: 196, x: -8, y: -12, textAlign: 'left', overflow: 'shrink' }),
  okButton('buttonObtain', '领', { width: 72, height: 48, x: 130, y: 3 }),
  plainButton('buttonOpeen', '去', { width: 72, height: 48, x: 130, y: 3 }),
  group('nodeExecting', icon('running-shoe', 36), { x: 130, y: 3 }),
  group('nodeFishing', icon('check-mark-button', 38), { x: 130, y: 3 }),
]);
