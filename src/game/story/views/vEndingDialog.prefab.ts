import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, mainButton, plainButton, row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '打工日记', keeper: { who: 'role', says: '……让我躺一会儿。', face: 'tired' }, width: 560, closable: false, gap: 18 },
  [
    area({ width: 500, height: 150 }, [
      column([icon('umbrella-with-rain-drops', 72), text('labelDesc', 'body', { width: 440, textAlign: 'center' })], { x: 0, y: 0, gap: 12 }),
      group('nodeFail', say('撑不住了', 'heading', { color: 0xd8402f, size: 40 }), { x: 170, y: 40 }),
    ]),
    text('labelLeftCount', 'note'),
    row([
      area({ width: 170, height: 60 }, [
        mainButton('buttonResetToday', '重过今天', { width: 170 }),
        group('nodeAd', icon('clapper-board', 30), { x: 78, y: 22, hidden: true }),
      ]),
      plainButton('buttonRestart', '新的开始', { width: 150 }),
    ]),
  ],
);
