import type { VerbsOf } from '@/game/options/verbs';
import { GameController } from '@/world/control/GameController';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import * as codes from './codes';
import * as day from './day';
import * as food from './food';
import * as growth from './growth';
import * as houses from './houses';
import * as leaving from './leaving';
import * as litters from './litters';
import * as orders from './orders';
import * as record from './record';
import type { PigConfigRow } from './rows';
import * as shop from './shop';

const { yard } = record;
/** After the flood a pig that leaves would find nothing better; only the brother lives through it. */
const isFlooded = (): boolean => game.mgrGameRole.gameRoleId === 1 && game.mgrCataclysm2.isAterCataclysm();
/** Where the bus stops. */
const VILLAGE = 2;

class Pigs extends GameManager {
  static override readonly RECORD_KEY = 'mgrPig';
  static readonly verbs: VerbsOf<'pig.village'> = { 'pig.village': { run: () => Pigs.goToVillage() } };

  /** Mood, fullness and health after a night in the straw. */
  static readonly STRAW = [2, 4, 10] as const;

  static get config(): PigConfigRow {
    return yard.config;
  }
  static override onLoad(): void {
    Pigs.loadRecord();
    Pigs.loadDefault();
    Pigs.show(() => record.yard);
  }
  static override onStart(): void {
    // Somebody is there also when the truck once came home empty.
    if (yard.record.bUnlock) litters.generateInitPig();
    game.mgrGameTimer.whileTimePasses(Pigs.tryUpdate);
  }
  static loadRecord(): void {
    Object.assign(yard, { record: Pigs.read(record.freshRecord()), save: Pigs.saveRecord, _debugNextBirthAnimId: 0 });
    for (const [uid, info] of Object.entries(yard.record.pigInfos)) info.uid = Number(uid);
  }
  static loadDefault(): void {
    record.layOut();
    yard.record.lastUpdateTime = game.mgrGameTimer.pastOrNow(yard.record.lastUpdateTime);
    houses.openFirstHouses();
  }
  static saveRecord(): void {
    Pigs.save(yard.record);
  }

  /** However time passes, and now and then while it stands. */
  static readonly tryUpdate = (): void => {
    const { record } = yard;
    const { mgrGameTimer } = game;
    const bMorning = record.lastUpdateDayIdx !== mgrGameTimer.getCurDayIndex();
    if (
      !record.initPigUid ||
      (!bMorning && record.lastUpdateTime <= mgrGameTimer.getCurTime() && mgrGameTimer.elapsed(record.lastUpdateTime) < day.STEP)
    )
      return;
    day.tryUpdatePigInfos();
    day.tryUpdatePigGarbage();
    orders.tryUpdateOrder();
    litters.tryInviteBoar(Pigs.isInVillage());
  };
  /** Tells in the morning which had no bed, and which had nothing to eat. */
  static tryTrigMoreningEvent(): void {
    if (!yard.record.initPigUid) return;
    day.tryUpdatePigInfos();
    if (isFlooded()) return;
    leaving.tryTrigPigNoHomeLeave();
    leaving.tryTrigPigHungerLeave();
  }

  /** Before there is a farm, the bus leads to those who know how one gets one. */
  private static goToVillage(): void {
    if (!yard.record.bUnlock) game.mgrDirector.openDialog('vPigStoryDialog');
    else game.mgrDirector.openDialog('vCurrency2LoadingDialog', { loadingId: VILLAGE });
  }
  static isInVillage(): boolean {
    const role = GameController.ins?.role;
    return role ? game.mgrGame.getCurInArea(role)?.name === 'AreaPigFarm' : false;
  }
}
/** The pig farm: what each of these files exports is a part of the manager. */
export const mgrPig = Object.assign(Pigs, { ...codes, ...record, ...growth, ...houses, ...food, ...day, ...leaving, ...litters, ...orders, ...shop });

declare module '@/game/options/rows' {
  interface Verbs {
    'pig.village': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrPig: typeof mgrPig;
  }
}
