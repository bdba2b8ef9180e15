/*
 * Lays out the cell of one trial: picture, name, description, days left and rewards, with a row
 * for the buttons below and a red plate for a trial that ends soon. `fillData` of the view decides
 * which of the optional parts are seen.
 */
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, okButton, plainButton, row, say, text } from '@/kit/words';
import { trialThings } from '../trialThings';

export const CELL = { width: 236, height: 436 } as const;
/**
 * Leaves the padding of 12 on both sides: 236 - 24 = 212.
 */
const WIDTH = CELL.width - 24;
/**
 * Shared by three buttons that lie on the same spot, so no more than one of them may be active at
 * a time.
 */
const button = { width: 168, height: 52, ...here } as const;

/** A trial: a door that stands open in the air, and what is behind it. */
export default area(CELL, [
  bubble(
    'card',
    [
      image('spriteIcon', { width: WIDTH, height: 188 }),
      text('labelName', 'name'),
      text('labelDesc', 'note', { width: WIDTH, height: 42, textAlign: 'center' }),
      row([icon('calendar', 20), text('labelEnd', 'note')], { gap: 4 }),
      row([trialThings(), group('nodeTaked', icon('check-mark-button', 26))], { gap: 6 }),
      area({ width: WIDTH, height: 54 }, [
        mainButton('buttonGoto', '进去试试', button),
        okButton('buttonTakeReward', '领谢礼', button),
        plainButton('buttonGotoAgain', '再试一次', button),
        group('nodeTrialIng', column([say('你在门里', 'title', { color: color.leafDark })]), here),
      ]),
    ],
    { ...CELL, ...here, gap: 7, padding: 12 },
  ),
  group(
    'nodeNearEnd',
    bubble('plateRed', [say('快关门了', 'label', { color: color.white })], { padding: { left: 12, right: 12, top: 5, bottom: 5 } }),
    {
      x: 66,
      y: CELL.height / 2 - 18,
    },
  ),
]);
