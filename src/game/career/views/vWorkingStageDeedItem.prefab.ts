/*
 * Lays out the card of one deed: picture, texts, two conditions and up to three rewards, with its
 * state at the foot.
 */
import { area, bubble, column, group, image, mainButton, okButton, row, say, text } from '@/kit/words';

const size = { width: 264, height: 374, x: 0, y: 0 } as const;
/**
 * Derives three names from one: `nodeReward1` also gives `nodeReward1Icon` and
 * `nodeReward1Amount`, which the card's code looks up by number.
 */
const slot = <const N extends string>(field: N) => group(field, row([image(`${field}Icon`, 30), text(`${field}Amount`, 'number')], { gap: 3 }));
const condition = <const K extends 1 | 2>(k: K) =>
  row([text(`labelUnlockCondition${k}`, 'note'), text(`labelUnlockConditionProgress${k}`, 'note')], { gap: 4, height: 20 });
/**
 * Shared by the three state groups and both buttons, so the card's code must show just one of them
 * at a time.
 */
const foot = { x: 0, y: -150 } as const;

/** A deed, with the photo that it brings. */
export default area(size, [
  bubble('card', [], size),
  group('nodeUnlocked', bubble('cardOn', [], size)),
  column(
    [
      image('spriteIcon', { width: 236, height: 122 }),
      text('labelName', 'name'),
      text('labelContent', 'note', { width: 236, height: 62, textAlign: 'center' }),
      column([condition(1), condition(2)], { gap: 0, height: 42, justify: 'center' }),
      row([slot('nodeReward1'), slot('nodeReward2'), slot('nodeReward3')], { gap: 14, height: 32 }),
    ],
    { gap: 3, width: 264, height: 314, x: 0, y: 28, padding: { top: 10 } },
  ),
  group('nodeLocked', say('还没到时候', 'note'), foot),
  group('nodeExcuting', text('labelTodo', 'label', { width: 236, textAlign: 'center' }), foot),
  group('nodeRewarded', image('spriteStamp', 48, { path: '2d/ui/kit/stamp' }), foot),
  okButton('buttonStart', '开始', { width: 150, ...foot }),
  mainButton('buttonReward', '领取', { width: 150, ...foot }),
]);
