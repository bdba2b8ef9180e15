import { house_type, live_type, parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

const FRIENDS_HOUSE = 8;
/** His, and no water has been in it. */
const isHisAndDry = (): boolean => game.mgrGameRole.gameRoleId === 1 && !game.mgrCataclysm2.isAterCataclysm();
const sleepIn = (houseId: () => number | undefined) => (fOnFinished: (chatId: number) => void) =>
  game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: houseId(), bChangeDay: true, fOnFinished }, true);

const ownHouse = (type: number, live: number, says: string, scene: string) => ({
  type: live,
  says,
  scene: () => scene,
  isOffered: () => isHisAndDry() && game.mgrHouseBuy.isHaveHouseType(type, true),
  sleep: sleepIn(() => game.mgrHouseBuy.getHaveHouseIdByType(type)),
});

/** Whoever has a house sleeps there, and before that with the family in its flat, while the rent is paid. */
export const nightsAtHome = [
  {
    type: live_type.rent_house_new,
    says: '幸福公寓',
    scene: () => 'homeFlat',
    isOffered: () => {
      const { mgrHouseBuy, mgrGameTimer } = game;
      const bRents = mgrHouseBuy.getParentsPhase() === parents_phase.rent_house && !mgrHouseBuy.isHaveCanUseHouse();
      return isHisAndDry() && bRents && mgrHouseBuy.getNoAffordDay() !== mgrGameTimer.getCurDayIndex();
    },
    sleep: (fOnFinished: (chatId: number) => void) => game.mgrDirector.openDialog('vRentingHouseDialog', { bChangeDay: true, fOnFinished }, true),
  },
  {
    type: live_type.QiYueHouse,
    says: '七月的家',
    scene: () => 'homeSmall',
    isOffered: () => isHisAndDry() && game.mgrBag.getItemAmount(ItemConst.ITEM_ID_CARD_KEY) >= 1,
    sleep: sleepIn(() => FRIENDS_HOUSE),
  },
  ownHouse(house_type.small, live_type.small_house, '永兴小区', 'homeSmall'),
  ownHouse(house_type.medium, live_type.medium_house, '清水园', 'homeMedium'),
  ownHouse(house_type.villa, live_type.villa, '文友山庄', 'homeVilla'),
];
