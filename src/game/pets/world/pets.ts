import { NPCBase } from '@/world/actors/NPCBase';
import type { SpecialTitle } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { FollowPet } from './FollowPet';
import { appearWithBox } from './GiftBox';

/** Goes out in the morning and comes back with a box, once a day. */
class PetCat extends FollowPet {
  private bBrings = false;

  /** A surprise needs somebody who looks. */
  protected override work(dt: number): boolean {
    const role = GameController.ins?.role;
    if (!role || !game.mgrNewPet.isCanSendCatBox() || game.mgrGame.getCurInArea(role.position)) return false;
    if (!this.bBrings) {
      appearWithBox(this);
      this.bBrings = true;
    } else if (this.isResLoaded() && !this.following.step(dt)) {
      this.act('idle');
      this.carry('');
      this.bBrings = false;
      game.mgrNewPet.setCatBoxPos(this.position);
      game.mgrNewPet.sendCatBox();
    }
    return true;
  }
}

/** Lies down where it stands, also on a crossing. Afterwards there is a coin. */
class PetCattle extends FollowPet {
  protected override work(): boolean {
    const bWorks = game.mgrNewPet.isCanGenerateCoin();
    if (bWorks) this.act('sleep');
    return bWorks;
  }
  protected override get service(): SpecialTitle | undefined {
    if (!game.mgrNewPet.isShowCattleCoin()) return undefined;
    return { label: '收工钱', kind: 'coin', deed: 'coin', onClick: () => void game.mgrNewPet.onClikCattleCoin() };
  }
}

/** Was brought up as a cat. It jumps over half the town with whoever holds on. */
class PetLion extends FollowPet {
  /** A hungry one does not jump. */
  protected override get service(): SpecialTitle | undefined {
    if (this.bShowFeed || !game.mgrNewPet.isCanLionTransmit()) return undefined;
    return { label: '抱紧它', kind: 'leap', deed: 'world-map', onClick: () => game.mgrNewPet.onClikLineTransmit() };
  }
}

for (const [name, Pet] of Object.entries({
  petBird: FollowPet,
  petCat: PetCat,
  petCattle: PetCattle,
  petDog2: FollowPet,
  petLion: PetLion,
  petMachineDog: FollowPet,
}))
  NPCBase.registerNpcLogicEntity(name, Pet);
