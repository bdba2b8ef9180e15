import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { mayWork, type OpeningHours } from '@/world/work/mayWork';
import { partOf, type Toll, tire } from '@/world/work/toll';
import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { random } from '@/zvframework/tools/random';
import { mudOfMeant } from '../rebuilding/buildings';
import { findFreshStreet } from './freshStreet';
import { isTownClean } from './sludge';

const GLOVE = ItemConst.ITEM_ID_MANOR_BRICK_GLOVE;
/** Pieces of steel that are ready for a shift. */
const STEEL = 5;
const LOGS = 10;
const LOG_KINDS = 4;
const REBUILDING_STAGE = 3;

export function checkCanPlay(playMethodId: number): boolean {
  const row = cfg.get_play_method_db(playMethodId);
  const hours: OpeningHours = { from: row?.openStartTime ?? 0, to: row?.openEndTime ?? 24 };
  if (row === undefined || !mayWork(hours)) return false;
  return playMethodId !== play_method.clean || !isTownClean() || game.mgrTip.refuse('街上没有泥了。水车今天歇着。');
}

/** Begins in another street if this one has just been washed. A player who has set out for a house is led to its mud instead. */
function driveOn(): void {
  const world = GameController.ins;
  const street = world?.role && mudOfMeant().length === 0 ? findFreshStreet(world.role.position) : undefined;
  if (!street) return;
  world!.transmitToPos(street.x, street.y);
  game.mgrTip.showMsgTip('这头刚洗过，这回从那头洗起。');
}

/** Begins a shift for the town. */
export function startPlay(playMethodId: number, bUseGlove: boolean): void {
  const { mgrBag, mgrCataclysm, mgrCataclysm2, mgrDirector, mgrMaterialsFactory, mgrTask, mgrTip } = game;
  if (playMethodId === play_method.clean) {
    driveOn();
    mgrCataclysm2.enterClean();
  } else if (playMethodId === play_method.moveBrick) {
    if (mgrCataclysm.getCataclysmStage() < REBUILDING_STAGE) {
      mgrDirector.openDialog('vMoveBrickGameDialogV2', { bTakeBrick: true }, true);
      return;
    }
    if (bUseGlove && mgrBag.getItemAmount(GLOVE) <= 0) {
      mgrTip.showMsgTip('手套不足！');
      return;
    }
    mgrDirector.openDialog('vMoveBrickGameDialogV2ForBreak', { bTakeBrick: true, bUseGlove }, true);
    if (!bUseGlove) return;
    mgrBag.addItemAmount(GLOVE, -1, '');
    mgrTask.commitData('MSG_MANOR_USE_BRICK_GLOVES', 1);
  } else if (playMethodId === play_method.steel) {
    // Fills the stock of steel up to `STEEL` pieces. A larger stock stays as it is.
    mgrMaterialsFactory.setRestSteel(Math.max(STEEL, mgrMaterialsFactory.getCurRestSteel()));
    mgrDirector.openDialog('vMaterialSteelWorkshopDialog', { bImmediately: true, bTakeSteel: true });
  } else if (playMethodId === play_method.wood) {
    const logs = Array.from({ length: LOGS }, () => random(1, LOG_KINDS));
    mgrDirector.openDialog('vMaterialWoodWorkshopDialog', { bImmediately: true, bTakeWood: true, logs });
  } else if (playMethodId === play_method.fishing) mgrDirector.openDialog('vCataclysm3FishingDialog');
}

/** Returns what a share of a shift costs in time, fullness and health. */
export function tollOf(playMethodId: number, worked = 1): Toll {
  const { workUseTime: hours, full, health } = cfg.get_play_method_db(playMethodId)!;
  return partOf({ hours, full, health }, worked);
}
/** Takes fullness and health for a shift. Its hours pass when the result is closed. */
export function takeToll(playMethodId: number, worked?: number): void {
  const toll = tollOf(playMethodId, worked);
  tire(toll);
  game.mgrShift.owe(3600 * toll.hours);
}
