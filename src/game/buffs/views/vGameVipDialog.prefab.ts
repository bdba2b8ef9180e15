/*
 * Lays out the window for privileges: total level and money totals on top, then the cards, then
 * the rules. Five cards of 161 with four gaps of 10 take 845 of the 860 units.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { image, price, richText, row, say, space, text } from '@/kit/words';

export default windowDialog({ title: '大会员', width: 910, gap: 12 }, [
  row(
    [
      image('spriteHeader', 44),
      text('labelVipLevel', 'bigNumber'),
      space(),
      say('大会员已累计帮您赚取:'),
      price('labelAccumulateMakeMoney'),
      say('大会员已累计帮您节省:'),
      price('labelAccumulateConserve'),
    ],
    {
      width: 860,
      gap: 10,
    },
  ),
  list('nodeList', { width: 860, height: 258, cell: [161, 250], columns: 5, gap: 10 }),
  richText('richTextRule', 'note', { width: 860 }),
]);
