import { NPCBase } from '@/world/actors/NPCBase';
import type { SpecialTitle } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { FollowPet } from './FollowPet';
import { appearWithBox } from './GiftBox';

/** The player's cat, which brings a box once a day. */
class PetCat extends FollowPet {
  private bBrings = false;

  /** The cat doesn't come inside closed areas. */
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

/** The player's calf. It lies down where it is, and leaves a coin afterwards. */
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

/** The player's lion, which can carry the player to any place in town. */
class PetLion extends FollowPet {
  /** A hungry lion doesn't carry the player. */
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
