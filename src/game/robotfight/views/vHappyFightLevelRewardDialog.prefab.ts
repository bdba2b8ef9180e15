/*
 * Lays out the level rewards window, with the robot and its experience on the left and the list of
 * rewards on the right.
 */
import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, column, row, say, spot, text } from '@/kit/words';

/**
 * The cell size must match the reward cell's own 92 by 132. Four of them with three gaps of 4 take
 * 380 of the list's width of 392.
 */
export default windowDialog({ title: '升级礼', width: 680, row: true, gap: 18 }, [
  column(
    [
      text('labelRobotName', 'name'),
      area({ width: 190, height: 200 }, [spot('nodeSpine', { x: 0, y: -92 })]),
      row([say('等级', 'note'), text('labelLevel', 'number')], { gap: 5 }),
      bar('progressBarExp', { width: 170, height: 14, fill: 0x5f9fe8 }),
      text('labelExp', 'note'),
    ],
    { width: 200, gap: 6 },
  ),
  list('nodeList', { width: 392, height: 412, cell: [92, 132], columns: 4, gap: 4, padding: 3 }),
]);
