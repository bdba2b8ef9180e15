/*
 * Lays out the prize machine on the left and the panel of its two pools on the right. The capsules
 * aren't part of the layout: nodeBallBox, placed between the machine and its glass, and
 * nodeBallReward below them are empty spots that the dialog fills. nodeUpOne and nodeUpTen share a
 * row and are shown in turn, depending on the chosen pool. nodeRewardDesc stays hidden until a
 * featured prop is tapped.
 */
import { sign } from '@/kit/screens';
import {
  area,
  blueButton,
  bubble,
  closeButton,
  column,
  group,
  image,
  inset,
  mainButton,
  panel,
  picture,
  roundButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

/**
 * A tab holds its chosen and its unchosen look in the same place, named after the button with On
 * and Off added. buttonSimple thus gives buttonSimpleOn and buttonSimpleOff, and the dialog has to
 * switch the two against each other, or both would show at once.
 */
const tab = <const N extends 'buttonSimple' | 'buttonSpecial'>(field: N, words: string) =>
  touchable(
    field,
    area({ width: 150, height: 52 }, [
      group(`${field}On` as const, bubble('tabOn', [say(words, 'title', { color: 0xffffff })], { width: 146, height: 50 }), { x: 0, y: 0 }),
      group(`${field}Off` as const, bubble('tab', [say(words, 'title')], { width: 146, height: 46 }), { x: 0, y: 0 }),
    ]),
  );
/**
 * Makes one of the three tappable slots for featured props. The number becomes part of both field
 * names and is one more than the index in the pool's upItems: buttonUp1 and spriteUp1 belong to
 * index 0. The literal type of n keeps the names exact for the dialog.
 */
const up = <const N extends 1 | 2 | 3>(n: N) =>
  touchable(
    `buttonUp${n}` as const,
    area({ width: 74, height: 74 }, [
      bubble('slotOn', [], { width: 74, height: 74, x: 0, y: 0 }),
      image(`spriteUp${n}` as const, 52, { x: 0, y: 0 }),
    ]),
  );

/** The prize machine: an old washing machine full of capsules. */
export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/yard', { x: 0, y: 0 }),
  picture('game/robothall/machine', { x: -230, y: -14 }),
  spot('nodeBallBox', { x: -230, y: -2 }),
  picture('game/robothall/glass', { x: -230, y: -4 }),
  spot('nodeBallReward', { x: -230, y: -208 }),
  group('nodeTop1', bubble('pill', [row([image('spriteTop1', 30), text('labelItem1', 'number')], { gap: 6 })], { width: 130, height: 36 }), {
    x: 350,
    y: 250,
  }),
  group(
    'nodePool',
    panel(
      [
        row([tab('buttonSimple', '随便扭'), tab('buttonSpecial', '认真扭')], { gap: 8 }),
        text('labelDesc1', 'name'),
        text('labelDesc', 'note'),
        row([group('nodeUpOne', say('这会儿多', 'note')), group('nodeUpTen', say('这会儿更多', 'note')), up(1), up(2), up(3)], { gap: 10 }),
        group('nodeRewardDesc', inset([text('labelRewardDesc', 'label', { width: 330 })], { width: 360, padding: 10 }), { hidden: true }),
        group('node10Replace', bubble('badgeSun', [say('十连必有好货', 'note')], { padding: { left: 14, right: 14, top: 4, bottom: 5 } })),
        row(
          [
            column(
              [
                mainButton('buttonOne', '扭一下', { width: 172, height: 62 }),
                row([image('spriteBtnOne', 24), text('labelBtnOne', 'number')], { gap: 4 }),
              ],
              { gap: 4 },
            ),
            column(
              [
                mainButton('buttonTen', '扭十下', { width: 172, height: 62 }),
                row([image('spriteBtnTen', 24), text('labelBtnTen', 'number')], { gap: 4 }),
              ],
              { gap: 4 },
            ),
          ],
          { gap: 12 },
        ),
        row(
          [
            blueButton('buttonRatio', '换货时间', { width: 116, height: 46, size: 17 }),
            blueButton('buttonRewardDetail', '里面有啥', { width: 116, height: 46, size: 17 }),
            column([text('labelRefreshGap', 'note'), say('关了游戏，它也在走', 'note')], { gap: 0 }),
          ],
          { gap: 8 },
        ),
      ],
      { width: 412, gap: 9, padding: { left: 18, right: 18, top: 18, bottom: 18 } },
    ),
    { x: 252, y: -24 },
  ),
  roundButton('buttonPropBag', 'backpack', '装道具', { size: 76, x: -456, y: -230 }),
  sign('扭蛋机', { x: -400, y: 250, anchor: 'LLT' }),
  closeButton('buttonClose', { x: 478, y: 250, anchor: 'LRT' }),
]);
