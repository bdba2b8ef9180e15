import { at, bubble, group, text } from '@/kit/words';
import { auctionHall, fact } from '@/world/auction/auctionHall';

/** The auction of raw stones on Saturdays. */
export default auctionHall(
  '原石拍卖',
  [
    fact('品种：', 'labelStoneCategory'),
    fact('重量：', 'labelStoneWeight'),
    fact('翡翠概率：', 'labelJadeiteProbability'),
    fact('竞拍底价：', 'labelMarkupBasePrice'),
    fact('加价幅度：', 'labelMarkupRatio'),
  ],
  [
    group('nodeLeftStone', bubble('pill', [text('labelLeftStone', 'label')], { width: 150, height: 34, padding: 0, justify: 'center' }), {
      ...at(698, 38),
      anchor: 'LRT',
    }),
  ],
);
