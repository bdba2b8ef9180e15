import { area, at, blueButton, bubble, icon, plainButton, row, say, text } from '@/kit/words';

const WIDTH = 230;

/** On the tricycle: how much lies on it, who may have something, and the way to stop. */
export default area({ width: 1024, height: 576 }, [
  bubble(
    'panelSmall',
    [
      row(
        [
          row([icon('bellhop-bell', 26), say('车上', 'note'), text('labelAmount', 'number')], { gap: 6 }),
          plainButton('buttonStop', '收车', { height: 44, width: 78, size: 18 }),
        ],
        { width: WIDTH - 24, spread: true },
      ),
      blueButton('buttonNext', '问问宋姐', { height: 44, width: WIDTH - 24, size: 18, label: 'labelNext' }),
    ],
    { width: WIDTH, gap: 6, padding: { left: 12, right: 12, top: 10, bottom: 14 }, ...at(135, 300), anchor: 'LLT' },
  ),
]);
