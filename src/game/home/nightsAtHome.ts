import type { HomeDialog } from '@/world/home/HomeDialog';
import type { HomeEditor } from '@/world/home/HomeEditor';
import { nightsIn } from '@/world/home/nights';
import type { HouseBuyEventRow } from '@/world/home/rows';
import { isSonsLife } from '@/world/role/whoseLife';
import { house_type, live_type, parents_phase } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { slot } from '@/zvframework/slot';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { FRIENDS_HOUSE } from './liveTypeOf';

/** Seconds after getting up until the parents speak at the door. */
const FAREWELL_DELAY = 1.5;
const isSonBeforeFlood = (): boolean => isSonsLife() && !game.mgrCataclysm2.isAterCataclysm();
/** What the parents say when the player leaves in the morning. */
const mornings = [
  '妈妈在门里喊：粥喝完了？路上慢点！',
  '爸爸送到门口：……吃饱了就行。',
  '妈妈追到门口：嘴角有粥，擦擦！',
  '妈妈在门里喊：碗放着，我洗！',
  '爸爸送到门口，看了看天：……是个天。',
  '妈妈在门里喊：中午别凑合！',
  '妈妈追到门口：兜里的纸掏出来，我要洗！',
  '爸爸在门里说：……门我来关。',
  '妈妈在门里喊：别跑，饭刚下去！',
  '妈妈追到门口，忘了要说什么：……去吧！',
  '爸爸送到门口：……慢点，不差这两步。',
  '妈妈在门里喊：记得喝水！喝热的！',
  '妈妈追到门口：领子！……好了，走吧。',
];
/** Ends a night at home: the parents say something at the door, unless a phone call follows. */
const outOfTheDoor =
  (fOnFinished: (chatId: number) => void, bWithFamily: () => boolean) =>
  (chatId: number): void => {
    fOnFinished(chatId);
    const says = mornings[game.mgrGameTimer.getCurDayIndex() % mornings.length]!;
    if (!chatId && bWithFamily()) slot.after(FAREWELL_DELAY, () => game.mgrTip.showMsgTip(says));
  };
const sleepIn =
  (houseId: () => number | undefined, live = 0) =>
  (done: (chatId: number) => void, bIsThere = false): void => {
    const fOnFinished = outOfTheDoor(done, () => game.mgrHouseBuy.isFamilyIn(live));
    const floor = game.mgrHouseDecoration.isOwnBedUpstairs(houseId() ?? 0) && { villaFloor: 2 };
    void game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: houseId(), ...floor, bChangeDay: true, bIsThere, fOnFinished }, true);
  };
/** Returns the open screen of a home: the one to live in, or the one to furnish it if the player came from inside. */
const findRoom = (lives: string, furnishes: string): DialogBase<{ houseId?: number; bFromHome?: boolean }> | undefined => {
  const { [lives]: room, [furnishes]: plan } = DialogBase.CUR_VIEWS as Record<string, DialogBase<{ houseId?: number; bFromHome?: boolean }>>;
  return room ?? (plan?.context.bFromHome ? plan : undefined);
};
const isIn = (houseId: number | undefined): boolean => {
  const house = findRoom('vHouseBrowsingDialog', 'vHouseDecorationDialog');
  return house !== undefined && (house.context.houseId ?? 1) === houseId;
};
/**
 * Returns the room that the player is in, also while they furnish it, so that it stays in view when its screen closes. 'home' if it hasn't loaded
 * yet.
 */
const inside = () => {
  const { vRentingHouseDialog: flat, vHouseBrowsingDialog: house, vHouseNewBrowsingDialog: cottage } = DialogBase.CUR_VIEWS;
  const { vHouseDecorationDialog: plan, vHouseNewDecorationDialog: cottagePlan } = DialogBase.CUR_VIEWS;
  const room = (flat ?? house ?? cottage ?? plan ?? cottagePlan) as HomeDialog | HomeEditor | undefined;
  return room?.isResourceLoaded() ? room.leaveRoom() : 'home';
};
const bodyOf = ({ feelNum = 0, fullNum = 0, healthNum = 0 }: Partial<HouseBuyEventRow> = {}): readonly number[] => [feelNum, fullNum, healthNum];
/** Returns all that can happen in a home tonight, each as mood, fullness, health and 元. */
export const nightsAt = (live: number): readonly (readonly number[])[] =>
  nightsIn(live, game.mgrHouseBuy.isFamilyIn(live)).map((row) => [...bodyOf(row), row.goldNum ?? 0]);
