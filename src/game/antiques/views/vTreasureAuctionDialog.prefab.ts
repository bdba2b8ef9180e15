import { group, icon, row, text } from '@/kit/words';
import { auctionHall, fact } from '@/world/auction/auctionHall';

/** The auction hall, with the facts about the player's treasure. */
export default auctionHall('宝物拍卖', [
  text('labelTreasureName', 'name', { width: 186, textAlign: 'center', overflow: 'shrink' }),
  group('nodeStar', row([icon('star', 24), icon('star', 24), icon('star', 24), icon('star', 24), icon('star', 24)], { gap: 3 })),
  fact('起拍价：', 'labelBasePrice'),
  fact('加价幅度：', 'labelMarkupRatio'),
]);
