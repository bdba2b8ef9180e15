/*
 * Lays out the result rows, an empty slot for a viewer's last line, and one button. The window
 * isn't closable by itself, so the player goes through `buttonOk`, where the dialog class also
 * ends a trial.
 */
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, icon, inset, mainButton, row, say, spot, text } from '@/kit/words';

const WIDTH = 380;
/**
 * The `const` type parameters keep names such as 'labelFansAdd' as literals. Widened to `string`,
 * they would no longer give the dialog class its typed label fields.
 */
const line = <const A extends string, const B extends string>(which: string, says: string, added: A, now: B) =>
  row(
    [
      row([icon(which, 30), say(says, 'title')], { gap: 8 }),
      row([text(added, 'bigNumber', { color: color.leafDark }), text(now, 'note')], { gap: 8 }),
    ],
    { width: WIDTH - 40, height: 38, spread: true },
  );

/** The summary of a stream: new fans, new heat and the income, and a last line of a viewer. */
export default windowDialog({ title: '下播了', keeper: { who: 'Streamer', says: '嗓子还在吗？在就行。' }, width: 460, gap: 14, closable: false }, [
  inset(
    [
      column([
        line('busts-in-silhouette', '粉丝', 'labelFansAdd', 'labelFans'),
        line('fire', '热度', 'labelPopAdd', 'labelPop'),
        row(
          [row([icon('wrapped-gift', 30), say('礼物', 'title')], { gap: 8 }), row([text('labelMoney', 'bigNumber'), icon('coin', 26)], { gap: 6 })],
          {
            width: WIDTH - 40,
            height: 38,
            spread: true,
          },
        ),
      ]),
    ],
    { width: WIDTH, padding: 16 },
  ),
  spot('nodeLastLine', { width: WIDTH, height: 38 }),
  mainButton('buttonOk', '收杆回家', { width: 200, height: 56 }),
]);
