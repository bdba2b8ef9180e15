/*
 * Lays out the grass report: three grades with one to three stars, four facts with a sign and a
 * value, and a line for trouble.
 */
import { windowDialog } from '@/kit/screens';
import { color, column, group, icon, inset, row, say, text } from '@/kit/words';

const fact = <const N extends string>(which: string, says: string, field: N) =>
  row([icon(which, 34), say(says, 'label', { width: 110 }), text(field, 'title', { width: 150 })], { gap: 10 });
/**
 * Only nodeLevel1 starts visible; the dialog later switches on the node that fits the grade. The
 * field name stays a literal type, so the node can be addressed by it.
 */
const grade = <const N extends string>(field: N, says: string, stars: string) =>
  group(field, column([say(stars, 'bigNumber', { color: color.sunDark }), say(says, 'label')], { gap: 2 }), { hidden: field !== 'nodeLevel1' });

export default windowDialog({ title: '草场', keeper: { who: 'RanchOwner', says: '草好，牌子上多颗星。奶，还是那么多。' }, width: 470, gap: 12 }, [
  row([grade('nodeLevel1', '草有点蔫', '★'), grade('nodeLevel2', '草还不错', '★★'), grade('nodeLevel3', '草自己都想吃', '★★★')], { gap: 0 }),
  inset(
    [
      fact('herb', '剩下的草', 'labelRest'),
      fact('seedling', '长得多快', 'labelGrow'),
      fact('herd-cow-2-she', '吃得多快', 'labelUse'),
      fact('sparkles', '营养', 'labelNutrition'),
    ],
    { width: 400, gap: 8, items: 'start', padding: 16 },
  ),
  text('labelMatter', 'title', { color: color.tomatoDark }),
]);