const ownHouse = (type: number, live: number, says: string, scene: string, house: string) => ({
  type: live,
  says,
  house,
  scene: () => scene,
  inside,
  isHere: () => isIn(game.mgrHouseBuy.getHaveHouseIdByType(type)),
  nights: () => nightsAt(live),
  about: () => '自己的家，不收钱',
  goIn: (bSupper?: boolean) => game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId: game.mgrHouseBuy.getHaveHouseIdByType(type), bSupper }),
  isOffered: () => isSonBeforeFlood() && game.mgrHouseBuy.isHaveHouseType(type, true),
  sleep: sleepIn(() => game.mgrHouseBuy.getHaveHouseIdByType(type), live),
});

/** The player's nights at home: in the family's flat while the rent is paid, with 七月, in their own houses, and in the end on their own land. */
export const nightsAtHome = [
  {
    type: live_type.rent_house_new,
    says: '幸福公寓',
    house: 'BuildingRentNew',
    goIn: (bSupper?: boolean) => game.mgrDirector.openDialog('vRentingHouseDialog', { bSupper }),
    scene: () => 'homeFlat',
    inside,
    isHere: () => Boolean(DialogBase.CUR_VIEWS.vRentingHouseDialog),
    nights: () => nightsAt(live_type.rent_house_new).map((night) => [...game.mgrGameVip.rested(night), ...night.slice(3)]),
    about: () => {
      const { mgrHouseBuy, mgrGameTimer } = game;
      // The rent can be settled without being paid: a friend may have let the player off, and the night on which a house is lost costs no rent.
      const bSettled = mgrHouseBuy.getLastFinishBillDay() === mgrGameTimer.getCurDayIndex();
      return bSettled ? '今晚不用再交房租' : `全家住这儿，房租${mgrHouseBuy.getRentHousePrice()}块，睡哪儿都得交`;
    },
    lacks: (spent?: number) => game.mgrHouseBuy.getMissingForRent(spent),
    isOffered: () => {
      const { mgrHouseBuy, mgrGameTimer } = game;
      const bRents = mgrHouseBuy.getParentsPhase() === parents_phase.rent_house && !mgrHouseBuy.isHaveCanUseHouse();
      return isSonBeforeFlood() && bRents && mgrHouseBuy.getNoAffordDay() !== mgrGameTimer.getCurDayIndex();
    },
    sleep(done: (chatId: number) => void, bIsThere = false) {
      const fOnFinished = outOfTheDoor(done, () => game.mgrHouseBuy.isFamilyIn(live_type.rent_house_new));
      void game.mgrDirector.openDialog('vRentingHouseDialog', { bChangeDay: true, bIsThere, fOnFinished }, true);
    },
  },
  {
    type: live_type.QiYueHouse,
    says: '七月的家',
    scene: () => 'homeSmall',
    inside,
    isHere: () => isIn(FRIENDS_HOUSE),
    nights: () => nightsAt(live_type.QiYueHouse),
    about: () => '钥匙在兜里，不收钱',
    isOffered: () => {
      const { mgrBag, mgrLove } = game;
      return isSonBeforeFlood() && mgrBag.getItemAmount(ItemConst.ITEM_ID_CARD_KEY) >= 1 && !mgrLove.isOverWith(mgrLove.LOVER_NPC_ID.QiaoQiYue);
    },
    sleep: sleepIn(() => FRIENDS_HOUSE),
  },
  ownHouse(house_type.small, live_type.small_house, '永兴小区', 'homeSmall', 'BuildingYongxingXiaoqu'),
  ownHouse(house_type.medium, live_type.medium_house, '清水园', 'homeMedium', 'BuildingQingshuiyuan'),
  ownHouse(house_type.villa, live_type.villa, '文友山庄', 'homeVilla', 'BuildingWenyou'),
  {
    type: live_type.manor,
    says: '家园',
    word: '时间不早了，得回家园休息了，明天再继续工作吧',
    house: 'ManorHouse',
    scene: () => 'fields',
    inside,
    isHere: () => findRoom('vHouseNewBrowsingDialog', 'vHouseNewDecorationDialog') !== undefined,
    nights: () => nightsAt(live_type.manor),
    about: () => '自己的屋，不收钱',
    goIn: (bSupper?: boolean) => game.mgrDirector.openDialog('vHouseNewBrowsingDialog', { bSupper }),
    isOffered: () => game.mgrCataclysm2.isAterCataclysm() && game.mgrHouseManor.hasHomestead(),
    sleep: (fOnFinished: (chatId: number) => void, bIsThere = false) =>
      void game.mgrDirector.openDialog('vHouseNewBrowsingDialog', { bChangeDay: true, bIsThere, fOnFinished }, true),
  },
];
