/*
 * Keeps the low-tide display in step with game.mgrGoSea and turns presses into actions on the
 * beach. State flows one way: refresh reads the manager and writes the labels, while the press
 * handlers ask the role to play an animation or open a dialog and never touch the labels. A
 * message with an item id and a world position sends a picture flying to the bucket, beside that
 * flow.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { askToLeave } from '@/world/work/leaving';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import { formatTime } from '@/zvframework/tools/texts';
import { showAlarm } from '../alarm';
import type prefab from './vHudGoSea.prefab';

/** Game seconds in a real second: the time left is shown in real minutes. */
const GAME_SECONDS_PER_SECOND = 60;
const nothing = ['沙子。还是沙子。', '挖到一个坑。', '它刚搬走。', '里面是空的，像我早上的钱包。'];

/** The display at low tide: buttons for catching and hiding, the bucket, and the time left. */
export class vHudGoSea extends hudPart<typeof prefab>() {
  protected override readonly every = 0.1;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_FLY_GO_SEA_ITEM]: ({ itemId, gPos }) => this.fly(itemId, gPos),
    });
  }

  /**
   * Reads everything afresh from the manager, so a missed call leaves nothing behind that the next
   * one does not put right.
   */
  protected override refresh(): void {
    const { mgrGoSea } = game;
    // Rounded up so that the clock shows zero only when no time is left: 90 game seconds are 1.5
    // real seconds and show as 2.
    const left = Math.ceil(mgrGoSea.getRestTime() / GAME_SECONDS_PER_SECOND);
    this.labelRestTime.string = formatTime(left, '%M:%S');
    showAlarm(this);
    this.buttonHide.node.active = mgrGoSea.bWaitingBigLang && !mgrGoSea.bRoleInHide;
    const amount = String(mgrGoSea.getCatchedCreatureAmount());
    // The number sits inside a badge, so the parent is switched off to hide the badge along with
    // the digit at 0.
    this.labelAmount.node.parent!.active = amount !== '0';
    this.labelAmount.string = amount;
  }

  /** Lets a creature fly into the bucket. */
  private fly(itemId: number, from: Point): void {
    // The id must have a row in the item table, as the lookup is not checked.
    const icon = picture(cfg.get_item_template_db(itemId)!.icon, { width: 56, height: 56 });
    this.addChild(icon, 9).position = this.toLocal(from);
    // The end point is worked out once, when the tween is built; the picture does not follow a
    // bucket that moves later.
    const bag = this.buttonBag.node;
    tween(icon)
      .to(0.12, { scale: 1.3 })
      .to(0.45, { ...this.toLocal(bag.toWorld()), scale: 0.5 }, ease.quadIn)
      .call(() => {
        icon.destroy();
        CustomTween.scaleElastic(bag);
        game.mgrSound.play(SOUND.intoBucket);
      })
      .start();
  }

  onTouchButtonCatch(): void {
    const { role } = GameController.ins ?? {};
    // Read before the animation starts, so the catch at its end goes for the creature that was
    // within reach at the press, even if another has come nearer by then.
    const uid = game.mgrGoSea.getCurCatchCreatureUID();
    role?.parts.beach.playCatchCreatureAnim(() => {
      if (!game.mgrGoSea.tryCatch(uid)) role.playBubble(randomOne(nothing)!);
    });
  }
  onTouchButtonHide(): void {
    GameController.ins?.role?.parts.beach.playGoSeaHideAnim(() => {});
  }
  onTouchButtonBag(): void {
    game.mgrDirector.openDialog('vGoSeaBagDialog');
  }
  onTouchButtonBack(): void {
    const says = '潮还没回来，桶里的都归你。现在就上岸吗？';
    askToLeave({ title: '回岸', says, stay: '再待会儿', leave: '回岸', onLeave: () => game.mgrGoSea.comeAshore() });
  }
}
