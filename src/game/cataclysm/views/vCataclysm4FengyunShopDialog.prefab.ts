import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, group, icon, picture, pill, row, say, text } from '@/kit/words';

/** Style of the number of videos that are left today. */
const COUNT = { size: 15, color: 0xffffff } as const;
const keeper = { who: 'NPCBeggar', says: '都是大家给你的，我就收个保管费。', face: 'happy' } as const;

export default windowDialog({ title: '风云铺', keeper, width: 620, height: 452, gap: 8, padding: { left: 22, right: 22, top: 42, bottom: 18 } }, [
  area({ width: 560, height: 66 }, [
    picture('game/standing/shelf', { x: -150, y: 0 }),
    pill('labelAmount', 'cyclone', { width: 130, x: 64, y: -4 }),
    blueButton('buttonAd', '', { width: 134, height: 48, x: 208, y: -2 }),
    group(
      'nodeFilm',
      area({ width: 134, height: 48 }, [
        row(
          [
            icon('video', 24),
            say('+20', 'number', { color: 0xffffff }),
            row([text('labelRestAdCount', 'number', COUNT), text('labelMaxAdCount', 'number', COUNT)], { gap: 0 }),
          ],
          { gap: 8, x: 0, y: 0 },
        ),
      ]),
      { x: 208, y: 0 },
    ),
  ]),
  list('nodeList', { width: 536, height: 296, cell: [120, 122], columns: 4, gap: 12 }),
]);
