import { amountPicker } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, image, mainButton, plainButton, richText, row, text, touchable } from '@/kit/words';

const WIDTH = 440;
/** Size of the progress bar. */
const BAR = { width: 404, height: 14 } as const;

export default windowDialog({ title: '加速建筑', width: WIDTH + 56, gap: 12, keeper: { who: 'NPCBrickWorker1', says: '急什么，茶还烫着呢。' } }, [
  row(
    [
      touchable('buttonAccess', row([icon('rocket', 40), text('labelHaveAmount', 'bigNumber')], { gap: 8, height: 46 })),
      text('labelTime', 'label', { width: 270, textAlign: 'right' }),
    ],
    { width: WIDTH, spread: true },
  ),
  group(
    'nodeAccess',
    bubble('inset', [richText('richTextItemDesc', 'note', { width: WIDTH - 32 }), richText('richTextItemAccess', 'note', { width: WIDTH - 32 })], {
      gap: 3,
      items: 'start',
      padding: 12,
      width: WIDTH,
    }),
    { hidden: true },
  ),
  bubble(
    'track',
    [
      area(BAR, [
        image('spriteCur', BAR, { path: '2d/ui/_common/singleColor', x: 0, y: 0 }),
        image('spriteAdd', BAR, { path: '2d/ui/_common/singleColor', x: 0, y: 0 }),
      ]),
    ],
    { width: BAR.width + 12, height: BAR.height + 10, padding: 5 },
  ),
  column([amountPicker('picker', { width: 420 }), row([text('labelMin', 'note'), text('labelMax', 'note')], { width: 200, spread: true })], {
    gap: 0,
  }),
  richText('richTextDesc', 'body', { width: WIDTH }),
  row([plainButton('buttonCancel', '取 消', { width: 150, height: 52 }), mainButton('buttonUse', '使 用', { width: 190, height: 56, size: 24 })], {
    gap: 18,
  }),
]);
