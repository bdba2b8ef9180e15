import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';

/** Knows whether the player is in 永兴公园. */
class BuildingParkArea extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    // On his way out of the park he may be far away a moment later.
    this.bGlobalUpdate = true;
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    if (!role) return;
    const { mgrSound, mgrPhone, mgrAnniversary2023, mgrParkDecoration } = game;
    const bPlays = mgrSound.playingMusicSoundId === SOUND.parkMusic;
    if (Math.abs(role.x - this.x) < this.width / 2 && Math.abs(role.y - this.y) < this.height / 2) {
      if (!bPlays && mgrAnniversary2023.isStageHappyIng()) mgrSound.play(SOUND.parkMusic);
      return;
    }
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
