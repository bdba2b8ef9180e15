import type { Node } from '@/engine/node';
import { GameController } from '@/world/control/GameController';
import type { HomeDialog } from '@/world/home/HomeDialog';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';

/** Called at the end of a night, perhaps with a chat that wakes the player. */
export type NightEnd = (chatId?: number | string) => void;

/** A place for the night that leaves no choice. */
interface Shelter {
  isFor(): boolean;
  /** The reminder at bedtime. */
  word: string;
  where: string;
  /** It has walls, for whoever was told not to sleep outside. */
  bIndoors?: true;
  /** The place on the map. */
  address?: string;
  /** Gains of every possible night: mood, fullness, health, and 元. */
  nights(): readonly (readonly number[])[];
  /** The player is in it. */
  isHere?(): boolean;
  /** The room in which he is, if the day ends there. */
  inside?(): Node | undefined;
  /** `bIsThere`: without the way there. */
  sleep(done: NightEnd, bIsThere: boolean): void;
}

/**
 * Whether the player needs the camp after the flood, or sleeps on his land. A booked hotel room comes first, and so does a rented room until he has
 * the land.
 */
const isHomeless = (): boolean =>
  game.mgrCataclysm2.isAterCataclysm() &&
  game.mgrHotel.getTodaySelectType() === 0 &&
  (game.mgrHouseManor.hasHomestead() || game.mgrRentHouse.getRentHoseId() === 0);

const open = (view: ViewName, context: object) => game.mgrDirector.openDialog(view, context, true);
const wakeAt =
  (place: () => void, done: NightEnd): NightEnd =>
  () => {
    place();
    done();
  };

/** The place in front of the player's tent. */
const CAMP = 'camp';
function wakeInCamp(): void {
  const { x, y } = wayTo(CAMP)!;
  GameController.ins?.transmitToPos(x, y);
}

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
    bIndoors: true,
    nights: () => game.mgrAtHome.getNights(live_type.manor),
    address: 'ManorHouse',
    isHere: () => Boolean(DialogBase.CUR_VIEWS.vHouseNewBrowsingDialog),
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
    address: CAMP,
    sleep: (done) => open('vLightEventAfterCataclysmDialog', { fOnFinished: wakeAt(wakeInCamp, done) }),
  },
];
export const shelterTonight = (): Shelter | undefined => shelters.find(({ isFor }) => isFor());
