import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, icon, image, row, say, text } from '@/kit/words';

export default windowDialog({ title: '叮！', closable: false, width: 480 }, [
  row(
    [
      area({ width: 176, height: 176 }, [
        bubble('inset', [], { width: 176, height: 176, x: 0, y: 0 }),
        image('spriteDummy', { width: 148, height: 170 }, { x: 0, y: 2 }),
        icon('bellhop-bell', 64, { x: 58, y: -62 }),
      ]),
      column(
        [
          text('labelRaceName', 'name', { size: 26 }),
          say('的额头按了铃', 'title'),
          row([say('他说：', 'title'), text('labelRaceAnswer', 'bigNumber', { size: 60, color: color.tomatoDark })], { gap: 6 }),
        ],
        { gap: 8 },
      ),
    ],
    { gap: 26 },
  ),
]);
