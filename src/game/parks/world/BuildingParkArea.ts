/*
 * Compares the role's position with the area's rectangle on each update and switches the park
 * music to match. Outside the rectangle it also ends decorating, and the trip registered below
 * ends it through the same manager call.
 */
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';

/** The area of 永兴公园, which notes whether the player is inside. */
class BuildingParkArea extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    // Updated everywhere, because the player may leave the park by a jump.
    this.bGlobalUpdate = true;
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    const { mgrSound, mgrPhone, mgrAnniversary2023, mgrParkDecoration } = game;
    const bPlays = mgrSound.playingMusicSoundId === SOUND.parkMusic;
    // The edge counts as outside: with a width of 400, a role 199 from the middle is inside and
    // one at 200 is not.
    if (Math.abs(role.x - this.x) < this.width / 2 && Math.abs(role.y - this.y) < this.height / 2) {
      if (!bPlays && mgrAnniversary2023.isStageHappyIng()) mgrSound.play(SOUND.parkMusic);
      return;
    }
    // When the phone itself has the park music as its current choice, it plays on outside.
    if (bPlays && mgrPhone.getCurMusicSoundId() !== SOUND.parkMusic) mgrPhone.playCurMusic();
    mgrParkDecoration.outDecoration();
  }
}

BuildingBase.registerNpcLogicEntity('BuildingParkArea', BuildingParkArea);

trips.add({
  name: 'park decoration',
  isOn: () => game.mgrParkDecoration.isDecoration(),
  hud: 'bDecoratePark',
  end: () => game.mgrParkDecoration.outDecoration(),
});
