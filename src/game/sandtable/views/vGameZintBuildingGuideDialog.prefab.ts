import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, group, image, mainButton, row, text, touchable } from '@/kit/words';

/** Three things to know, one after the other. */
const box = <const N extends number>(n: N, picture: string, says: string) =>
  group(
    `spriteBox${n}`,
    row(
      [
        image(`spritePicture${n}`, 52, { path: picture }),
        text(`labelBox${n}`, 'body', { first: says, width: 400 }),
        group(`spriteCursor${n}`, text(`labelCursor${n}`, 'title', { first: '▼', color: color.plate })),
      ],
      { gap: 14 },
    ),
  );

export default windowDialog({ title: '怎么吵', width: 620, closable: false, gap: 16 }, [
  touchable(
    'buttonBigContinue',
    area({ width: 560, height: 236 }, [
      group(
        'nodeBoxPa',
        column(
          [
            box(1, 'game/sandtable/c1', '每座城堡是一个主意。按住你的，拖到别处，人就去了。'),
            box(2, 'game/sandtable/f1', '占住门口的格子，城堡长得快，装得多。别人的城堡都拿下，就吵赢了。'),
            box(3, 'game/sandhub/house1', '吵赢一场，这座房子就回来一点颜色。全上了色，雾就散了。'),
          ],
          { gap: 14 },
        ),
        { x: 0, y: 0 },
      ),
    ]),
  ),
  mainButton('buttonContinue', '接着说', { width: 160, height: 54, label: 'labelContinue' }),
]);
