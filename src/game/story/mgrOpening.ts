import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { Acting } from '@/world/actors/Acting';
import { depthOf } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';

/** Beyond the left and the right edge of the screen. */
const FAR = 1000;
const GOLD = 2;
/** With it the guide of the first minute begins. */
const TALK_END = 'roleTalkEnd';

/** How each life begins: what is in the pocket, when the van comes, what is said, who calls, and which story goes on from there. */
const arrivals = {
  1: { gold: 50, time: 24_000, says: '大城市, 就是不一样呀!', chatId: 120_001, taskId: 1051, pause: 0.5 },
  2: { gold: 90, time: 72_000, says: '这就是永兴吗？我们的新生活就从这里开始了！', chatId: 100, taskId: 30_000_000, pause: 1.3 },
} as const;

/** The first minute in town: a van comes, leaves somebody behind, and the phone rings. */
export class mgrOpening extends GameManager {
  static override readonly RECORD_KEY = 'mgrOpening';
  /** Nothing for lives that began before there was a van. */
  private static bArrived: boolean | undefined;

  static override onLoad(): void {
    mgrOpening.bArrived = mgrOpening.read<{ bArrived?: boolean }>({}).bArrived;
  }
  /** A new life: the way into town, and before it whatever made somebody leave. */
  static begin(bAutoUpload = false): void {
    const ride = () => game.mgrDirector.openDialog('vBackgroundStroyDialog', { bAutoUpload });
    if (game.mgrGameRole.gameRoleId === 2) game.mgrDirector.openDialog('v2GameStartShowDialog', { fOnDialogClose: ride });
    else ride();
  }
  /** The next time the town opens, the player arrives there. Whoever closes the page on the way, or begins the first day again, arrives again. */
  static beginLife(bAutoUpload = false): void {
    const { mgrGameTimer, mgrBag } = game;
    mgrGameTimer.reStart();
    mgrBag.addItemAmount(GOLD, mgrOpening.arrival.gold, '');
    mgrOpening.setArrived(false);
    mgrGameTimer.keepDayStart();
    if (bAutoUpload) mgrGameTimer.automaticUpload();
  }
  private static get arrival() {
    return arrivals[game.mgrGameRole.gameRoleId === 2 ? 2 : 1];
  }
  private static setArrived(bArrived: boolean): void {
    mgrOpening.bArrived = bArrived;
    mgrOpening.save({ bArrived });
  }

  static tryStart(): void {
    // Whoever closed the page before he could walk is shown again.
    if (mgrOpening.bArrived) game.mgrGuide.trySendMsg(TALK_END);
    const world = GameController.ins;
    if (mgrOpening.bArrived !== false || !world?.role) return;
    const { arrival } = mgrOpening;
    game.mgrGameTimer.setDayAndTime(1, arrival.time);
    world.transmitToFunc('role');
    const { role } = world;
    const stop = { ...role.position };
    const hands = mgrOpening.tieHands();
    const van = mgrOpening.addFigure('mianbaoche', world.node, stop.x - FAR, stop.y + 75, 0.6);
    const brother = game.mgrGameRole.gameRoleId === 2 ? world.brother : null;
    game.mgrBrother.setBrotherState('stop');
    // Until the phone rings neither keys nor joystick lead the role away.
    const acting = new Acting(role);
    const stopLeading = world.registerCallback((dt) => acting.update(dt));
    role.opacity = 0;
    role.setPosition(stop.x, stop.y + 50);
    if (brother) {
      brother.opacity = 0;
      brother.setPosition(stop.x, stop.y + 100);
    }
    const ring = () => {
      stopLeading();
      acting.end();
      hands.destroy();
      game.mgrPhone.takeCall(arrival.chatId, () => mgrOpening.arrive(arrival.taskId));
    };
    // It is drawn on its way to the left.
    van.scaleX *= -1;
    van.play('idle');
    tween(van)
      .to(4, { x: stop.x - 50 })
      .call(() => van.setTimeScale(0))
      .to(0.5, { x: stop.x }, ease.quadOut)
      .delay(0.5)
      .call(() => {
        tween(role).to(0.3, { opacity: 255 }).start();
        acting.walkTo(stop, '', () => {});
        if (!brother) return;
        brother.setPosition(stop.x - 50, stop.y + 40);
        tween(brother)
          .delay(0.3)
          .to(0.3, { opacity: 255 })
          .call(() => game.mgrBrother.setBrotherState('follow'))
          .start();
      })
      .delay(0.3 + arrival.pause)
      .call(() => {
        van.setTimeScale(1);
        role.playBubble(arrival.says);
        tween(hands).delay(2).call(ring).start();
      })
      .to(4, { x: stop.x + FAR })
      .call(() => van.destroy())
      .start();
  }
  private static arrive(taskId: number): void {
    mgrOpening.setArrived(true);
    game.mgrPlot.unlockNewTaskId(taskId);
    game.mgrGuide.trySendMsg(TALK_END);
  }

  /** Nobody taps himself away from the van. */
  private static tieHands(): Node {
    const hands = game.mgrDirector.getUIRoot().addChild(new Node('hands'));
    hands.setContentSize(4000, 4000);
    hands.blocksTouch = true;
    return hands;
  }
  private static addFigure(id: string, parent: Node, x: number, y: number, scale: number): Spine {
    const figure = new Spine(id);
    figure.setPosition(x, y);
    figure.scale = scale;
    return parent.addChild(figure, depthOf(y));
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrOpening: typeof mgrOpening;
  }
}
