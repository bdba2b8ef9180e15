/*
 * Lays out one story with its portrait and scrolling text, then the reward, and the OK button at
 * the bottom.
 */
import { scroll } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, image, mainButton, okButton, picture, richText, row, say, text } from '@/kit/words';

/**
 * nodeBg and nodeFishing are two states of the same reward: vCharacterStoryRewardDialog shows the
 * first until it is taken and the second afterwards. The row in nodelayout starts empty and gets
 * one cell for each reward.
 */
export default windowDialog({ title: '风云录添了一页', width: 620, gap: 12 }, [
  row(
    [
      bubble('inset', [image('spriteWho', { width: 138, height: 158 })], { width: 150, height: 170, padding: { top: 12 } }),
      scroll('nodeView', { width: 400, height: 170 }, [text('labelDesc', 'body', { width: 390 })]),
    ],
    { gap: 16, width: 566 },
  ),
  group(
    'nodeBg',
    bubble(
      'inset',
      [
        richText('richTextDemand', 'note', { width: 500 }),
        row([group('nodelayout', row([], { gap: 10, height: 62 })), mainButton('buttonReward', '收下', { width: 130, height: 52 })], { gap: 20 }),
      ],
      {
        width: 540,
        height: 138,
        gap: 10,
        padding: 12,
      },
    ),
  ),
  group('nodeFishing', row([picture('2d/ui/kit/stamp', { width: 40, height: 40 }), say('心意收到了', 'label')], { gap: 8 })),
  area({ width: 180, height: 50 }, [okButton('buttonOk', '好', { width: 170, height: 50, x: 0, y: 0 })]),
]);
