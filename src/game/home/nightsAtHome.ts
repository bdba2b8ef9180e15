import { cfg } from '@/cfg';
import { house_type, live_type, parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { vHouseBrowsingDialog } from './views/vHouseBrowsingDialog';

const FRIENDS_HOUSE = 8;
/** His, and no water has been in it. */
const isHisAndDry = (): boolean => game.mgrGameRole.gameRoleId === 1 && !game.mgrCataclysm2.isAterCataclysm();
const sleepIn =
  (houseId: () => number | undefined) =>
  (fOnFinished: (chatId: number) => void, bIsThere = false): void =>
    void game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: houseId(), bChangeDay: true, bIsThere, fOnFinished }, true);
const isIn = (houseId: number | undefined): boolean => {
  const house = DialogBase.CUR_VIEWS.vHouseBrowsingDialog as vHouseBrowsingDialog | undefined;
  return house !== undefined && house.houseId === houseId;
};
const inside = () => 'home';
/** Of an ordinary night. */
const restAt = (live: number) => (): readonly number[] => {
  const night = Object.values(cfg.get_house_buy_event_db_map()).find(({ type, liveTypes }) => type === 0 && liveTypes.includes(live));
  return [night?.feelNum ?? 0, night?.fullNum ?? 0, night?.healthNum ?? 0];
};

const ownHouse = (type: number, live: number, says: string, scene: string, house: string) => ({
  type: live,
  says,
  house,
  scene: () => scene,
  inside,
  isHere: () => isIn(game.mgrHouseBuy.getHaveHouseIdByType(type)),
  rest: restAt(live),
  about: () => '自己的家，不收钱',
  isOffered: () => isHisAndDry() && game.mgrHouseBuy.isHaveHouseType(type, true),
  sleep: sleepIn(() => game.mgrHouseBuy.getHaveHouseIdByType(type)),
});

/** Whoever has a house sleeps there, and before that with the family in its flat, while the rent is paid. */
export const nightsAtHome = [
  {
    type: live_type.rent_house_new,
    says: '幸福公寓',
    house: 'BuildingRentNew',
    scene: () => 'homeFlat',
    inside,
    isHere: () => Boolean(DialogBase.CUR_VIEWS.vRentingHouseDialog),
    rest: restAt(live_type.rent_house_new),
    about: () => {
      const { mgrHouseBuy, mgrGameTimer } = game;
      const bPaid = mgrHouseBuy.getLastFinishBillDay() === mgrGameTimer.getCurDayIndex();
      return bPaid ? '今晚的房租交过了' : `房租${mgrHouseBuy.getRentHousePrice()}块，睡前交`;
    },
    isOffered: () => {
      const { mgrHouseBuy, mgrGameTimer } = game;
      const bRents = mgrHouseBuy.getParentsPhase() === parents_phase.rent_house && !mgrHouseBuy.isHaveCanUseHouse();
      return isHisAndDry() && bRents && mgrHouseBuy.getNoAffordDay() !== mgrGameTimer.getCurDayIndex();
    },
    sleep: (fOnFinished: (chatId: number) => void, bIsThere = false) =>
      void game.mgrDirector.openDialog('vRentingHouseDialog', { bChangeDay: true, bIsThere, fOnFinished }, true),
  },
  {
    type: live_type.QiYueHouse,
    says: '七月的家',
    scene: () => 'homeSmall',
    inside,
    isHere: () => isIn(FRIENDS_HOUSE),
    rest: restAt(live_type.small_house),
    about: () => '钥匙在兜里，不收钱',
    isOffered: () => isHisAndDry() && game.mgrBag.getItemAmount(ItemConst.ITEM_ID_CARD_KEY) >= 1,
    sleep: sleepIn(() => FRIENDS_HOUSE),
  },
  ownHouse(house_type.small, live_type.small_house, '永兴小区', 'homeSmall', 'BuildingYongxingXiaoqu'),
  ownHouse(house_type.medium, live_type.medium_house, '清水园', 'homeMedium', 'BuildingQingshuiyuan'),
  ownHouse(house_type.villa, live_type.villa, '文友山庄', 'homeVilla', 'BuildingWenyou'),
];
