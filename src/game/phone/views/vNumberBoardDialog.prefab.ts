/*
 * Lays out the number pad: the amount on top, twelve keys in three columns, then the buttons for
 * the maximum and for confirming.
 */
import { windowDialog } from '@/kit/screens';
import { grid, inset, mainButton, plainButton, row, text } from '@/kit/words';

/**
 * Shared by the digits and the dot. The clear key repeats only the width and height, because its
 * label is a word.
 */
const key = { width: 84, height: 54, size: 26, numeric: true } as const;

/**
 * `vNumberBoardDialog` finds the digits as `buttonNum0` to `buttonNum9`, so these names must stay.
 * The label starts with 0, like `inputStr`.
 */
export default windowDialog({ title: '输入数量', width: 400, gap: 10 }, [
  inset([text('labelNum', 'bigNumber', { first: '0', width: 320, textAlign: 'center', overflow: 'shrink' })], { width: 356, padding: 10 }),
  row(
    [
      grid(
        [
          plainButton('buttonNum1', '1', key),
          plainButton('buttonNum2', '2', key),
          plainButton('buttonNum3', '3', key),
          plainButton('buttonNum4', '4', key),
          plainButton('buttonNum5', '5', key),
          plainButton('buttonNum6', '6', key),
          plainButton('buttonNum7', '7', key),
          plainButton('buttonNum8', '8', key),
          plainButton('buttonNum9', '9', key),
          plainButton('buttonDot', '.', key),
          plainButton('buttonNum0', '0', key),
          plainButton('buttonClear', '清空', { width: 84, height: 54 }),
        ],
        { columns: 3, gap: 8 },
      ),
    ],
    { gap: 8 },
  ),
  row([plainButton('buttonMax', '最多', { width: 116, height: 54 }), mainButton('buttonSure', '确定', { width: 148, height: 54 })], { gap: 12 }),
]);
