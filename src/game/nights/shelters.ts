import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import type { ViewName } from '@/zvframework/view/view';

/** Called at the end of a night, perhaps with a chat that wakes the player. */
export type NightEnd = (chatId?: number | string) => void;

/** A place where the player has to sleep, without a choice. */
interface Shelter {
  isFor(): boolean;
  /** The reminder at bedtime. */
  word: string;
  where: string;
  /** The place on the map. */
  address?: string;
  /** Gains of every possible night: mood, fullness, health, and 元. */
  nights(): readonly (readonly number[])[];
  sleep(done: NightEnd): void;
}

/** Whether the player needs the camp after the flood, because they have neither a bed in town nor a house on their own land. */
const isHomeless = (): boolean => game.mgrCataclysm2.isAterCataclysm() && game.mgrNight.getPlaces().length === 0;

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
    isFor: isHomeless,
    word: '时间不早了，得回临时帐篷休息了，明天再继续重建工作吧',
    where: '临时帐篷，不收钱',
    nights: () => game.mgrCataclysm2.getTentNights(),
    address: CAMP,
    sleep: (done) => open('vLightEventAfterCataclysmDialog', { fOnFinished: wakeAt(wakeInCamp, done) }),
  },
];
export const shelterTonight = (): Shelter | undefined => shelters.find(({ isFor }) => isFor());
