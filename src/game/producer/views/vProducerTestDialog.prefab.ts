import { here } from '@/kit/here';
import { meeting } from '@/kit/people';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, closeButton, grid, group, mainButton, panel, picture, plainButton, row, text, touchable } from '@/kit/words';

const [WIDTH, GAP] = [764, 12] as const;
const size = { width: (WIDTH - GAP) / 2, height: 58 } as const;
const sheet = { width: 800, height: 512 } as const;
const top = sheet.height / 2;
const option = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  touchable(
    `buttonOption${n}` as const,
    area(size, [
      bubble('card', [], { ...size, ...here }),
      group(`nodeSelect${n}` as const, bubble('cardOn', [], size), here),
      text(`labelOption${n}` as const, 'title', { ...here, width: size.width - 24, textAlign: 'center', overflow: 'shrink' }),
    ]),
  );

/** The entry test of the studio, held by 江总. */
export default area(sheet, [
  panel(
    [
      meeting('teacher', { who: 'GameBoss', at: 'office', says: '' }, { width: WIDTH, height: 196 }, []),
      group(
        'nodeQuestions',
        area({ width: WIDTH, height: 176 }, [
          text('labelTitle', 'name', { x: 0, y: 70, width: WIDTH, textAlign: 'center', overflow: 'shrink' }),
          group('nodeOptions', grid([option(1), option(2), option(3), option(4)], { columns: 2, gap: GAP }), { x: 0, y: -22 }),
          group('nodeGood', picture('game/producer/good'), { x: 290, y: 140 }),
        ]),
      ),
      row(
        [
          row([plainButton('buttonPre', '上一题', { height: 52 }), plainButton('buttonNext', '下一题', { height: 52 })], { gap: 10 }),
          text('labelCurScore', 'bigNumber', { color: color.tomatoDark }),
          mainButton('buttonCommit', '交 卷', { width: 180, height: 56 }),
        ],
        { width: WIDTH, spread: true },
      ),
    ],
    { ...sheet, ...here, gap: 10, padding: { top: 36, bottom: 18 } },
  ),
  sign('制作人考试', { x: -262, y: top }),
  closeButton('buttonClose', { x: sheet.width / 2 - 4, y: top - 2 }),
]);
