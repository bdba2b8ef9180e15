import { auctionNotice, bill, total } from '../auction/notice';

export default auctionNotice('成交', '钱在桌上。数好，一次。', [
  bill('起拍价', 'labelBasePrice'),
  bill('成交价', 'labelFinalPrice'),
  bill('手续费', 'labelServiceCharge'),
  total('到手', 'labelPrice'),
]);
