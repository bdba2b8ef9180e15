/*
 * Defines two things in the street that can be borrowed for a video, an umbrella and a vehicle.
 * `VideoStand` decides whether they are visible and offers the action; the classes here say when
 * they are free and what borrowing opens. Loading the module registers both under the names by
 * which the world creates them.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';
import { VideoStand } from './VideoStand';

class UmbrellaTrail extends VideoStand {
  protected override readonly video = AD_EVENT_DB_ID.kvideo_umbrella_buff;

  protected override isFree(): boolean {
    return !game.mgrBuff.isHaveUmbrellaBuff();
  }
  protected override borrow(): void {
    game.mgrSdk.statisVideoPointEvent(this.video, 1);
    game.mgrDirector.openDialog('vAdUmbrellaDialog');
  }
}

class VehicleTrail extends VideoStand {
  protected override readonly video = AD_EVENT_DB_ID.kvideo_map_vehicle_trail;

  protected override isFree(): boolean {
    return game.mgrGame.trailVehicleId === 0;
  }
  override updateInSight(): void {
    super.updateInSight();
    // From the flood on the vehicle lies on its side, full of mud.
    const bBad = game.mgrCataclysm.getCataclysmStage() >= 3;
    const picture = this.resNode?.renderNode;
    // Both values are written on each update, so the vehicle stands upright in its own colours
    // again when the stage falls below 3.
    if (picture) Object.assign(picture, { angle: bBad ? 82 : 0, color: bBad ? 0xa89478 : 0xffffff });
  }
  protected override borrow(): void {
    if (game.mgrCataclysm2.isAterCataclysm()) game.mgrTip.showMsgTip('损坏的摩托车，暂时无法使用！');
    else game.mgrDirector.openDialog('vAdMapVehicleTrialDialog');
  }
}

BuildingBase.registerNpcLogicEntity('UmbrellaTrail', UmbrellaTrail);
BuildingBase.registerNpcLogicEntity('VehicleTrail', VehicleTrail);
