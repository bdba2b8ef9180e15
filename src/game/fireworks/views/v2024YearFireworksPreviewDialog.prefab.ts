import { type Piece, piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { area, group, picture, spot } from '@/kit/words';

const VIEW = { width: 840, height: 380 } as const;
/** The picture of the title screen, as high as the preview. */
const GROUND = { width: 950, height: 380, x: 0, y: 0 } as const;

/** Cuts off what reaches beyond the preview. */
const window = <B>(inner: Piece<B>): Piece<B> =>
  piece(() => {
    const node = inner.build();
    node.clip = node.localBounds;
    return node;
  });

/** Previews the title screen by night: plain, and with the town's fireworks over it. */
export default windowDialog({ title: '标题背景', red: true, width: VIEW.width + 36 }, [
  window(
    area(VIEW, [
      group(
        'nodeBg1',
        area(VIEW, [picture('scene/title/groundNight', GROUND), picture('scene/title/logo', { width: 210, height: 105, x: -270, y: 120 })]),
        {
          x: 0,
          y: 0,
        },
      ),
      group(
        'nodeBg2',
        area(VIEW, [
          picture('scene/title/groundNight', GROUND),
          spot('nodePEmit', { x: -40, y: -150 }),
          spot('nodePBoom1', { x: -70, y: 70 }),
          spot('nodePBoom2', { x: 130, y: 92 }),
          spot('nodePBoom3', { x: 320, y: 66 }),
          group('nodeBg2Logo', picture('scene/title/logo', { width: 210, height: 105 }), { x: -270, y: 110 }),
          spot('nodeSpine', { x: 40, y: -172 }),
        ]),
        { x: 0, y: 0 },
      ),
    ]),
  ),
]);
