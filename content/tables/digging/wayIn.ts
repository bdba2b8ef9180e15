/*
 * Brings digging to the player's notice: 老罗 offers the detector in his talk, and the store
 * mentions it from day 24.
 */
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

const [STORE, LUO] = [30, 54];
/** Number of the shop in which 老罗 sells detectors. */
const STALL = 21;

/**
 * `talk` refers to the offer by its key, so `buyDetector` has to be spelled alike in both places.
 */
export default wayIn({
  offers: {
    buyDetector: { id: 527_004_010, name: '买探测器', effects: [opens('vGeneralShopDialog', { type: STALL })] },
  },
  talk: [[LUO, '', [], ['buyDetector']]],
  moments: [
    [STORE, 'DAY>=24', '/happy 寻宝探测器到货了！滴滴滴的那种。挖着了，算咱俩的！'],
    [STORE, 'DAY>=24', '城里地底下有东西。我怎么知道？……我猜的。（他把铲子往柜台下面推了推。）'],
  ],
});
