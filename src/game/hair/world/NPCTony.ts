import { NPCBase } from '@/world/actors/NPCBase';
import { Resident } from '@/world/actors/Resident';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Seconds in which the barber cuts, looks at the result, and cheers about a new style. */
const [CUTS, LOOKS, CHEERS] = [3, 3, 1.33] as const;
const [CUTTING, LEARNED] = ['bHaircutIng', 'newHairStyle'] as const;
const isInside = (): boolean => game.mgrWeather.isRain();

/** 托尼老师 in front of his shop. He acts out each haircut, and shows a style that he has just learned. */
export class NPCTony extends Resident {
  override loadBaseData(): void {
    super.loadBaseData();
    // Goes on while the barber is out of sight, because the player waits for the end of the haircut.
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, {
      MSG_HAIR_STYLE_CHANGE: () => this.database?.setData(CUTTING, true),
      MSG_HAIR_STYLE_NEW: ({ itemId }) => this.database?.setData(LEARNED, itemId),
    });
  }
  private get isCutting(): boolean {
    return this.database?.getData(CUTTING) === true;
  }
  private get learned(): number {
    return Number(this.database?.getData(LEARNED)) || 0;
  }

  override createAITree(): void {
    const play = (motion: string) =>
      new CallbackAction(() => {
        this.hideInteractiveTitle();
        this.playAnim(motion, 0, true);
      });
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(new BTPreconditionFun(() => this.isCutting)),
      [
        play('jianfa'),
        new DelayAction(CUTS),
        new CallbackAction(() => MsgHandler.sendMsg('MSG_HAIR_CUT_OVER')),
        play('idle'),
        new DelayAction(LOOKS),
        new CallbackAction(() => this.database!.setData(CUTTING, false)),
      ],
      new BTSequence(new BTPreconditionFun(() => this.learned > 0)),
      [play('idle2'), new DelayAction(CHEERS), new CallbackAction(() => this.show())],
      ...this.scene.branch,
    ]);
  }
  private show(): void {
    this.playIdleAnim();
    game.mgrDirector.openDialog('vHaircutTonyLearnedDialog', { itemId: this.learned });
    this.database!.setData(LEARNED, 0);
  }

  override updateInSight(): void {
    super.updateInSight();
    // The barber is inside when it rains, but a scene in the street needs him in any weather.
    if (isInside() && !this.acting) this.opacity = 0;
    if (this.opacity === 0 || this.isCutting || this.learned > 0) this.hideInteractiveTitle();
  }
}
NPCBase.registerNpcLogicEntity('NPCTony', NPCTony);
// The barber is inside when it rains. Then the player is led to the door of the shop.
wanderers.NPCTony = {
  where: () => game.mgrGame.getWayTo(isInside() ? 'BuildingHairSalon' : 'NPCTony'),
  get bDoor() {
    return isInside();
  },
};
