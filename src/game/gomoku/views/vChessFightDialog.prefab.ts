import { area, card, column, group, icon, image, richText, row, text } from '@/kit/words';
import { gobangScreen } from './gobangScreen';

const round = <const N extends number>(n: N) =>
  area({ width: 38, height: 40 }, [
    image(`spriteRound${n}`, { width: 38, height: 40 }, { x: 0, y: 0 }),
    text(`labelRound${n}`, 'number', { first: String(n), x: 0, y: 1 }),
  ]);

export default area({ width: 1024, height: 576 }, [
  gobangScreen('五子棋大赛', 'square'),
  group(
    'nodeRounds',
    column([
      card([icon('trophy', 40), richText('richTextReward', 'label', { width: 130 })], {
        row: true,
        gap: 8,
        padding: { left: 12, right: 12, top: 6, bottom: 9 },
      }),
      row([round(1), round(2), round(3)], { gap: 8 }),
    ]),
    { x: 398, y: 218, anchor: 'LR' },
  ),
]);
