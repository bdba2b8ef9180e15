import type { Node } from '@/engine/node';
import { GameController } from '@/world/control/GameController';
import type { HomeDialog } from '@/world/home/HomeDialog';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Answers the chat that wakes the player, if there is one. */
export type NightEnd = (chatId?: number | string) => void;

/** Where the night is spent when there is nothing to choose. */
interface Shelter {
  isFor(): boolean;
  /** The word that ends the day. */
  word: string;
  where: string;
  /** The point of the map to which one goes home. */
  address?: string;
  /** What every kind of night there does to mood, fullness and health, and to the purse. */
  nights(): readonly (readonly number[])[];
  /** The room from inside, if he is in it when the day ends. */
  inside?(): Node | undefined;
  /** `bIsThere`: he need not walk home. */
  sleep(done: NightEnd, bIsThere: boolean): void;
}

/** With this task of the stories the family has land of its own again. */
/** The camp is for who has no bed. Whoever has paid for one sleeps in it; from a rented room one moves to the homestead. */
const isHomeless = (): boolean =>
  game.mgrCataclysm2.isAterCataclysm() &&
  game.mgrHotel.getTodaySelectType() === 0 &&
  (game.mgrHouseManor.hasHomestead() || game.mgrRentHouse.getRentHoseId() === 0);

const open = (view: string, context: object) => game.mgrDirector.openDialog(view, context, true);
const wakeAt =
  (place: () => void, done: NightEnd): NightEnd =>
  () => {
    place();
    done();
  };

const shelters: readonly Shelter[] = [
  {
    isFor: () => game.mgrGame.getCurInArea(game.mgrGame.getRolePos())?.name === 'AreaPigFarm',
    word: '时间不早了，得回猪舍休息了，明天再继续工作吧',
    where: '猪舍的草堆，不收钱',
    nights: () => [game.mgrPig.STRAW],
    sleep: (done) => open('vPigHouseLightDialog', { fOnFinished: done }),
  },
  {
    isFor: () => isHomeless() && game.mgrHouseManor.hasHomestead(),
    word: '时间不早了，得回家园休息了，明天再继续工作吧',
    where: '家园自己的屋里，不收钱',
    nights: () => game.mgrAtHome.getNights(game.mgrHouseManor.LIVE_TYPE),
    address: 'manorBack',
    inside: () => (DialogBase.CUR_VIEWS.vHouseNewBrowsingDialog as HomeDialog | undefined)?.leaveRoom(),
    sleep: (done, bIsThere) =>
      open('vHouseNewBrowsingDialog', {
        bChangeDay: true,
        bIsThere,
        fOnFinished: wakeAt(() => GameController.ins?.transmitToFunc('manorBack'), done),
      }),
  },
  {
    isFor: isHomeless,
    word: '时间不早了，得回临时帐篷休息了，明天再继续重建工作吧',
    where: '临时帐篷，不收钱',
    nights: () => game.mgrCataclysm2.getTentNights(),
    address: 'liveType1',
    sleep: (done) =>
      open('vLightEventAfterCataclysmDialog', { fOnFinished: wakeAt(() => GameController.ins?.transmitToFunc('liveType1', -50), done) }),
  },
];
export const shelterTonight = (): Shelter | undefined => shelters.find(({ isFor }) => isFor());
