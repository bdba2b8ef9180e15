import { area, blueButton, bubble, icon, plainButton, row, say, text } from '@/kit/words';

/** Shown while the player collects: the load, the next seller, and the button to stop. It lies between the thumbs, where it covers no task. */
export default area({ width: 1024, height: 576 }, [
  bubble(
    'panelSmall',
    [
      row([icon('bellhop-bell', 26), say('车上', 'note'), text('labelAmount', 'number')], { gap: 6 }),
      blueButton('buttonNext', '问问宋姐', { height: 44, width: 150, size: 18, label: 'labelNext' }),
      text('labelWait', 'note', { hidden: true }),
      plainButton('buttonStop', '收车', { height: 44, width: 78, size: 18 }),
    ],
    { row: true, gap: 12, padding: { left: 14, right: 12, top: 8, bottom: 12 }, x: -14, y: -244, anchor: 'LB' },
  ),
]);
