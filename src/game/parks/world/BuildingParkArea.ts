import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';

/** 公园 */
const PARK_MUSIC = 8;

/** Knows whether the player is in 永兴公园. */
class BuildingParkArea extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    // Whoever has left the park may be far away a moment later.
    this.bGlobalUpdate = true;
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    const { mgrSound, mgrPhone, mgrAnniversary2023, mgrParkDecoration } = game;
    const bPlays = mgrSound.playingMusicSoundId === PARK_MUSIC;
    if (Math.abs(role.x - this.x) < this.width / 2 && Math.abs(role.y - this.y) < this.height / 2) {
      if (!bPlays && mgrAnniversary2023.isStageHappyIng()) mgrSound.play(PARK_MUSIC);
      return;
    }
    if (bPlays && mgrPhone.getCurMusicSoundId() !== PARK_MUSIC) mgrPhone.playCurMusic();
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
