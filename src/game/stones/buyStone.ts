import { spendToEarn } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';

/** Buys the stone at this place of the shelf, then calls `bought`. Asks first if the player needs the money for something else. */
export function buyStone(index: number, bought: () => void): void {
  const { mgrGambleStones, mgrSound, mgrTip } = game;
  const buy = () => {
    const refused = mgrGambleStones.buyInShop(index);
    mgrTip.showMsgTip(refused ?? '买下了。切石机在后头。');
    if (refused) return;
    mgrSound.play(SOUND.coins);
    bought();
  };
  if (mgrGambleStones.whyNotBuy(index)) buy();
  else spendToEarn(mgrGambleStones.getDailySellStoneInfor(index).stoneInfor!.price, buy);
}
