import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { coverAnswers } from '@/zvframework/view/lateTap';
import type prefab from './vHudCar.prefab';

/** The stick and the buttons for a car of the player, in place of the street's buttons. */
export class vHudCar extends hudPart<typeof prefab>() {
  protected override readonly every = 0.1;

  /** Whether the host's banner has been closed, which would cover the panel. */
  private bCleared = false;

  protected override refresh(): void {
    const { mgrCar, mgrBannerInt } = game;
    if (!this.bCleared) mgrBannerInt.closeBannerOnce();
    this.bCleared = true;
    const car = mgrCar.getCurCar();
    const bDriving = car?.isCarRuning() ?? false;
    const bAuto = mgrCar.curAutoDriveTarget !== null;
    this.nodeRocker.active = bDriving && !bAuto;
    const bGetsIn = bDriving && !this.buttonGetOff.node.active;
    this.buttonInto.node.active = car?.isCarWaitOn() ?? false;
    this.buttonGetOff.node.active = bDriving;
    // This button appears where the button for getting in was, so a second tap would let the player out again.
    if (bGetsIn) coverAnswers([this.buttonGetOff.node]);
    this.buttonSendAway.node.active = !bDriving;
    this.buttonAuto.node.active = bDriving && !bAuto;
    this.buttonByHand.node.active = bAuto;
    this.buttonTank.node.active = bDriving && (car?.carConfig.useGas ?? 0) > 0;
    this.buttonOther.node.active = game.mgrCarModification.getAllModifiedCars().length > 1;
  }
  protected override leave(): void {
    this.bCleared = false;
  }

  onTouchButtonInto(): void {
    MsgHandler.sendMsg(MESSAGE.MSG_CAR_INTO);
  }
  onTouchButtonGetOff(): void {
    game.mgrCar.doGetOffCar();
  }
  onTouchButtonSendAway(): void {
    game.mgrCar.doGetOffCar();
  }
  onTouchButtonAuto(): void {
    game.mgrDirector.openDialog('vCarAutoDriveDialog');
  }
  onTouchButtonByHand(): void {
    game.mgrCar.doOutAutoDrive();
  }
  onTouchButtonTank(): void {
    game.mgrCar.doAddTank(true, true);
  }
  onTouchButtonOther(): void {
    game.mgrDirector.openDialog('vCarCallDialog');
  }
}
