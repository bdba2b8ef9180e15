import { area, bubble, group, panel, plainButton, spot, text } from '@/kit/words';

const answer = { width: 232, height: 54, y: -44 };

/** A person who speaks at the counter. Both answers look alike, so that neither seems to be the right one. */
export default area({ width: 1024, height: 576 }, [
  spot('nodeSpine', { x: -340, y: -190, anchor: 'LB' }),
  group(
    'nodeTalk',
    area({ width: 920, height: 176 }, [
      panel([], { width: 920, height: 176, x: 0, y: 0 }),
      text('labelDesc', 'story', { width: 620, x: 112, y: 40, textAlign: 'left' }),
      plainButton('button1', '拒 绝', { ...answer, x: 54, label: 'label1' }),
      plainButton('button2', '好 的', { ...answer, x: 306, label: 'label2' }),
    ]),
    { x: 0, y: -184, anchor: 'LB' },
  ),
  group('nodeName', bubble('plate', [text('labelName', 'heading', { size: 24 })], { padding: { left: 26, right: 26, top: 4, bottom: 9 } }), {
    x: -340,
    y: -96,
    anchor: 'LB',
  }),
]);
