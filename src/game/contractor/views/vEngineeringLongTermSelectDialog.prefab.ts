import { windowDialog } from '@/kit/screens';
import { column, grid, group, icon, inset, mainButton, okButton, row, say, text } from '@/kit/words';

export default windowDialog(
  {
    title: '仓 库',
    width: 912,
    closable: false,
    row: true,
    gap: 16,
    padding: { left: 20, right: 20, top: 42, bottom: 22 },
    keeper: { who: 'NPCGongtou', says: '先看天，再装车。' },
  },
  [
    group('nodeItems', grid([], { columns: 4, gap: 10, width: 602, height: 352 })),
    column(
      [
        inset(
          [
            say('今日天气:', 'label'),
            row([text('labelWeather', 'title'), text('labelTemp', 'number')], { gap: 8 }),
            text('labelLater', 'note', { width: 190, textAlign: 'center' }),
          ],
          { width: 222, gap: 6, padding: 14 },
        ),
        inset([say('还能领', 'label'), row([icon('toolbox', 34), text('labelBudget', 'bigNumber')], { gap: 8 })], {
          width: 222,
          gap: 4,
          padding: 14,
        }),
        okButton('buttonAd', '白拿一件', { icon: 'video', width: 200, height: 48 }),
        mainButton('buttonOk', '确 定', { width: 200, height: 58 }),
      ],
      { gap: 14 },
    ),
  ],
);
