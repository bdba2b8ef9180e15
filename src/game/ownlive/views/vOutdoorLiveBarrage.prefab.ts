import { giftLayer } from '@/kit/giftLayer';
import { area, column, group, image, mainButton, plainButton, spot } from '@/kit/words';

const LOOK = { width: 170, height: 40, size: 17 } as const;

/** Lines of the viewers over the street, and the player's possible answers. */
export default area({ width: 1024, height: 576 }, [
  giftLayer('nodeEffect', { x: 0, y: 0 }),
  spot('nodeBarragePa', { x: 0, y: 0 }),
  group(
    'nodeReply',
    column(
      [
        mainButton('buttonOption1', ' ', { ...LOOK, label: 'labelOption1' }),
        plainButton('buttonOption2', ' ', { ...LOOK, label: 'labelOption2' }),
        plainButton('buttonOption3', ' ', { ...LOOK, label: 'labelOption3' }),
      ],
      { gap: 5 },
    ),
    { x: 0, y: 0, hidden: true },
  ),
  image('spriteReaction', 64, { x: 0, y: 0, hidden: true }),
]);
