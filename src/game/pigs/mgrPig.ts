import type { VerbsOf } from '@/game/options/verbs';
import { GameController } from '@/world/control/GameController';
import { isSonsLife } from '@/world/role/whoseLife';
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
/** Whether the flood has passed: pigs don't leave afterwards. The flood only comes in the son's life. */
const isFlooded = (): boolean => isSonsLife() && game.mgrCataclysm2.isAterCataclysm();
/** Loading screen for the bus to the village. */
const VILLAGE = 2;

class Pigs extends GameManager {
  static override readonly RECORD_KEY = 'mgrPig';
  static readonly verbs: VerbsOf<'pig.village'> = { 'pig.village': { bLeadsIn: true, run: () => Pigs.goToVillage() } };

  /** Mood, fullness and health gained by a night in the straw. */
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
    // Creates the first sow if a save has a farm without one.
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

  /** Updates the farm as time passes, and now and then while the clock stands. */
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
  /** Lets pigs without a bed or without food leave in the morning. */
  static tryTrigMoreningEvent(): void {
    if (!yard.record.initPigUid) return;
    day.tryUpdatePigInfos();
    if (isFlooded()) return;
    leaving.tryTrigPigNoHomeLeave();
    leaving.tryTrigPigHungerLeave();
  }

  static tellRestless(): string {
    return yard.record.initPigUid && !isFlooded() ? leaving.whyRestless() : '';
  }

  /** Before the farm exists, the bus leads to the village where the story begins. */
  private static goToVillage(): void {
    if (!yard.record.bUnlock) game.mgrDirector.openDialog('vPigStoryDialog');
    else game.mgrDirector.openDialog('vCurrency2LoadingDialog', { loadingId: VILLAGE });
  }
  static isInVillage(): boolean {
    const role = GameController.ins?.role;
    return role ? game.mgrGame.getCurInArea(role)?.name === 'AreaPigFarm' : false;
  }
}
/** The pig farm. The exports of all these files are parts of the manager. */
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
