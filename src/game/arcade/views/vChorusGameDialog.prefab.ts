/*
 * Lays out the singing game: the evening picture, the two singers, the root for the birds, the
 * messages, the counters and the buttons. The names given here become the fields that
 * vChorusGameDialog shows, hides and fills, so renaming one means changing both.
 */
import { figure } from '@/kit/figure';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, card, closeButton, flat, group, mainButton, picture, plainButton, row, say, spot, text } from '@/kit/words';

const shout = (words: string) => say(words, 'heading', { size: 44, color: color.white, outline: { color: color.ink, width: 9 } });

/**
 * The picture and the grey sheet are 1440 wide in an area of 1024, so they reach 208 units past
 * each side. Both titles share one place, because the dialog shows just one of them, depending on
 * its type.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/chorus/evening', { width: 1440, height: 576, x: 0, y: 0 }),
  group('nodeSinger', figure('figureSinger', 0.86, { right: true }), { ...at(130, 548) }),
  spot('nodeRole', { ...at(894, 548) }),
  group('nodeGray', flat(color.ink, { width: 1440, height: 576, opacity: 90 }), { x: 0, y: 0 }),
  spot('nodeNoteRoot', { x: 0, y: 0 }),
  group('nodeShowHowBegin', shout('先听我唱'), { ...at(512, 400) }),
  group('nodeShowHowEnd', shout('记住了吗？'), { ...at(512, 250) }),
  group(
    'nodeCount',
    card(
      [
        say('倒计时：', 'title'),
        text('labelCountDownGame', 'bigNumber', { width: 44, color: color.tomato }),
        say('正确数：', 'title'),
        text('labelCountRight', 'bigNumber', { width: 54, color: color.leafDark }),
      ],
      {
        row: true,
        gap: 6,
        padding: { left: 20, right: 14, top: 8, bottom: 12 },
      },
    ),
    { ...at(512, 500) },
  ),
  group(
    'nodeBtns',
    row(
      [
        plainButton('buttonReShow', '再看一次', { width: 170, height: 58, icon: 'video' }),
        mainButton('buttonBegin', '开始挑战', { width: 190, height: 58 }),
      ],
      { gap: 18 },
    ),
    { ...at(512, 350) },
  ),
  group('nodeTitleStage', sign('跟我唱', { x: 0, y: 0 }), { ...at(160, 36), anchor: 'LL' }),
  group('nodeTitleFree', sign('随便弹弹', { x: 0, y: 0 }), { ...at(160, 36), anchor: 'LL' }),
  closeButton('buttonClose', { ...at(966, 36), anchor: 'LR' }),
]);
