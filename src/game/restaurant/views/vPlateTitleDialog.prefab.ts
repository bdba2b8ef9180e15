import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, image, mainButton, row, text } from '@/kit/words';

export default windowDialog(
  { title: '升了！', keeper: { who: 'TalentMarket', says: '', face: 'happy', at: 'restaurant' }, width: 600, closable: false, gap: 14 },
  [
    row(
      [
        area({ width: 190, height: 190 }, [
          image('spriteLight', 200, { ...here, path: '2d/ui/kit/rays' }),
          image('spriteRole', { width: 150, height: 173 }, here),
        ]),
        column(
          [
            text('labelName', 'name', { width: 340 }),
            text('labelNews', 'title', { width: 340, color: color.leafDark }),
            text('labelMore', 'body', { width: 340 }),
          ],
          { gap: 8, align: 'start' },
        ),
      ],
      { gap: 14 },
    ),
    mainButton('buttonSure', '下一班见', { width: 180, height: 56 }),
  ],
);
